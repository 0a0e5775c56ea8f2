/*
 * Joins a post, its comments and the composer into one screen. One list scrolls it all: the post
 * and the comments' head are its header, the comments its rows, the foot its footer. A sent
 * comment goes from the composer through `sendAndShow` to `send`, and comes back as a row by way
 * of `withWaiting`. Long presses on the post or a comment go to `offer`, whose choice is confirmed
 * in the sheet.
 */
import { useRef } from 'react';
import { KeyboardAvoidingView, StyleSheet, View } from 'react-native';
import { List, type ListRef } from '@/core/screen/List';
import { CardSlice, ConfirmSheet, ContentSheet, layout } from '@/kit';
import { useCreateComment } from '../newComments';
import { useForumComments } from '../queries';
import type { ForumComment } from '../records';
import { rowsOf } from '../rules';
import { CommentComposer } from './CommentComposer';
import { CommentRow } from './CommentRow';
import { CommentsFoot, CommentsHead } from './CommentsEnds';
import { PostBlock } from './PostBlock';
import { useContentActions } from './useContentActions';

/** A post with its comments, over the field for a new one. */
export function PostThread({ ulid, onGone }: { ulid: string; onGone: () => void }) {
  const { send, withWaiting } = useCreateComment(ulid);
  const { offer, sheet } = useContentActions(ulid, onGone);
  const thread = useForumComments(ulid);
  // Rows, dividers and `isEmpty` all go by this merged list, so a placeholder is treated like any
  // other last row.
  const comments = withWaiting(rowsOf(thread.data?.pages));
  const list = useRef<ListRef<ForumComment>>(null);

  function sendAndShow(body: string) {
    // The index is one past the present rows: with five comments at 0 to 4, the placeholder will
    // be at 5. A `viewPosition` of 1 brings it to the lower edge of the view.
    const place = { index: comments.length, viewPosition: 1, animated: true };
    // Its placeholder has to be laid out first.
    setTimeout(() => void list.current?.scrollToIndex(place), 100);
    // The composer needs this promise: its rejection is what puts the text back into the field.
    return send(body);
  }

  return (
    <KeyboardAvoidingView behavior="padding" style={layout.fill}>
      <ContentSheet scroll={false} overlap={0} contentStyle={styles.sheet}>
        <List
          ref={list}
          isGapless
          data={comments}
          keyExtractor={(comment) => comment.ulid}
          ListHeaderComponent={
            <View style={layout.stack}>
              <PostBlock ulid={ulid} onLongPress={(post) => offer('post', post)} />
              <CommentsHead thread={thread} isEmpty={comments.length === 0} />
            </View>
          }
          renderItem={({ item, index }) => (
            <CardSlice key={item.ulid}>
              <CommentRow
                comment={item}
                postUlid={ulid}
                divider={index < comments.length - 1}
                onLongPress={() => offer('comment', item)}
              />
            </CardSlice>
          )}
          ListFooterComponent={<CommentsFoot thread={thread} />}
        />
      </ContentSheet>
      <CommentComposer onSend={sendAndShow} />
      <ConfirmSheet {...sheet} />
    </KeyboardAvoidingView>
  );
}

/**
 * In React Native `paddingBottom` wins over `padding`, so the bottom has to be zeroed by name as
 * well.
 */
const styles = StyleSheet.create({ sheet: { padding: 0, paddingBottom: 0 } });
