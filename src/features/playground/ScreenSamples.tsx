/*
 * Lays out buttons, badges, segmented controls and list rows, partly with translated texts and
 * partly with fixed English ones. Most presses go to an empty handler. What does react is the
 * chosen segment, held in ScreenSamples, and the loading button, which holds its own flag.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  Badge,
  Button,
  Card,
  colors,
  FileText,
  Globe,
  IconTile,
  ListRow,
  SegmentedControl,
  spacing,
} from '@/kit';
import { Section } from './Section';
import { useBriefly } from './useBriefly';

/**
 * The literal values give the state below its type, 'a' | 'b' | 'c', so a segment added here
 * widens that type by itself.
 */
const SEGMENTS = [
  { value: 'a', label: 'Insights' },
  { value: 'b', label: 'Statements' },
  { value: 'c', label: 'Transactions' },
] as const;
/**
 * Spread into both row icons, so that size, colour and stroke stay alike.
 */
const ICON = { size: 18, color: colors.ink, strokeWidth: 1.7 };
const nothing = () => {};

/** What nearly every screen is made of. */
export function ScreenSamples() {
  const { t, language } = useTexts();
  // One state feeds both segmented controls: choosing Statements in the dark one sets 'b' and
  // moves the light one too.
  const [segment, setSegment] = useState<(typeof SEGMENTS)[number]['value']>('a');
  return (
    <>
      <Section title={t('playground.buttons')}>
        <Button label={t('playground.primary')} onPress={nothing} />
        <Button label={t('playground.secondary')} onPress={nothing} variant="secondary" />
        <LoadingButton label={t('playground.primary')} />
        <Button label={t('playground.primary')} onPress={nothing} disabled />
      </Section>
      <Section title={t('playground.badges')}>
        <View style={styles.badges}>
          <Badge tone="success">Active</Badge>
          <Badge tone="warning">2 expiring</Badge>
          <Badge tone="danger">Rejected</Badge>
          <Badge tone="neutral">Completed</Badge>
          <Badge tone="info">3</Badge>
        </View>
      </Section>
      <Section title={t('playground.segmented')}>
        <View style={styles.dark}>
          <SegmentedControl options={SEGMENTS} value={segment} onChange={setSegment} />
        </View>
        <SegmentedControl options={SEGMENTS} value={segment} onChange={setSegment} surface="onLight" />
      </Section>
      <Section title={t('playground.listRows')}>
        <Card padded={false} style={{ paddingHorizontal: 16 }}>
          <ListRow
            label="Driver License"
            left={<IconTile>{<FileText {...ICON} />}</IconTile>}
            right={<Badge tone="success">Valid</Badge>}
            onPress={nothing}
            divider
          />
          <ListRow
            label={t('more.language')}
            left={<IconTile>{<Globe {...ICON} />}</IconTile>}
            right={<AppText variant="caption">{language.toUpperCase()}</AppText>}
            onPress={nothing}
          />
        </Card>
      </Section>
    </>
  );
}

/**
 * A component of its own, so that the flag re-renders this button and not all the samples. A press
 * sets loading to true, and useBriefly takes it back after 1200 ms.
 */
function LoadingButton({ label }: { label: string }) {
  const [loading, load] = useBriefly();
  return <Button label={label} onPress={load} loading={loading} testID="playground-loading" />;
}

/**
 * The dark box lies behind the segmented control that has no surface prop; the other one is told
 * that it stands on light.
 */
const styles = StyleSheet.create({
  badges: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  dark: { padding: spacing.md, borderRadius: 15, backgroundColor: colors.ink },
});
