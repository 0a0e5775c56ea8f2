/*
 * Shows a warning until the equipment's costs are complete: a loading text at first, or after a
 * failure another text with a link to retry.
 */
import { View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, colors, layout, TextLink, TriangleAlert } from '@/kit';
import { tintedBox } from '../shared/tintedBox';
import type { PricedEquipment } from './useCalcProfile';

/** In place of figures that lack the equipment's costs: without them every load looks better than it is. */
export function UnreadCosts({ costs: { isComplete, hasFailed, retry } }: { costs: PricedEquipment }) {
  const { t } = useTexts();
  // Completeness outranks `hasFailed`: complete costs hide the box even if both are set. The hook
  // stays above this return because hooks must run on each render.
  if (isComplete) return null;
  return (
    <View style={[tintedBox, layout.row, { backgroundColor: colors.warningBg }]} testID="costs-unread">
      <TriangleAlert size={18} color={colors.warning} />
      <AppText variant="label" color={colors.warning} role="alert" style={layout.fill}>
        {t(hasFailed ? 'calc.costsFailed' : 'calc.costsLoading')}
      </AppText>
      {hasFailed ? (
        <TextLink role="button" variant="bodyStrong" color={colors.accentPurple} onPress={retry}>
          {t('common.retry')}
        </TextLink>
      ) : null}
    </View>
  );
}
