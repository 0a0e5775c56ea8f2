/*
 * Draws one announcement: an icon and a line with category and time, then title and text. It holds
 * no state and fetches nothing, so the banner, the received list and the sent list can all use it.
 * An urgent one gets a colored left edge and an icon in the danger color.
 */
import { StyleSheet, View } from 'react-native';
import { textOr, useTexts } from '@/i18n/i18n';
import {
  AppText,
  Card,
  CloudLightning,
  Construction,
  colors,
  dotted,
  formatDateTimeWithTz,
  layout,
  Megaphone,
  ScrollText,
} from '@/kit';
import { humanize } from '../labels';
import type { Announcement } from '../records';

/**
 * A category not listed here falls through to the megaphone, so a new one from the server still
 * gets an icon.
 */
function CategoryIcon({ category, color }: { category: string; color: string }) {
  if (category === 'weather') return <CloudLightning size={18} color={color} />;
  if (category === 'road') return <Construction size={18} color={color} />;
  if (category === 'rules') return <ScrollText size={18} color={color} />;
  return <Megaphone size={18} color={color} />;
}

export function AnnouncementCard({ item, testID }: { item: Announcement; testID?: string }) {
  const { t, language } = useTexts();
  // The category may have no translation; its humanized raw name is then shown instead.
  const { category, urgent, created_at } = item;
  return (
    <Card style={[styles.card, urgent && styles.urgent]} testID={testID}>
      <View style={layout.rowSm}>
        <CategoryIcon category={category} color={urgent ? colors.danger : colors.accentPurple} />
        <AppText variant="micro" style={layout.fill}>
          {dotted(
            textOr(`announce.category.${category}`, humanize(category), t),
            created_at && formatDateTimeWithTz(created_at, language),
          )}
        </AppText>
      </View>
      <AppText variant="bodyStrong">{item.title}</AppText>
      <AppText>{item.body}</AppText>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 6 },
  urgent: { borderLeftWidth: 4, borderLeftColor: colors.danger },
});
