/*
 * Turns a section into a schema and its loaded values, and lets `useSchemaDraft` hold the edits
 * and errors. Both buttons go through `save`, which differs only in the draft flag: a draft skips
 * the check for unreadable texts. The sheet draws the form from that same schema and draft.
 */
import { useMemo } from 'react';
import { FailedCard } from '@/core/screen/FailedCard';
import { useTexts } from '@/i18n/i18n';
import { Button } from '@/kit';
import { DraftSheet } from '../form/DraftSheet';
import { rowsOf, type Schema, type Values } from '../form/schema';
import { withPlainNumbers } from '../form/unreadable';
import { useSchemaDraft } from '../form/useSchemaDraft';
import { useDossier, useIsSavingSection, useSaveOnboardingSection } from '../queries';
import type { OnboardingSection } from '../records';

type SectionFormProps = { ulid: string; section: OnboardingSection; onSaved: () => void };

/**
 * A section that repeats becomes one group under the section's own key, so its errors stand under
 * "key.0.field"; any other becomes plain fields. `rowsOf` settles the rows here: a row sent as an
 * empty list becomes one lasting object, which its row id needs.
 */
function formOf({ key, title, fields, repeat, values }: OnboardingSection): { schema: Schema; loaded: Values } {
  if (!repeat) return { schema: { fields, groups: [] }, loaded: { ...values } };
  const group = { key, title, fields, min: repeat.min, max: repeat.max };
  return { schema: { fields: [], groups: [group] }, loaded: { ...values, [key]: rowsOf(values?.[key]) } };
}

/** A form that the carrier has defined. */
export function SectionForm({ ulid, section, onSaved }: SectionFormProps) {
  const { t } = useTexts();
  const { mutateAsync } = useSaveOnboardingSection(ulid, section.key);
  const isSaving = useIsSavingSection(ulid, section.key);
  // Read for its list of states alone.
  const { data: dossier, error, refetch } = useDossier();
  // Built again only for a new section, since row ids hang on the row objects.
  const { schema, loaded } = useMemo(() => formOf(section), [section]);
  const draft = useSchemaDraft(schema, loaded, onSaved);
  const { values } = draft;

  const save = (isDraft: boolean) => {
    // Numbers are made plain in a draft too. `sent` gets `values` and not this body, whose rows
    // are copies with no known id: errors couldn't be led back to the rows on the screen.
    const body = { values: withPlainNumbers(schema, values), draft: isDraft };
    return draft.save({ sent: values, isDraft, send: () => mutateAsync(body) });
  };

  // A failed read matters only if a state has to be picked and no earlier dossier is at hand.
  const lacksStates = error && !dossier && section.fields.some(({ type }) => type === 'state');
  return (
    <DraftSheet
      schema={schema}
      draft={draft}
      isSaving={isSaving}
      states={dossier?.options.states}
      intro={lacksStates && <FailedCard error={error} onRetry={refetch} />}
    >
      <Button
        label={t('application.onboarding.done')}
        loading={isSaving}
        onPress={() => save(false)}
        testID="section-done"
      />
      <Button
        variant="secondary"
        label={t('application.onboarding.saveDraft')}
        disabled={isSaving}
        onPress={() => save(true)}
        testID="section-draft"
      />
    </DraftSheet>
  );
}
