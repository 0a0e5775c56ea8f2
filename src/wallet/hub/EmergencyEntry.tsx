/*
 * Shows the way to the emergency contacts, with a badge that counts them against the number
 * required and turns from warning to success when the two are equal.
 */
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import { Badge, Contact, Group, ListRow } from '@/kit';
import { countedContacts, REQUIRED_CONTACTS } from '../emergency/contacts';
import { useEmergencyContacts } from '../emergencyContacts';

export function EmergencyEntry() {
  const { t } = useTexts();
  const router = useRouter();
  const { data: contacts } = useEmergencyContacts();
  // Zero as well while the contacts are unread, so the badge below asks for `contacts` itself and
  // not for this count.
  const n = countedContacts(contacts ?? []);
  return (
    <Group title={t('documents.section.emergency')} footnote={t('documents.subtitle.emergency')}>
      <ListRow
        label={t('wallet.emergency.title')}
        icon={Contact}
        // Contacts that couldn't be read are not missing.
        right={
          contacts ? (
            <Badge tone={n === REQUIRED_CONTACTS ? 'success' : 'warning'}>
              {t('wallet.emergency.progress', { n, total: REQUIRED_CONTACTS })}
            </Badge>
          ) : null
        }
        onPress={() => router.push('/wallet/emergency-contacts')}
        testID="hub-emergency"
      />
    </Group>
  );
}
