const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

// Leaves out the icon font of the router's native tabs (1 MB), which the app doesn't use. Every build reads this file.
process.env.EXPO_ROUTER_DISABLE_NATIVE_TABS_MD = '1';

const config = getDefaultConfig(__dirname);

// A module runs when it is first used, not when the app starts. What must run at start is
// imported bare (`import './x'`).
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: false, inlineRequires: true },
});

// Tests and the sample back end are never part of the app.
const project = __dirname.replace(/[^\w\s]/g, '\\$&');
config.resolver.blockList = [/\.test\.tsx?$/, new RegExp(`^${project}[\\\\/](server|e2e)[\\\\/].*\\.ts$`)].concat(
  config.resolver.blockList ?? [],
);

// Metro writes app.config.ts and the settings into the modules that read them, and would reuse those after a change.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion = JSON.stringify([getConfig(__dirname, { isPublicConfig: true }).exp, settings.sort()]);

module.exports = config;
