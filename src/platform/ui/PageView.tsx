import { useMemo } from 'react';
import { WebView } from 'react-native-webview';
import type { PageViewProps } from './pageViewProps';

/** Shows a page that the app wrote itself. Links in it lead nowhere. */
export function PageView({ html, onLoad, onError, style, testID }: PageViewProps) {
  const source = useMemo(() => ({ html }), [html]);
  return (
    <WebView
      source={source}
      style={style}
      testID={testID}
      onLoadEnd={onLoad}
      onError={onError}
      onRenderProcessGone={onError}
      // Addresses outside this list would be handed to the system's browser instead of being refused below.
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={({ url }) => url === 'about:blank'}
      setSupportMultipleWindows={false}
      domStorageEnabled={false}
      nestedScrollEnabled
    />
  );
}
