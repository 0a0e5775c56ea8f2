import { createElement } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Badge, colors, dotted, IconTile, spacing } from '@/kit';
import { labelOf } from '../labels';
import { serviceIcon, serviceTypeLabel } from '../maintenance/serviceTypes';
import { dueLine, duePoint, intervalLine, isDue, serviceBarColor, serviceStatusTone } from './dueTexts';
import type { ServiceItem } from './records';
import { ServiceMeter } from './ServiceMeter';

type ServiceRowProps = { item: ServiceItem; divider: boolean; onPress: () => void };

export function ServiceRow({ item, divider, onPress }: ServiceRowProps) {
  const { t, language } = useTexts();
  const { service_type: type, status } = item;
  const due = isDue(item);
  return (
    <Pressable
      role="button"
      onPress={onPress}
      style={({ pressed }) => [styles.row, divider && styles.divider, pressed && styles.pressed]}
      testID={`service-row-${type}`}
    >
      <IconTile size={38} background={due ? colors.warningBg : colors.indigoTint}>
        {createElement(serviceIcon(type), { size: 19, color: due ? colors.warning : colors.accentPurple })}
      </IconTile>
      <View style={styles.texts}>
        <View style={styles.head}>
          <AppText variant="cardTitle" numberOfLines={1} style={styles.name}>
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
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.md, paddingVertical: 14 },
  divider: { borderBottomWidth: 1, borderBottomColor: colors.hairline },
  pressed: { opacity: 0.6 },
  texts: { flex: 1, gap: 6 },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  name: { flex: 1 },
});
