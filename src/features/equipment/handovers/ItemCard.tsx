/*
 * Draws the fields of one item in a handover and reports each edit as a partial change. It has no
 * state: the parent merges the change into its list and passes the new item down, so a text
 * appears only once the parent has accepted it.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { Card, ChoiceChips, colors, FieldRow, IconButton, layout, spacing, TextField, Trash2 } from '@/kit';
import { AMOUNT_INPUT } from '../editing/typedFields';
import type { ItemDraft } from './handoverDraft';
import { conditionLabel, HANDOVER_CONDITIONS } from './handovers';

type ItemCardProps = {
  item: ItemDraft;
  /**
   * Comes from the parent, which sets it only after a check has found a mistake among the items. A
   * card whose own value is fine gets undefined.
   */
  valueError: string | undefined;
  /**
   * Carries just the changed field, such as `{ serial: 'A1' }`. The parent must keep the others.
   */
  onChange: (changes: Partial<ItemDraft>) => void;
  onRemove: () => void;
};

/** One piece of equipment that goes with the unit. */
export function ItemCard({ item, valueError, onChange, onRemove }: ItemCardProps) {
  const { t } = useTexts();
  // Ties a text field to the item's property of the same name, for both reading and writing.
  const field = (name: 'name' | 'serial' | 'inventory' | 'value') => ({
    value: item[name],
    onChangeText: (text: string) => onChange({ [name]: text }),
  });
  return (
    <Card style={layout.stack} testID="handover-item">
      <View style={styles.top}>
        <TextField label={t('handover.name')} {...field('name')} containerStyle={layout.fill} />
        <IconButton icon={Trash2} color={colors.danger} label={t('documents.remove')} onPress={onRemove} />
      </View>
      <FieldRow>
        <TextField label={t('handover.serial')} autoCorrect={false} {...field('serial')} />
        <TextField label={t('handover.inventory')} autoCorrect={false} {...field('inventory')} />
      </FieldRow>
      <TextField label={t('handover.cost')} {...AMOUNT_INPUT} {...field('value')} error={valueError} />
      <ChoiceChips
        value={item.condition}
        options={HANDOVER_CONDITIONS.map((value) => ({ value, label: conditionLabel(value, t) }))}
        onChange={(condition) => onChange({ condition })}
      />
    </Card>
  );
}

/**
 * The name field has a label above its input, so the button is aligned to the bottom to stand near
 * the input.
 */
const styles = StyleSheet.create({
  top: { flexDirection: 'row', alignItems: 'flex-end', gap: spacing.xs },
});
