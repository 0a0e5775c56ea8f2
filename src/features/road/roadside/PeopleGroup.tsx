/*
 * Lists the driver's emergency contacts with a button to text and one to call.
 * `useEmergencyContacts` reads them and `chooseContacts` keeps at most two that have a number. A
 * call starts here through `followLink`, whereas a text goes up through `onText`, because the
 * message needs the incident and the place, which this group doesn't hold.
 */
import { StyleSheet, View } from 'react-native';
import { followLink, telUrl } from '@/core/links/followLink';
import { FallsAlone } from '@/core/screen/FallsAlone';
import { Unread } from '@/core/screen/Unread';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  colors,
  formatPhone,
  Group,
  IconButton,
  ListRow,
  layout,
  MessageCircle,
  Phone,
  radius,
  Skeleton,
  spacing,
} from '@/kit';
import { type EmergencyContact, useEmergencyContacts } from '@/wallet/emergencyContacts';
import { chooseContacts } from './people';

type PeopleGroupProps = {
  /** Texts the number what has happened, and where. */
  onText: (phone: string) => void;
  /** Whether it is certain that no dispatcher has the alert: after a lost answer it isn't. */
  isUnheard: boolean;
};

/** The people whom the driver chose for an emergency, each one tap away. */
export function PeopleGroup({ onText, isUnheard }: PeopleGroupProps) {
  const { t } = useTexts();
  const router = useRouter();
  const read = useEmergencyContacts();
  // Undefined until contacts have been read, which is how a failed or running first read differs
  // from an empty list: the row for adding a contact waits for `data`.
  const { data } = read;
  // Contacts without a phone number drop out here, so a driver whose contacts all lack one is
  // offered to add a contact, too.
  const contacts = chooseContacts(data ?? []);
  return (
    <Group
      title={t('roadside.peopleTitle')}
      footnote={isUnheard ? t('roadside.peopleHint') : undefined}
      testID="roadside-people"
    >
      {contacts.map((contact, index) => (
        <View key={contact.ulid} style={index > 0 && layout.ruleAbove}>
          <FallsAlone>
            <Person {...contact} onText={onText} />
          </FallsAlone>
        </View>
      ))}
      <Unread isInCard read={read} title="roadside.peopleFailed">
        <View style={styles.row}>
          <Skeleton width="60%" />
        </View>
      </Unread>
      {data && contacts.length === 0 ? (
        <ListRow label={t('roadside.addContact')} onPress={() => router.push('/wallet/emergency-contacts')} />
      ) : null}
    </Group>
  );
}

/**
 * `formatPhone` serves the eye alone; both buttons work with the number as it came with the
 * contact.
 */
function Person({ name, phone, onText }: Pick<EmergencyContact, 'name' | 'phone'> & Pick<PeopleGroupProps, 'onText'>) {
  const { t } = useTexts();
  return (
    <View style={styles.row}>
      <View style={layout.texts}>
        <AppText variant="bodyStrong" numberOfLines={1}>
          {name}
        </AppText>
        <AppText variant="caption">{formatPhone(phone)}</AppText>
      </View>
      <IconButton
        icon={MessageCircle}
        label={t('roadside.text')}
        about={name}
        size={22}
        onPress={() => onText(phone)}
        style={styles.button}
      />
      <IconButton
        icon={Phone}
        label={t('roadside.call')}
        about={name}
        size={22}
        onPress={() => followLink(telUrl(phone))}
        style={styles.button}
      />
    </View>
  );
}

/**
 * Equal sides with `radius.full` make the buttons round.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, paddingVertical: spacing.md },
  button: { width: 52, height: 52, borderRadius: radius.full, backgroundColor: colors.indigoTint },
});
