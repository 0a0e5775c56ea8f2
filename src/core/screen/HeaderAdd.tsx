/*
 * Draws the small button that adds an entry: a plus sign and the translated word, in one colour.
 */
import { useTexts } from '@/i18n/i18n';
import { AppText, colors, layout, Plus, Touchable, TouchMargin } from '@/kit';

type HeaderAddProps = { onPress: () => void; variant?: 'bodyStrong' | 'label'; testID: string };

/** A plus sign and "Add", at the right of a card's title. */
export function HeaderAdd({ variant = 'bodyStrong', ...button }: HeaderAddProps) {
  // The variant is split off above, so it reaches the text while the rest goes to the touchable.
  const { t } = useTexts();
  return (
    <Touchable {...button} style={layout.rowXs}>
      <Plus size={16} color={colors.accentPurple} strokeWidth={2.4} />
      <AppText variant={variant} color={colors.accentPurple}>
        {t('common.add')}
      </AppText>
      <TouchMargin x={12} y={14} />
    </Touchable>
  );
}
