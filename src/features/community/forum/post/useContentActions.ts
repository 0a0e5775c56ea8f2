/*
 * Decides what can be done with a post or comment, and carries it out. `offer` compares the author
 * with the user: one's own content goes straight to the confirm sheet, anybody else's first to a
 * dialog. Deleting and reporting wait in `pending`, which also opens the sheet, until `onConfirm`
 * passes them to `carryOut`. Blocking has its own question and never touches `pending`.
 */
import { useState } from 'react';
import { askToConfirm } from '@/core/form/askToConfirm';
import { showFailure } from '@/core/form/failures';
import { useWhileMounted } from '@/core/form/useWhileMounted';
import { useSession } from '@/core/session/useSession';
import { useTexts } from '@/i18n/i18n';
import type { ConfirmSheetProps } from '@/kit';
import { askDialog, showDialog } from '@/platform/ui/dialogs';
import { type AuthoredContent, useBlockForumAuthor } from '../../blocks/blocks';
import { useDeleteComment, useDeletePost, useReportContent } from '../mutations';
import type { ForumAuthor } from '../records';
import { myAuthorUlid } from '../rules';

type Target = AuthoredContent & { own: boolean };

/** What a long press offers: to delete what is one's own, to report or block anybody else. */
export function useContentActions(postUlid: string, onPostGone: () => void) {
  const { t } = useTexts();
  const me = myAuthorUlid(useSession().user);
  const [pending, setPending] = useState<Target | null>(null);
  const { mutateAsync: report } = useReportContent();
  const { mutateAsync: deletePost } = useDeletePost(postUlid);
  const { mutateAsync: deleteComment } = useDeleteComment(postUlid);
  const { mutateAsync: blockAuthor } = useBlockForumAuthor();
  // Called after an answer has been awaited, when the screen may already have been left.
  const leave = useWhileMounted(onPostGone);

  // Failures are left to the caller, which shows them. A failed block therefore reaches neither
  // the closing dialog nor `leave`.
  async function block(target: Target) {
    const question = { title: t('forum.block.title'), message: t('forum.block.body') };
    if (!(await askToConfirm({ ...question, action: t('forum.block.confirm') }))) return;
    await blockAuthor(target);
    showDialog({ title: t('forum.block.done') });
    if (target.type === 'post') leave();
  }

  function offer(type: Target['type'], { ulid, author }: { ulid: string; author: ForumAuthor }) {
    // Without a user `me` is null and nothing is one's own, so the dialog to report or block
    // appears.
    const target = { type, ulid, own: me !== null && me === author.user_ulid };
    if (target.own) return setPending(target);
    void askDialog({
      title: t('forum.actions.title'),
      buttons: [
        { text: t('forum.report.confirm'), onPress: () => setPending(target) },
        { text: t('forum.block.action'), style: 'destructive', onPress: () => void block(target).catch(showFailure) },
        { text: t('common.cancel'), style: 'cancel' },
      ],
    });
  }

  // Only a deleted post leaves the screen. After a deleted comment or a report the thread stays
  // open.
  function carryOut({ type, ulid, own }: Target) {
    if (!own) return report({ type, ulid }).then(() => showDialog({ title: t('forum.report.sent') }));
    return type === 'post' ? deletePost().then(leave) : deleteComment(ulid);
  }

  // The texts follow from this: one's own comment takes `forum.delete.commentTitle` and
  // `forum.delete.body`, while a report has one title for both types.
  const mode = pending?.own ? 'delete' : 'report';
  const sheet: ConfirmSheetProps = {
    visible: pending !== null,
    title: t(pending?.own ? `forum.delete.${pending.type}Title` : 'forum.report.title'),
    message: t(`forum.${mode}.body`),
    confirmLabel: t(`forum.${mode}.confirm`),
    cancelLabel: t('common.cancel'),
    onCancel: () => setPending(null),
    onConfirm: () => {
      // Closes the sheet before the request starts. `pending` below is still the target, as the
      // setter changes only what the next render sees.
      setPending(null);
      return pending && carryOut(pending).catch(showFailure);
    },
  };

  return { offer, sheet };
}
