/*
 * Draws a bottom sheet listing the people a conversation can be started with. The contacts query
 * leads to one of three views: a stand-by or failure view while there is no list, an empty state
 * for a list of length zero, and otherwise one row for each contact. A tap on a row only hands the
 * contact to `onPick`, and `visible` is a prop, so it is up to the caller to close the sheet after
 * a pick.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { FallsAlone } from '@/core/screen/FallsAlone';
import { Unread } from '@/core/screen/Unread';
import { useMeansNone } from '@/core/session/useMeansNone';
import { useTexts } from '@/i18n/i18n';
import { AppText, BottomSheet, colors, EmptyState, Grabber, IconButton, Skeleton, spacing, Users, X } from '@/kit';
import { chatKeys, useChatContacts } from '../team/queries';
import type { ChatContact } from '../team/records';
import { ContactRow } from './ChatRows';

type ContactPickerProps = { visible: boolean; onClose: () => void; onPick: (contact: ChatContact) => void };

/** Whom to write to. The contacts are read while it is still closed, so they are there when it opens. */
export function ContactPicker({ visible, onClose, onPick }: ContactPickerProps) {
  const { t } = useTexts();
  const read = useChatContacts();
  const isNone = useMeansNone(read.error, chatKeys.contacts);
  // The default applies only while the query has no data, so contacts already loaded stay on
  // screen when a later fetch fails. If `isNone` holds, the list becomes [] and the empty state is
  // drawn; otherwise `data` stays undefined and `Unread` is given the query.
  const { data = isNone ? [] : undefined } = read;
  return (
    <BottomSheet visible={visible} onClose={onClose} closeLabel={t('common.cancel')}>
      <Grabber space={0} />
      <View style={styles.head}>
        <AppText variant="h2" role="heading">
          {t('chats.newTitle')}
        </AppText>
        <IconButton icon={X} color={colors.muted} label={t('common.close')} onPress={onClose} style={styles.close} />
      </View>
      <ScrollView keyboardShouldPersistTaps="handled">
        {data ? null : (
          <Unread isInCard read={read}>
            <Skeleton height={44} />
          </Unread>
        )}
        {data?.length === 0 ? (
          <View testID="contacts-empty">
            <EmptyState
              icon={<Users size={24} color={colors.muted3} />}
              title={t('chats.noContacts')}
              message={t('chats.noContactsHint')}
            />
          </View>
        ) : null}
        {data?.map((contact) => (
          <FallsAlone key={contact.ulid}>
            <ContactRow contact={contact} isLast={contact === data.at(-1)} onPress={() => onPick(contact)} />
          </FallsAlone>
        ))}
      </ScrollView>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  close: { marginRight: -spacing.md },
});
