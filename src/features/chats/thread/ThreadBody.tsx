import { type ReactElement, type ReactNode, useEffect, useRef } from 'react';
import { FlatList, KeyboardAvoidingView, StyleSheet, View } from 'react-native';
import { FallsAlone } from '@/core/screen/FallsAlone';
import { useTimed } from '@/core/screen/useNow';
import { spacing } from '@/kit';
import { timeZoneName } from '@/platform/device/device';
import { ChatWallpaper } from './ChatWallpaper';
import { palette } from './palette';

type ThreadBodyProps<Row> = {
  /** Oldest first. */
  rows: Row[];
  keyOf: (row: Row) => string;
  draw: (row: Row, index: number) => ReactElement;
  /** Stands above the messages: that there are none, or that they could not be read. */
  notice: ReactNode;
  /** The composer. */
  children: ReactNode;
  testID?: string;
};

/**
 * The messages of a thread over its composer. The list is upside down, so that it opens at its end by drawing the last
 * few messages only, and the end stays in view when the keyboard takes room.
 */
export function ThreadBody<Row>({ rows, keyOf, draw, notice, children, testID }: ThreadBodyProps<Row>) {
  const list = useRef<FlatList<Row>>(null);
  const last = rows.at(-1);
  const end = last && `${rows.length} ${keyOf(last)}`;
  const wasFilled = useRef(false);
  useEffect(() => {
    // The first messages stand at the end by themselves, and scrolling would force a layout of the unfinished screen.
    if (wasFilled.current) list.current?.scrollToOffset({ offset: 0, animated: false });
    wasFilled.current = end !== undefined;
  }, [end]);

  return (
    <KeyboardAvoidingView behavior="padding" style={styles.area}>
      <ChatWallpaper />
      {notice ? <View style={styles.notice}>{notice}</View> : null}
      <FlatList
        ref={list}
        inverted
        data={[...rows].reverse()}
        keyExtractor={keyOf}
        renderItem={({ item, index }) => (
          <FallsAlone>
            <Row draw={() => draw(item, rows.length - 1 - index)} />
          </FallsAlone>
        )}
        // The times are in the phone's time zone: when the driver crosses into another, they are written anew.
        extraData={useTimed(timeZoneName)}
        initialNumToRender={10}
        windowSize={3}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
        testID={testID}
      />
      {children}
    </KeyboardAvoidingView>
  );
}

/** Calls `draw` inside `FallsAlone`: called by the list itself, one odd message would take down the whole thread. */
const Row = ({ draw }: { draw: () => ReactElement }) => draw();

const styles = StyleSheet.create({
  area: { flex: 1, backgroundColor: palette.wallpaper },
  notice: { flexShrink: 1, padding: spacing.screen, overflow: 'hidden' },
  content: { flexGrow: 1, padding: spacing.screen },
});
