/*
 * Draws a row of three equally wide shortcuts for the given load: check a rate con, add a
 * document, add an expense. The load itself matters to the upload alone, which gets its ulid and
 * number as route parameters; the other two open the same screen for any load.
 */
import { StyleSheet, View } from 'react-native';
import type { Address } from '@/core/screen/address';
import type { HydratedLoad } from '@/features/loads/hydrateLoad';
import { type TextKey, useTexts } from '@/i18n/i18n';
import {
  AppText,
  CirclePlus,
  colors,
  type LucideIcon,
  radius,
  ShieldCheck,
  shadows,
  spacing,
  Upload,
  wholeWords,
} from '@/kit';
import { Opener } from './Opener';

/** What a driver most often does about a load, one press away. */
export function QuickActions({ load: { ulid, loadNumber } }: { load: HydratedLoad }) {
  // A load without a number passes an empty text, so the parameter is there in any case.
  const upload: Address = { pathname: '/upload', params: { loadUlid: ulid, loadNumber: loadNumber ?? '' } };
  return (
    <View style={styles.row} testID="home-quick-actions">
      <Tile icon={ShieldCheck} label="home.redesign.rateconCheck" opens="/ratecon" testID="quick-ratecon" />
      <Tile icon={Upload} label="home.redesign.addDocument" opens={upload} testID="quick-upload" />
      <Tile icon={CirclePlus} label="home.redesign.addExpense" opens="/expenses/new" testID="quick-expense" />
    </View>
  );
}

/**
 * The label is a text key and not a finished text: Tile translates it for both the visible label
 * and the screen reader.
 */
type TileProps = { icon: LucideIcon; label: TextKey; opens: Address; testID: string };

function Tile({ icon: Icon, label, opens, testID }: TileProps) {
  const { t } = useTexts();
  return (
    <Opener opens={opens} aria-label={t(label)} style={styles.tile} pressedOpacity={0.75} testID={testID}>
      <Icon size={22} color={colors.accentPurple} strokeWidth={2} />
      <AppText variant="label" align="center" {...wholeWords(t(label))}>
        {t(label)}
      </AppText>
    </Opener>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.sm },
  tile: {
    flex: 1,
    minHeight: 78,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.xs,
    padding: spacing.sm,
    borderRadius: radius.card,
    backgroundColor: colors.surface,
    ...shadows.list,
  },
});
