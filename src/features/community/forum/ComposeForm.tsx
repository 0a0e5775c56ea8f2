/*
 * Lets the user write a forum post: choose a topic, fill in a title and a body, and publish.
 * `useForm` holds the values and errors, the fields write into it, and a submit sends the post
 * through `useCreatePost`. `finish` is chained to that promise, so a failed request doesn't lead
 * to `onPublished`. The topics come from a query of their own, and its failure is shown among the
 * fields, so the typed text stays.
 */
import { StyleSheet } from 'react-native';
import { hasRefused } from '@/core/api/errors';
import { explainFailure, failureText } from '@/core/form/failures';
import { useForm } from '@/core/form/useForm';
import { useWhileMounted } from '@/core/form/useWhileMounted';
import { FailedRead } from '@/core/screen/FailedRead';
import { useTexts } from '@/i18n/i18n';
import { Button, Card, FormError, FormFields, layout, Select, TextField } from '@/kit';
import { useCreatePost } from './mutations';
import { useForumTopics } from './queries';
import type { NewPost } from './records';
import { sortTopics, topicLabel } from './rules';

export function ComposeForm({ topic, onPublished }: { topic: string; onPublished: () => void }) {
  const { t } = useTexts();
  // The outer `data` is the query's and the inner one the answer's list. Before the first
  // successful read there is none, and the select gets an empty list of options.
  const topics = useForumTopics();
  const { mutateAsync: createPost } = useCreatePost();
  const finish = useWhileMounted(onPublished);
  const { values, set, field, errors, submit, canSend, isBusy } = useForm<NewPost>({
    initial: { topic_slug: topic, title: '', body: '' },
    // Tests the trimmed text because that is what gets sent: a title of three spaces would
    // otherwise pass here and arrive with nothing in it.
    isComplete: (post) => Object.values(post).every((text) => text.trim() !== ''),
    send: ({ topic_slug, title, body }) =>
      createPost({ topic_slug, title: title.trim(), body: body.trim() }).then(finish),
    title: t('forum.compose.title'),
    // A refusal is explained against the three named fields, each of which shows its own error.
    // Any other failure says nothing about a single field and becomes the banner above the button.
    explain: (failure) =>
      hasRefused(failure)
        ? explainFailure(failure, ['topic_slug', 'title', 'body'], t)
        : { banner: failureText(failure, t, 'forum.compose.error') },
  });

  // The failed read shows only while there are no topics at all. If a later refresh fails, the
  // topics read before stay usable and nothing is said.
  return (
    <FormFields frame={Card} isSending={isBusy} style={layout.stack}>
      <Select
        label={t('forum.compose.topic')}
        placeholder={t('forum.compose.topicPlaceholder')}
        options={sortTopics(topics.data?.data ?? []).map((one) => ({ value: one.slug, label: topicLabel(one) }))}
        value={values.topic_slug || null}
        onChange={(topic_slug) => set({ topic_slug })}
        error={errors.topic_slug}
        testID="compose-topic"
      />
      {topics.isError && !topics.data ? <FailedRead error={topics.error} onRetry={topics.refetch} /> : null}
      <TextField
        label={t('forum.compose.titleField')}
        placeholder={t('forum.compose.titlePlaceholder')}
        {...field('title', 'body')}
        maxLength={160}
        testID="compose-title"
      />
      <TextField
        label={t('forum.compose.bodyField')}
        placeholder={t('forum.compose.bodyPlaceholder')}
        {...field('body')}
        multiline
        // The return key begins a new line.
        returnKeyType="default"
        onSubmitEditing={undefined}
        inputStyle={styles.body}
        testID="compose-body"
      />
      <FormError text={errors.banner} />
      <Button
        variant="ink"
        label={t('forum.compose.submit')}
        onPress={submit}
        disabled={!canSend}
        loading={isBusy}
        testID="compose-submit"
      />
    </FormFields>
  );
}

/**
 * Android centres multiline text vertically by default, so the top alignment is needed for the
 * text to begin on the first line.
 */
const styles = StyleSheet.create({ body: { minHeight: 140, textAlignVertical: 'top' } });
