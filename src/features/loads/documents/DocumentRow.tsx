import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Clock, colors, IconTile, ListRow, type LucideIcon, layout, radius, spacing } from '@/kit';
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
export function DocumentRow({
  icon: Icon,
  title,
  subtitle,
  waiting = 0,
  pictures = [],
  divider = true,
  ...row
}: DocumentRowProps) {
  const { t } = useTexts();
  return (
    <ListRow
      {...row}
      divider={divider}
      left={<IconTile icon={Icon} color={colors.accentPurple} background={colors.indigoTint} />}
      label={title}
      caption={
        <>
          <AppText variant="caption">{subtitle}</AppText>
          {waiting > 0 ? (
            <View style={layout.rowXs} testID={`${row.testID}-queued`}>
              <Clock size={12} color={colors.warning} strokeWidth={2} />
              <AppText variant="caption" color={colors.warning}>
                {t('loads.row.waitingToSend', { count: waiting })}
              </AppText>
            </View>
          ) : null}
        </>
      }
      right={
        pictures.length > 0 &&
        pictures
          .slice(0, MOST_PICTURES)
          .map((uri, index) => (
            <PhotoImage key={uri} uri={uri} signSize={16} style={[styles.thumbnail, index > 0 && styles.overlapping]} />
          ))
      }
    />
  );
}

const styles = StyleSheet.create({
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
