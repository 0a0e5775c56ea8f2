/*
 * Edits one recurring cost without a form or a save button: the switch, the measure and the
 * frequency report at once, the amount when its field loses focus. The `cost` prop stays the only
 * source of truth; the row itself remembers just the text being typed and whether it could be
 * read. Every change leaves as a full cost, so the owner must pass the updated one back for it to
 * show.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { hasText, useTexts } from '@/i18n/i18n';
import {
  AppText,
  Card,
  colors,
  FrequencyChips,
  layout,
  MeasureSwitcher,
  Switch,
  TextField,
  Touchable,
  TouchMargin,
  Trash2,
} from '@/kit';
import { amountToInput, frequencyShort, inputToAmount, measureSymbol } from './costAmount';
import { type Cost, type CostInput, FREQUENCIES, MEASURES } from './costRecords';

type CostRowProps = {
  cost: Cost;
  /** Called with the whole cost, one field of it changed. */
  onPatch: (cost: CostInput) => void;
  onDelete: () => void;
  testID?: string | undefined;
};

/** One recurring cost, edited in place. No screen shows it yet. */
export function CostRow({ cost, onPatch, onDelete, testID }: CostRowProps) {
  const { t } = useTexts();
  const { category, label, amount, frequency, measure = 'fixed_cents', active = true, equipable } = cost;
  // Null while nothing is being typed; the field then shows the amount of `cost`.
  const [typed, setTyped] = useState<string | null>(null);
  const [isUnreadable, setIsUnreadable] = useState(false);
  const categoryKey = `personal.category.${category}`;
  // An empty label falls through to the category too, and a category without a translation is
  // shown as it is.
  const name = label || (hasText(categoryKey) ? t(categoryKey) : category);

  // `change` is spread last so that it wins over the current values. A new measure leaves the
  // number as it is: 350 reads 3.5 as a percentage and 3.50 as dollars. A cost that belongs to no
  // unit is sent without the two owner fields.
  const patch = (change: Partial<CostInput>) =>
    onPatch({
      category,
      label,
      measure,
      amount,
      frequency,
      active,
      ...(equipable && { equipable_type: equipable.type, equipable: equipable.ulid }),
      ...change,
    });

  // Leaving the field untouched does nothing. Unreadable text stays in place with its error, so
  // that it can be corrected. Readable text is dropped in favour of the prop, and typing "1850"
  // over 185000 cents sends nothing, as the amount is the same.
  const commitAmount = () => {
    if (typed === null) return;
    const entered = inputToAmount(typed, measure);
    setIsUnreadable(entered === null);
    if (entered === null) return;
    setTyped(null);
    if (entered !== amount) patch({ amount: entered });
  };

  return (
    <Card style={layout.stack} testID={testID}>
      <View style={layout.row}>
        <AppText variant="label" style={layout.fill}>
          {name}
        </AppText>
        <Switch aria-label={name} value={active} onValueChange={(isOn) => patch({ active: isOn })} />
        <Touchable aria-label={t('equipment.costs.remove')} onPress={onDelete}>
          <Trash2 size={20} color={colors.danger} />
          <TouchMargin x={12} y={12} />
        </Touchable>
      </View>
      <View style={layout.row}>
        <TextField
          value={typed ?? amountToInput(amount, measure)}
          onChangeText={setTyped}
          onBlur={commitAmount}
          error={isUnreadable ? t('expenses.amountInvalid') : undefined}
          aria-label={name}
          keyboardType="decimal-pad"
          containerStyle={layout.fill}
        />
        <MeasureSwitcher
          options={MEASURES.map((value) => ({ value, label: measureSymbol(value) }))}
          value={measure}
          onChange={(chosen) => patch({ measure: chosen })}
        />
      </View>
      <FrequencyChips
        options={FREQUENCIES.map((value) => ({ value, label: frequencyShort(value, t) }))}
        value={frequency}
        onChange={(chosen) => patch({ frequency: chosen })}
      />
    </Card>
  );
}
