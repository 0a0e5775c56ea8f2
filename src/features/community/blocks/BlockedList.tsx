/*
 * Lists the people whom the user has blocked and lets each be unblocked after a question. The card
 * passes the whole query to `Unread` and draws the rows from its data. Each row runs its own
 * question and its own request.
 */
import { StyleSheet, View } from 'react-native';
import { showFailure } from '@/core/form/failures';
import { FallsAlone } from '@/core/screen/FallsAlone';
import { Unread } from '@/core/screen/Unread';
import { useTexts } from '@/i18n/i18n';
import { AppText, Button, Card, colors, layout, spacing } from '@/kit';
import { askDialog } from '@/platform/ui/dialogs';
import { type BlockedUser, useBlocks, useUnblock } from './blocks';

export function BlockedList() {
  const { t } = useTexts();
  const read = useBlocks();
  // Undefined until a read has succeeded, so the text for an empty list appears only when the list
  // is known to be empty.
  const { data } = read;
  return (
    <Card style={styles.list} testID="blocked-list">
      <Unread isInCard read={read} />
      {data?.data.length === 0 ? <AppText color={colors.muted}>{t('blocked.empty')}</AppText> : null}
      {data?.data.map((person) => (
        <FallsAlone key={person.id}>
          <BlockedRow person={person} />
        </FallsAlone>
      ))}
    </Card>
  );
}

function BlockedRow({ person: { id, name } }: { person: BlockedUser }) {
  const { t } = useTexts();
  // Each row has its own mutation, so only the button that was used shows the loading state.
  const { mutateAsync: unblock, isPending } = useUnblock();

  async function ask() {
    const choice = await askDialog({
      title: t('blocked.unblockTitle', { name }),
      message: t('blocked.unblockBody'),
      buttons: [{ text: t('common.cancel'), style: 'cancel' }, { text: t('blocked.unblock') }],
    });
    // Null means that nothing was chosen, and the block stays. A failed request ends in a message
    // here, since `ask` is a press handler and nobody would catch its rejection.
    if (choice !== null) await unblock(id).catch(showFailure);
  }

  return (
    <View style={layout.row}>
      <AppText variant="bodyStrong" numberOfLines={1} style={layout.fill}>
        {name}
      </AppText>
      <Button
        variant="secondary"
        fullWidth={false}
        label={t('blocked.unblock')}
        about={name}
        onPress={ask}
        loading={isPending}
        testID={`unblock-${id}`}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  // A lower card would end inside the header's blue band.
  list: { minHeight: 88, justifyContent: 'center', gap: spacing.md },
});
