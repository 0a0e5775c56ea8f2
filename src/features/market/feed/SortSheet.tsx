/*
 * Offers the sorts of `MARKET_SORTS` in a bottom sheet and marks the current one. It holds no
 * state: the caller owns both the visibility and the value, and a press reports the choice and
 * then closes the sheet.
 */
import { ScrollView } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, BottomSheet, colors, ListRow } from '@/kit';
import { MARKET_SORTS, type MarketSort } from '../filters';

type SortSheetProps = {
  visible: boolean;
  value: MarketSort;
  /**
   * Also called when the current sort is pressed again. Closing the sheet without a choice calls
   * `onClose` alone.
   */
  onSelect: (sort: MarketSort) => void;
  onClose: () => void;
};

export function SortSheet({ visible, value, onSelect, onClose }: SortSheetProps) {
  const { t } = useTexts();
  const mark = (
    <AppText variant="h3" color={colors.accentPurple}>
      ✓
    </AppText>
  );
  return (
    <BottomSheet visible={visible} onClose={onClose} closeLabel={t('common.cancel')} testID="sort-sheet">
      <AppText variant="h2" role="heading">
        {t('market.filters.sort')}
      </AppText>
      <ScrollView keyboardShouldPersistTaps="handled">
        {MARKET_SORTS.map((sort) => (
          <ListRow
            key={sort}
            label={t(`market.filters.sort_${sort}`)}
            right={sort === value && mark}
            chevron={false}
            divider={sort !== MARKET_SORTS.at(-1)}
            onPress={() => {
              // Selecting comes first, so the caller has the new sort before it is told to close.
              onSelect(sort);
              onClose();
            }}
          />
        ))}
      </ScrollView>
    </BottomSheet>
  );
}
