/*
 * Collects the other party's details and a list of witnesses for the accident draft. No answers
 * are held here: each edit builds a new object or array and hands it to change, and the fields
 * show what the draft then holds.
 */
import { useTexts } from '@/i18n/i18n';
import { AppText, Button, Card, FieldRow, layout, Plus, TextField, useBins } from '@/kit';
import type { AccidentForm } from './useAccidentReport';
import { WitnessCard } from './WitnessCard';

export function PartiesStep({ form: { draft, change } }: { form: AccidentForm }) {
  const { t } = useTexts();
  const { otherParty, witnesses } = draft;
  const tapBin = useBins(witnesses.length);
  const field = (name: keyof typeof otherParty) => ({
    value: otherParty[name],
    // The patch carries otherParty as a whole, so the other fields are copied in; with [name]
    // alone, typing a phone number would hand over an object without the name.
    onChangeText: (text: string) => change({ otherParty: { ...otherParty, [name]: text } }),
    testID: `accident-other-${name}`,
  });
  // The plate's own onChangeText must stay after the spread, since the later prop wins: "ab12" is
  // then passed on as "AB12" and not as typed.
  return (
    <>
      <AppText variant="micro">{t('accident.otherParty')}</AppText>
      <Card style={layout.stackWide}>
        <TextField label={t('accident.otherName')} autoCapitalize="words" {...field('name')} />
        <FieldRow>
          <TextField label={t('accident.phone')} keyboardType="phone-pad" {...field('phone')} />
          <TextField
            label={t('accident.plate')}
            autoCapitalize="characters"
            autoCorrect={false}
            {...field('plate')}
            onChangeText={(text) => change({ otherParty: { ...otherParty, plate: text.toUpperCase() } })}
          />
        </FieldRow>
        <FieldRow>
          <TextField label={t('accident.insurer')} {...field('insurer')} />
          <TextField label={t('accident.policy')} autoCorrect={false} {...field('policy')} />
        </FieldRow>
      </Card>
      <AppText variant="micro">{t('accident.witnesses')}</AppText>
      {witnesses.map((witness, index) => (
        <WitnessCard
          key={witness.id}
          position={index + 1}
          witness={witness}
          onChange={(changes) =>
            change({ witnesses: witnesses.map((one) => (one === witness ? { ...one, ...changes } : one)) })
          }
          onRemove={() => tapBin(() => change({ witnesses: witnesses.filter((one) => one !== witness) }))}
        />
      ))}
      <Button
        variant="secondary"
        label={t('accident.addWitness')}
        trailingIcon={<Plus size={20} />}
        onPress={() => {
          // Ids ascend down the list, so the last one plus 1 is free: 1 and 3 give 4, and an empty
          // list gives 1. Counting the entries instead would give 3 a second time, and React needs
          // distinct keys.
          const id = (witnesses.at(-1)?.id ?? 0) + 1;
          change({ witnesses: [...witnesses, { id, name: '', phone: '', note: '' }] });
        }}
      />
    </>
  );
}
