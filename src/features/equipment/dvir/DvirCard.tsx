/*
 * Draws one inspection as a card for the list: unit and type, date, and a badge for its open
 * defects. It serves sent reports and those still waiting in the outbox alike; a placeholder ulid
 * marks the latter and adds the queued text beside the date.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Badge, Card, colors, dotted, formatDate, IconTile, layout, Truck } from '@/kit';
import { isPlaceholder } from '@/outbox/waiting';
import { inspectionTypeLabel } from './labels';
import type { Dvir } from './records';

export function DvirCard({ dvir, testID }: { dvir: Dvir; testID?: string }) {
  const { t, language } = useTexts();
  // Decides both text and tone of the badge: 0 gives success, 2 gives danger with the count.
  const count = dvir.open_defect_count;
  return (
    <Card elevation="list" style={layout.row} testID={testID}>
      <IconTile icon={Truck} color={colors.accentPurple} size={40} background={colors.indigoTint} />
      <View style={layout.texts}>
        <AppText variant="cardTitle">{dotted(dvir.unit, inspectionTypeLabel(dvir.inspection_type, t))}</AppText>
        <AppText variant="caption">
          {dotted(formatDate(dvir.created_at, language), isPlaceholder(dvir.ulid) && t('loads.photos.queued'))}
        </AppText>
      </View>
      <Badge tone={count > 0 ? 'danger' : 'success'} style={styles.badge}>
        {count > 0 ? t('dvir.openDefects', { count }) : t('dvir.noDefects')}
      </Badge>
    </Card>
  );
}

const styles = StyleSheet.create({
  badge: { alignSelf: 'center' },
});
