/*
 * Demonstrates sheets that open on demand and content sheets inside small framed screens. One
 * state names the open sheet, and the buttons and the sheets' own callbacks change it. The three
 * framed screens share the same rows and differ in how header and sheet are combined; the middle
 * one can also be refreshed.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  AppText,
  BottomSheet,
  Button,
  Card,
  ConfirmSheet,
  ContentSheet,
  colors,
  GradientHeader,
  layout,
  PullToRefresh,
  Screen,
  TextField,
} from '@/kit';
import { Section } from './Section';
import { useBriefly } from './useBriefly';

/**
 * Built once, outside the component, and placed in three sheets: React elements are plain
 * descriptions, so each place mounts its own cards.
 */
const rows = [1, 2, 3, 4, 5].map((stop) => (
  <Card key={stop} elevation="list">
    <AppText variant="cardTitle">Stop {stop}</AppText>
  </Card>
));

export function SheetSamples() {
  // A single value rather than two flags, so the two sheets can't both be asked to show: with
  // 'question' set, open === 'note' is false.
  const [open, setOpen] = useState<'none' | 'note' | 'question'>('none');
  // Held outside the sheet and not cleared by close, so the note is still there when the sheet
  // opens again.
  const [note, setNote] = useState('');
  const close = () => setOpen('none');
  return (
    <>
      <Section title="BottomSheet, ConfirmSheet">
        <Button label="Bottom sheet" onPress={() => setOpen('note')} variant="secondary" testID="playground-sheet" />
        <Button label="Confirm sheet" onPress={() => setOpen('question')} variant="ink" testID="playground-confirm" />
        <BottomSheet visible={open === 'note'} onClose={close} closeLabel="Cancel" testID="playground-note-sheet">
          <View style={layout.stack}>
            <TextField label="Note for the office" multiline numberOfLines={4} value={note} onChangeText={setNote} />
            <Button label="Save" onPress={close} />
          </View>
        </BottomSheet>
        <ConfirmSheet
          visible={open === 'question'}
          title="Delete this load?"
          message="Its documents and photos go with it."
          confirmLabel="Delete"
          cancelLabel="Keep it"
          onConfirm={close}
          onCancel={close}
        />
      </Section>
      <Section title="GradientHeader, ContentSheet, PullToRefresh">
        <Screen style={styles.phone}>
          <GradientHeader title="Sheet" onBack={() => {}} />
          <ContentSheet variant="sheet" parallaxTitle="Trip 88" contentStyle={layout.stack}>
            {rows}
          </ContentSheet>
        </Screen>
        <Screen style={styles.phone}>
          <GradientHeader title="Overlay" stacked />
          <RefreshedSheet />
        </Screen>
        <Screen style={styles.phone}>
          <ContentSheet
            header={<GradientHeader title="Scrolls along" />}
            headerOverscrollColor={colors.ink}
            contentStyle={layout.stack}
          >
            {rows}
          </ContentSheet>
        </Screen>
      </Section>
    </>
  );
}

/**
 * Pulling calls refresh, which raises the flag for 1200 ms; nothing is loaded. Being a component
 * of its own, it keeps those re-renders away from the sheets around it.
 */
function RefreshedSheet() {
  const [refreshing, refresh] = useBriefly();
  return (
    <ContentSheet
      contentStyle={layout.stack}
      refreshControl={<PullToRefresh refreshing={refreshing} onRefresh={refresh} />}
    >
      {rows}
    </ContentSheet>
  );
}

/**
 * The fixed height bounds each framed screen, and the hidden overflow cuts off what would reach
 * past its border.
 */
const styles = StyleSheet.create({
  phone: { height: 320, borderWidth: 1, borderColor: colors.hairline3, overflow: 'hidden' },
});
