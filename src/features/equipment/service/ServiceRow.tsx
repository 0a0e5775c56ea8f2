/*
 * Renders one planned service as a pressable row: icon, name, status badge, what is left, the
 * meter, and the due point with the interval. The wording and most colours come from the helpers
 * in dueTexts, so the row itself only arranges them.
 */
import { createElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Badge, colors, dotted, IconTile, layout, spacing, Touchable } from '@/kit';
import { labelOf } from '../labels';
import { serviceIcon, serviceTypeLabel } from '../maintenance/serviceTypes';
import { dueLine, duePoint, intervalLine, isDue, serviceBarColor, serviceStatusTone } from './dueTexts';
import type { ServiceItem } from './records';
import { ServiceMeter } from './ServiceMeter';

type ServiceRowProps = { item: ServiceItem; divider: boolean; onPress: () => void };

export function ServiceRow({ item, divider, onPress }: ServiceRowProps) {
  const { t, language } = useTexts();
  const { service_type: type, status } = item;
  // True for overdue and due_soon alike. The icon looks the same for both, while the line of what
  // is left takes the danger colour for the first and the warning colour for the second.
  const due = isDue(item);
  // serviceIcon gives back a component chosen by the type, and createElement renders it without
  // the capitalised variable that JSX would need.
  return (
    <Touchable onPress={onPress} style={[styles.row, divider && layout.ruleBelow]} testID={`service-row-${type}`}>
      <IconTile size={38} background={due ? colors.warningBg : colors.indigoTint}>
        {createElement(serviceIcon(type), { size: 19, color: due ? colors.warning : colors.accentPurple })}
      </IconTile>
      <View style={styles.texts}>
        <View style={layout.rowSm}>
          <AppText variant="cardTitle" numberOfLines={1} style={layout.fill}>
            {serviceTypeLabel(type, t)}
          </AppText>
          <Badge tone={serviceStatusTone(status)}>{labelOf('service.status.', status, t)}</Badge>
        </View>
        <AppText variant="label" color={due ? serviceBarColor(status) : colors.ink} testID={`service-due-${type}`}>
          {dueLine(item, t, language)}
        </AppText>
        <ServiceMeter item={item} testID={`service-meter-${type}`} />
        <AppText variant="caption" numberOfLines={2}>
          {dotted(duePoint(item, t, language), intervalLine(item, t, language))}
        </AppText>
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.md, paddingVertical: 14 },
  texts: { flex: 1, gap: 6 },
});
