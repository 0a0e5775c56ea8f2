import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  ChevronRight,
  Clock,
  colors,
  IconTile,
  type LucideIcon,
  layout,
  radius,
  spacing,
  Touchable,
} from '@/kit';
import { PhotoImage } from '../photos/PhotoImage';

type DocumentRowProps = {
  icon: LucideIcon;
  title: string;
  subtitle: string;
  /** How many files have yet to be sent. */
  waiting?: number;
  /** The addresses of what it stands for; the first few of them show. */
  pictures?: string[];
  /** Without it the row can't be pressed. */
  onPress?: (() => void) | undefined;
  divider?: boolean;
  testID: string;
};

const MOST_PICTURES = 3;

/** One sort of a load's papers, and the way to them. */
export function DocumentRow({ icon: Icon, title, subtitle, waiting = 0, pictures = [], ...row }: DocumentRowProps) {
  const { t } = useTexts();
  const { onPress, divider = true, testID } = row;
  return (
    <Touchable
      aria-label={title}
      disabled={!onPress}
      onPress={onPress}
      testID={testID}
      style={[styles.row, divider && styles.divider]}
    >
      <IconTile background={colors.indigoTint}>
        <Icon size={18} color={colors.accentPurple} strokeWidth={2} />
      </IconTile>
      <View style={styles.texts}>
        <AppText variant="bodyStrong">{title}</AppText>
        <AppText variant="caption">{subtitle}</AppText>
        {waiting > 0 ? (
          <View style={layout.rowXs} testID={`${testID}-queued`}>
            <Clock size={12} color={colors.warning} strokeWidth={2} />
            <AppText variant="caption" color={colors.warning}>
              {t('loads.row.waitingToSend', { count: waiting })}
            </AppText>
          </View>
        ) : null}
      </View>
      {pictures.slice(0, MOST_PICTURES).map((uri, index) => (
        <PhotoImage key={uri} uri={uri} signSize={16} style={[styles.thumbnail, index > 0 && styles.overlapping]} />
      ))}
      {onPress ? <ChevronRight size={16} color={colors.faint2} strokeWidth={2} /> : null}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, paddingVertical: spacing.md },
  divider: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: colors.hairline },
  texts: { flex: 1, gap: 1 },
  thumbnail: {
    width: 36,
    height: 36,
    borderWidth: 1.5,
    borderColor: colors.surface,
    borderRadius: radius.iconTile,
    backgroundColor: colors.chipBg,
  },
  overlapping: { marginLeft: -10 - spacing.md },
});
