/*
 * Shows the progress towards the required contacts as a coloured icon, a count and a bar.
 */
import { View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Card, colors, layout, ProgressBar, ShieldAlert } from '@/kit';
import type { EmergencyContact } from '../emergencyContacts';
import { countedContacts, REQUIRED_CONTACTS } from './contacts';

/** How many of the required contacts are there; it says nothing about that while it isn't known. */
export function ProgressCard({ contacts }: { contacts: EmergencyContact[] | undefined }) {
  const { t } = useTexts();
  // Capped at the required number: three contacts count as 2, so the bar's share stays at 1 and
  // the colour at success. One contact gives 0.5 and a warning.
  const n = countedContacts(contacts ?? []);
  const known = n === REQUIRED_CONTACTS ? colors.success : colors.warning;
  // Unknown contacts give n = 0 as well, so the muted colour and the absent count are what tell
  // them from an empty list, which shows a warning and a count of 0.
  const color = contacts ? known : colors.muted;
  return (
    <Card style={layout.stack} testID="ec-progress">
      <View style={layout.rowSm}>
        <ShieldAlert size={20} color={color} strokeWidth={2} />
        <AppText variant="cardTitle" style={layout.fill} role="heading" aria-level={2}>
          {t('wallet.emergency.requiredTitle')}
        </AppText>
        {contacts ? (
          <AppText variant="label" color={color} testID="ec-progress-count">
            {t('wallet.emergency.progress', { n, total: REQUIRED_CONTACTS })}
          </AppText>
        ) : null}
      </View>
      <ProgressBar share={n / REQUIRED_CONTACTS} color={color} />
      <AppText variant="caption">{t('wallet.emergency.requiredHint')}</AppText>
    </Card>
  );
}
