/*
 * Gives a truck's card its frame and its lines. `TruckCard` puts a head that opens the truck above
 * the lines it is given and a button to roadside help below them. `TruckLine` is one such line,
 * which turns into a failure message when its read brought nothing, and `DueRow` is the content
 * for a service. The head, each line and the button open their own addresses, so the card as a
 * whole isn't pressable.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Address } from '@/core/screen/address';
import { FailedLine, hasFailed, type Read } from '@/core/screen/FailedLine';
import { FallsAlone } from '@/core/screen/FallsAlone';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  Card,
  colors,
  IconTile,
  LifeBuoy,
  type LucideIcon,
  layout,
  radius,
  spacing,
  TitleRow,
  Truck,
} from '@/kit';
import { Opener } from '../Opener';

/**
 * What the two kinds of truck card fill in.
 */
type TruckCardProps = {
  /**
   * Null leaves the bare label, since the title is trimmed.
   */
  unitNumber: string | null;
  caption: string;
  opens: Address;
  /**
   * Also the stem of the head's id, which adds `-open`.
   */
  testID: string;
  children: ReactNode;
};

/** The frame of both kinds of truck: its name over its lines, and the way to help. */
export function TruckCard({ unitNumber, caption, opens, testID, children }: TruckCardProps) {
  const { t } = useTexts();
  const icon = <IconTile icon={Truck} color={colors.accentPurple} size={40} background={colors.indigoTint} />;
  // Only the lines are inside `FallsAlone`. A value in them that can't be drawn takes down the
  // lines, while the head and the way to help stay on the screen.
  return (
    <Card elevation="list" testID={testID}>
      <Opener opens={opens} style={styles.head} testID={`${testID}-open`}>
        <TitleRow icon={icon} title={`${t('equipment.truckLabel')} ${unitNumber ?? ''}`.trim()} caption={caption} />
      </Opener>
      <FallsAlone>{children}</FallsAlone>
      <Opener opens="/roadside" style={styles.breakdown} testID="home-breakdown">
        <LifeBuoy size={18} color={colors.danger} />
        <AppText variant="bodyStrong" color={colors.danger}>
          {t('roadside.button')}
        </AppText>
      </Opener>
    </Card>
  );
}

/**
 * `read` is left out by a line whose data came with the card; such a line can't show a failure.
 */
type TruckLineProps = { icon: LucideIcon; opens: Address; read?: Read; testID: string; children: ReactNode };

/** One thing about the truck. When its `read` has brought nothing, the line says that instead. */
export function TruckLine({ icon: Icon, opens, read, testID, children }: TruckLineProps) {
  const icon = <Icon size={18} color={colors.muted} />;
  // The failed line is a plain view and not an `Opener`, so its `Retry` doesn't sit inside
  // something that leads to another screen. It keeps the icon and the test id, so the line is
  // found in the same place in both states.
  if (read && hasFailed(read)) {
    return (
      <View style={[layout.row, layout.ruleAbove]} testID={testID}>
        {icon}
        <View style={layout.fill}>
          <FailedLine reads={[read]} />
        </View>
      </View>
    );
  }
  // Also reached while the read is on its way; the children then bring their own skeleton.
  return (
    <Opener opens={opens} style={[layout.row, layout.ruleAbove, styles.padded]} testID={testID}>
      {icon}
      <View style={styles.content}>{children}</View>
    </Opener>
  );
}

/** A service and how far off it is. */
export const DueRow = ({ title, due, color }: { title: string; due: string; color: string | undefined }) => (
  <View style={styles.due}>
    <AppText variant="label" numberOfLines={1}>
      {title}
    </AppText>
    <AppText variant="caption" color={color ?? colors.muted}>
      {due}
    </AppText>
  </View>
);

/**
 * The rule above a line comes from the shared `layout`; the padding is added only to a line that
 * can be pressed.
 */
const styles = StyleSheet.create({
  head: { paddingBottom: spacing.md },
  padded: { minHeight: 44, paddingVertical: spacing.md },
  content: { flex: 1, gap: 6 },
  // On a narrow phone the distance goes under the title, so that neither is cut off.
  due: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: spacing.sm,
  },
  breakdown: {
    minHeight: 46,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
    borderWidth: 1.5,
    borderColor: colors.danger,
    borderRadius: radius.button,
    backgroundColor: colors.dangerBg,
  },
});
