// Lists of `export { default as X } from`. Metro would run every module that they name at start; Babel's own transform
// runs each on first use. Only for lists whose modules need not run unless they are used.
const LAZY_LISTS = [
  'src/kit/theme/icons.ts',
  'react-native-screens/lib/module/index.js',
  'react-native-web/dist/index.js',
  'css-in-js-utils/es/index.js',
];

const PATTERNS = require.resolve('expo-router/build/fork/getStateFromPath.js');

/**
 * At each tap the router builds the patterns of all screens anew, since their order depends on the group of screens that
 * one comes from. Here it keeps them for each group.
 */
const keepPatterns = ({ template }) => ({
  visitor: {
    Program(program) {
      const REBUILT = 'cachedConfigResources = [options, prepareConfigResources(options, previousSegments)];';
      if (!program.hub.file.code.includes(REBUILT)) throw new Error(`${PATTERNS} has changed: see babel.config.js.`);
      // The router's own function gets another name, and the one below takes its place.
      program.scope.getBinding('prepareConfigResources').path.node.id.name = 'buildConfigResources';
      program.unshiftContainer(
        'body',
        template.ast(`
          var kept;
          function prepareConfigResources(options, segments = []) {
            const groups = segments.map((name) => (name.startsWith('(') ? name : '')).join('/').replace(/\\/+$/, '');
            if (!kept || kept.options !== options) kept = { options, byGroups: {} };
            return (kept.byGroups[groups] ??= buildConfigResources(options, segments));
          }`),
      );
    },
  },
});

/** Each icon's file calls the package's function that makes a component of its shapes. Ours draws fewer views. */
const drawOurselves = () => ({
  visitor: {
    ImportDeclaration({ node }) {
      node.source.value = '../../../../../src/kit/theme/drawIcon';
    },
  },
});

module.exports = (api) => {
  api.cache(true);
  return {
    presets: [['babel-preset-expo', { 'react-compiler': {} }]],
    overrides: [
      { test: (file) => file === PATTERNS, plugins: [keepPatterns] },
      { test: (file) => /lucide-react-native.dist.esm.icons/.test(file), plugins: [drawOurselves] },
      {
        test: (file = '') => LAZY_LISTS.some((list) => file.replaceAll('\\', '/').endsWith(list)),
        presets: [['babel-preset-expo', { disableImportExportTransform: false, lazyImports: () => true }]],
      },
    ],
  };
};
