/*
 * Shows one forum post with its thread. The thread calls the same close function as the back
 * button when it reports the post gone.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useTextParams } from '@/core/screen/useTextParams';
import { PostThread } from '@/features/community/forum/post/PostThread';
import { useTexts } from '@/i18n/i18n';
import { Screen, spacing } from '@/kit';

export default function ForumPostScreen() {
  const { t } = useTexts();
  const { ulid } = useTextParams('ulid');
  const close = useCloseScreen();
  // Keyed by `ulid`, so another post starts a new thread with none of the old one's state.
  return (
    <Screen>
      <AppHeader title={t('forum.postTitle')} onBack={close} style={{ paddingBottom: spacing.screen }} />
      <PostThread key={ulid} ulid={ulid} onGone={close} />
    </Screen>
  );
}
