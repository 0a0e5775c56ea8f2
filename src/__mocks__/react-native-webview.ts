/** No page is drawn in a test. */
export { View as WebView } from 'react-native';
