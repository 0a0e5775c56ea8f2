const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// A module runs when it is first used, not when the app starts. What must run at start is
// imported bare (`import './x'`).
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: false, inlineRequires: true },
});

// Tests and the sample back end are never part of the app.
config.resolver.blockList = [
  /\.test\.tsx?$/,
  /[\\/]server[\\/](?!.*node_modules).*\.ts$/,
  /[\\/]e2e[\\/].*\.ts$/,
].concat(config.resolver.blockList ?? []);

module.exports = config;
