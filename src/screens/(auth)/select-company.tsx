import { useRef, useState } from 'react';
import { Button, StyleSheet, Text } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useSession } from '@/core/session/useSession';
import { useTexts } from '@/i18n/i18n';
import { colors, spacing, typography } from '@/kit';

export default function SelectCompany() {
  const { t } = useTexts();
  const { companies, selectCompany, signOut } = useSession();
  const [busy, setBusy] = useState(false);
  const choosing = useRef(false);

  async function choose(ulid: string) {
    if (choosing.current) return;
    choosing.current = true;
    setBusy(true);
    try {
      await selectCompany(ulid);
    } catch {
      // The list takes another tap.
      choosing.current = false;
      setBusy(false);
    }
  }

  return (
    <SafeAreaView style={styles.page}>
      <Text style={typography.h1}>{t('auth.selectCompanyTitle')}</Text>
      <Text style={typography.body}>{t('auth.selectCompanySubtitle')}</Text>
      {companies.map(({ ulid, name }) => (
        <Button key={ulid} title={name} onPress={() => choose(ulid)} disabled={busy} testID={`company-${ulid}`} />
      ))}
      <Button title={t('more.logout')} onPress={() => void signOut()} color={colors.muted} />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, padding: spacing.screen, gap: spacing.md, backgroundColor: colors.surface },
});
