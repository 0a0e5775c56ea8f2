/*
 * Draws the row for a saved listing that is no longer available, with its title, a note and a bin
 * button. The card itself takes no press, and the button only calls `onRemove`: taking the row out
 * of the list is up to the parent.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Card, colors, IconButton, IconTile, layout, PackageX, spacing, Trash2 } from '@/kit';

/**
 * A missing title leaves the first line empty, and the button is then told about an empty string.
 */
type GoneFavoriteCardProps = { title: string | null | undefined; onRemove: () => void };

/** A saved listing that has left the market: it can only be removed. */
export function GoneFavoriteCard({ title, onRemove }: GoneFavoriteCardProps) {
  const { t } = useTexts();
  return (
    <Card elevation="list" padded={false} style={styles.card}>
      <IconTile icon={PackageX} color={colors.muted} size={44} />
      <View style={layout.texts}>
        <AppText variant="bodyStrong" color={colors.muted} numberOfLines={1}>
          {title}
        </AppText>
        <AppText variant="caption">{t('market.favorites.unavailable')}</AppText>
      </View>
      <IconButton
        icon={Trash2}
        label={t('market.unfavorite')}
        about={title ?? ''}
        color={colors.danger}
        onPress={onRemove}
      />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, padding: spacing.md, paddingRight: spacing.xs },
});
