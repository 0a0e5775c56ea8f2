import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { hasRefused } from '@/core/api/errors';
import { explainFailure, type FormErrors, failedWriteText } from '@/core/form/failures';
import { useUnsavedWork } from '@/core/form/unsavedWork';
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
  const topics = useForumTopics();
  const { mutateAsync: createPost, isPending } = useCreatePost();
  const [slug, setSlug] = useState(topic);
  const [title, setTitle] = useState('');
  const [body, setBody] = useState('');
  const [errors, setErrors] = useState<FormErrors<keyof NewPost>>({});
  const finish = useWhileMounted(onPublished);
  useUnsavedWork(title !== '' || body !== '');

  const post = { topic_slug: slug, title: title.trim(), body: body.trim() };
  const explain = (failure: unknown) =>
    setErrors({
      banner: failedWriteText(failure, t, 'forum.compose.error'),
      ...(hasRefused(failure) && explainFailure(failure, ['topic_slug', 'title', 'body'], t)),
    });
  const publish = () => {
    setErrors({});
    return createPost(post).then(finish, explain);
  };

  return (
    <FormFields frame={Card} isSending={isPending} style={layout.stack}>
      <Select
        label={t('forum.compose.topic')}
        placeholder={t('forum.compose.topicPlaceholder')}
        options={sortTopics(topics.data?.data ?? []).map((one) => ({ value: one.slug, label: topicLabel(one) }))}
        value={slug || null}
        onChange={setSlug}
        error={errors.topic_slug}
        testID="compose-topic"
      />
      {topics.isError && !topics.data ? <FailedRead error={topics.error} onRetry={topics.refetch} /> : null}
      <TextField
        label={t('forum.compose.titleField')}
        placeholder={t('forum.compose.titlePlaceholder')}
        value={title}
        onChangeText={setTitle}
        maxLength={160}
        error={errors.title}
        testID="compose-title"
      />
      <TextField
        label={t('forum.compose.bodyField')}
        placeholder={t('forum.compose.bodyPlaceholder')}
        value={body}
        onChangeText={setBody}
        multiline
        inputStyle={styles.body}
        error={errors.body}
        testID="compose-body"
      />
      <FormError text={errors.banner} />
      <Button
        variant="ink"
        label={t('forum.compose.submit')}
        onPress={publish}
        disabled={Object.values(post).includes('')}
        loading={isPending}
        testID="compose-submit"
      />
    </FormFields>
  );
}

const styles = StyleSheet.create({ body: { minHeight: 140, textAlignVertical: 'top' } });
