import { useRef } from 'react';
import { KeyboardAvoidingView, type ScrollView, StyleSheet } from 'react-native';
import { ConfirmSheet, ContentSheet, layout, spacing } from '@/kit';
import { useCreateComment } from '../newComments';
import { CommentComposer } from './CommentComposer';
import { CommentsCard } from './CommentsCard';
import { PostBlock } from './PostBlock';
import { useContentActions } from './useContentActions';

/** A post with its comments, over the field for a new one. */
export function PostThread({ ulid, onGone }: { ulid: string; onGone: () => void }) {
  const { send, withWaiting } = useCreateComment(ulid);
  const { offer, sheet } = useContentActions(ulid, onGone);
  const scroll = useRef<ScrollView>(null);

  function sendAndShow(body: string) {
    // Its placeholder has to be laid out first.
    setTimeout(() => scroll.current?.scrollToEnd(), 100);
    return send(body);
  }

  return (
    <KeyboardAvoidingView behavior="padding" style={layout.fill}>
      <ContentSheet overlap={0} scrollRef={scroll} contentStyle={styles.content}>
        <PostBlock ulid={ulid} onLongPress={(post) => offer('post', post)} />
        <CommentsCard postUlid={ulid} withWaiting={withWaiting} onLongPress={(comment) => offer('comment', comment)} />
      </ContentSheet>
      <CommentComposer onSend={sendAndShow} />
      <ConfirmSheet {...sheet} />
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({ content: { gap: spacing.md, paddingTop: spacing.screen } });
