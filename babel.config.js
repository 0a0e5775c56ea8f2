// Lists of `export { default as X } from`. Metro would run every module that they name at start; Babel's own transform
// runs each on first use. Only for lists whose modules need not run unless they are used.
const LAZY_LISTS = [
  'src/kit/theme/icons.ts',
  'react-native-screens/lib/module/index.js',
  'react-native-web/dist/index.js',
  'css-in-js-utils/es/index.js',
];

module.exports = (api) => {
  api.cache(true);
  return {
    presets: [['babel-preset-expo', { 'react-compiler': {} }]],
    overrides: [
      {
        test: (file = '') => LAZY_LISTS.some((list) => file.replaceAll('\\', '/').endsWith(list)),
        presets: [['babel-preset-expo', { disableImportExportTransform: false, lazyImports: () => true }]],
      },
    ],
  };
};
