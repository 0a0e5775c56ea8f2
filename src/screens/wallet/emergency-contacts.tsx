/*
 * Lists the emergency contacts and opens a sheet to add or change one. The list and the add button
 * both write to one state, and the sheet reads it and clears it on closing.
 */
import { useState } from 'react';
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useTexts } from '@/i18n/i18n';
import { AddButton, ContentSheet, Screen, spacing } from '@/kit';
import { ContactList } from '@/wallet/emergency/ContactList';
import { ContactSheet } from '@/wallet/emergency/ContactSheet';
import type { EmergencyContact } from '@/wallet/emergencyContacts';

export default function EmergencyContactsScreen() {
  const { t } = useTexts();
  // Null means closed, 'new' a blank contact, and a contact the one that was tapped. One value for
  // the three keeps the sheet from being open for two things at once.
  const [opened, setOpened] = useState<EmergencyContact | 'new' | null>(null);
  return (
    <Screen>
      <AppHeader
        title={t('wallet.emergency.title')}
        wrapsTitle
        onBack={useCloseScreen()}
        right={<AddButton label={t('wallet.emergency.add')} onPress={() => setOpened('new')} testID="ec-add" />}
      />
      <ContentSheet contentStyle={{ gap: spacing.md }}>
        <ContactList onOpen={setOpened} />
      </ContentSheet>
      <ContactSheet opened={opened} onClose={() => setOpened(null)} />
    </Screen>
  );
}
