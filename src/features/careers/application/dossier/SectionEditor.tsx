/*
 * Edits one dossier section from stored data to saved body. The schema's `load` makes the starting
 * values, the draft holds what is typed, and `dump` makes the body that the mutation sends. On
 * saving, the draft also gets the values as they stand in the form once the dropped rows are gone.
 */
import { useMemo } from 'react';
import { useTexts } from '@/i18n/i18n';
import { AppText, Button, Card, colors, layout } from '@/kit';
import { DraftSheet } from '../form/DraftSheet';
import { rowsOf } from '../form/schema';
import { withPlainNumbers } from '../form/unreadable';
import { useSchemaDraft } from '../form/useSchemaDraft';
import { useIsSavingDossier, useSaveDossier } from '../queries';
import type { Dossier } from '../records';
import { isFilled } from './mappers';
import type { DossierSectionSchema } from './sections';

type SectionEditorProps = { schema: DossierSectionSchema; dossier: Dossier; onSaved: () => void };

export function SectionEditor({ schema, dossier: { data, options }, onSaved }: SectionEditorProps) {
  const { t } = useTexts();
  const { mutateAsync } = useSaveDossier(schema.key);
  const isSaving = useIsSavingDossier(schema.key);
  // Stays the same object while schema and data do, which takes a caller that doesn't build a new
  // schema on each render.
  const loaded = useMemo(() => schema.load(data), [schema, data]);
  const draft = useSchemaDraft(schema, loaded, onSaved);

  const save = () => {
    // Numbers are made plain before `dump`, so it meets "1400.5" where "$1.400,5" was typed. The
    // draft itself keeps the typed text.
    const body = schema.dump(withPlainNumbers(schema, draft.values));
    // The body leaves out the empty rows, or all of them when the answer is "none".
    const sentRows = (key: string) => (rowsOf(body[key]).length > 0 ? rowsOf(draft.values[key]).filter(isFilled) : []);
    // With `accidents_none` true the body has no accidents, so `sent` has none either. Otherwise
    // it takes the rows as typed, less the empty ones.
    const sent = { ...draft.values, ...Object.fromEntries(schema.groups.map(({ key }) => [key, sentRows(key)])) };
    draft.save({ sent, acceptsLoaded: true, send: () => mutateAsync(body) });
  };

  const intro = (
    <Card style={layout.stackSm}>
      {schema.key === 'personal' && data.ssn_last4 ? (
        <AppText variant="label" color={colors.success} testID="ssn-on-file">
          {t('application.ssnOnFile', { last4: String(data.ssn_last4) })}
        </AppText>
      ) : null}
      <AppText variant="caption">{t(`application.hints.${schema.key}`)}</AppText>
    </Card>
  );

  return (
    <DraftSheet schema={schema} draft={draft} isSaving={isSaving} states={options.states} intro={intro}>
      <Button label={t('application.save')} loading={isSaving} onPress={save} testID="application-save" />
    </DraftSheet>
  );
}
