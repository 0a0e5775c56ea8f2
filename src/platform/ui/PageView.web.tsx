import { useRef, useState } from 'react';
import { View } from 'react-native';
import type { PageViewProps } from './pageViewProps';

/** The frame has no origin of its own: its scripts reach neither the app's page nor its storage. */
export function PageView({ html, onLoad, style, testID }: PageViewProps) {
  const [visit, setVisit] = useState(0);
  const loaded = useRef('');
  const onFrameLoad = () => {
    // A second end of loading means that a link led away: the page is put back.
    const page = `${visit} ${html}`;
    if (loaded.current === page) setVisit(visit + 1);
    else onLoad?.();
    loaded.current = page;
  };
  return (
    <View style={style} testID={testID}>
      <iframe
        key={visit}
        title={testID ?? 'page'}
        sandbox="allow-scripts"
        referrerPolicy="no-referrer"
        srcDoc={html}
        onLoad={onFrameLoad}
        style={{ border: 0, width: '100%', height: '100%' }}
      />
    </View>
  );
}
