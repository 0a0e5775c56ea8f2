import { type ReactNode, useRef } from 'react';
import { type ScrollView, View } from 'react-native';
import { ContentSheet, FormError, FormFields, layout } from '@/kit';
import { ErrorSpots, useScrollToError } from './errorSpots';
import { SchemaForm } from './SchemaForm';
import type { Schema } from './schema';
import type { SchemaDraft } from './useSchemaDraft';

type DraftSheetProps = {
  schema: Schema;
  draft: SchemaDraft;
  /** Also while an earlier opening's save is under way: the form then starts from what that one has sent. */
  isSaving: boolean;
  states: Record<string, string> | undefined;
  /** Stands above the form; the children, its buttons, below. */
  intro?: ReactNode;
  children: ReactNode;
};

/** The body of a screen that edits a schema form. */
export function DraftSheet({ schema: { fields, groups }, draft, isSaving, states, intro, children }: DraftSheetProps) {
  const { values, onChange, errors, failed } = draft;
  const scroll = useRef<ScrollView>(null);
  const { spots, content } = useScrollToError(failed, scroll);
  return (
    <ContentSheet keyboardAware scrollRef={scroll}>
      <View ref={content} collapsable={false} style={layout.stack}>
        {intro}
        <ErrorSpots value={spots}>
          <FormFields isSending={isSaving}>
            <SchemaForm
              fields={fields}
              groups={groups}
              values={values}
              onChange={onChange}
              errors={errors}
              states={states}
            />
          </FormFields>
        </ErrorSpots>
        <FormError text={failed?.text} />
        {children}
      </View>
    </ContentSheet>
  );
}
