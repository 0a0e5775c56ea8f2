/*
 * Turns one field spec into the input for its kind, bound to the form value under the spec's key.
 * Selects, chips and numeric text write through the local `onChange`, while other text fields rely
 * on what `form.text` supplies.
 */
import { useTexts } from '@/i18n/i18n';
import { Select, TextField } from '@/kit';
import { CheckChips } from './CheckChips';
import type { DocumentFieldSpec } from './fieldLists';
import type { PaperForm } from './usePaperForm';

/**
 * This cap holds for all numeric fields: `registryNumber` can just reach the ten digits that
 * `mistakeIn` demands, and `taxYear` isn't held to fewer.
 */
const NUMERIC_LENGTH = 10;

/** Names are written in words; everything else on a paper is a code in capitals. */
const NAMES = ['examinerName', 'insurer', 'lessor', 'inspector'];

/** One of the fields that only papers of some types have. */
export function FieldInput({ spec, form }: { spec: DocumentFieldSpec; form: PaperForm }) {
  const { t } = useTexts();
  const { key, required } = spec;
  const label = t(`wallet.field.${key}`) + (required ? ' *' : '');
  const value = form.values[key];
  const onChange = (changed: string) => form.set({ [key]: changed });
  const testID = `doc-field-${key}`;

  switch (spec.kind) {
    case 'select':
      return (
        <Select
          label={label}
          value={value}
          options={spec.options}
          searchable={spec.searchable}
          placeholder={t('wallet.selectPlaceholder')}
          onChange={onChange}
          testID={testID}
        />
      );
    case 'checks':
      return <CheckChips label={label} spec={spec} value={value} onChange={onChange} />;
    // Text specs may leave out `kind`, so they land here rather than under a case of their own.
    default:
      return (
        <TextField
          label={label}
          {...form.text(key)}
          {...(spec.numeric && {
            // Comes after the spread of `form.text`, so this handler wins. Typing "12-34a" stores
            // "1234".
            onChangeText: (typed: string) => onChange(typed.replace(/\D/g, '').slice(0, NUMERIC_LENGTH)),
            keyboardType: 'number-pad',
          })}
          autoCapitalize={NAMES.includes(key) ? 'words' : 'characters'}
          autoCorrect={false}
          testID={testID}
        />
      );
  }
}
