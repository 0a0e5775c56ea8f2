/*
 * Fills the contacts section while it has no rows, choosing between placeholders, a notice that
 * the address book has nobody to list, and a prompt to open it up. Loading is checked first and
 * hides the other two whatever the permission status.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { Button, colors, EmptyState, radius, Skeleton, spacing, UserPlus } from '@/kit';
import type { useInviteContacts } from './useInviteContacts';

/** What stands in place of the contacts while there are none to list. */
export function NoContacts({ book: { status, loading, reload } }: { book: ReturnType<typeof useInviteContacts> }) {
  const { t } = useTexts();
  if (loading) return [1, 2, 3, 4, 5].map((row) => <PlaceholderRow key={row} />);
  const icon = <UserPlus size={24} color={colors.muted} />;
  // With access granted another request would change nothing, so this notice has no button.
  if (status === 'granted') return <EmptyState icon={icon} title={t('invite.empty')} message={t('invite.emptyHint')} />;
  // Any status but `granted` and `denied` means a prompt without mention of a refusal; the button
  // calls `reload` either way.
  const isDenied = status === 'denied';
  return (
    <EmptyState
      icon={icon}
      title={t(isDenied ? 'invite.permissionTitle' : 'invite.contactsTitle')}
      message={t('invite.permissionBody')}
      action={
        <Button label={t(isDenied ? 'invite.allow' : 'invite.showContacts')} onPress={reload} testID="invite-allow" />
      }
    />
  );
}

const PlaceholderRow = () => (
  <View style={styles.row}>
    <Skeleton width={44} height={44} radius={radius.full} />
    <View style={styles.texts}>
      <Skeleton width="50%" />
      <Skeleton width="35%" height={12} />
    </View>
    <Skeleton width={78} height={34} radius={radius.full} />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, padding: spacing.md },
  texts: { flex: 1, gap: 6 },
});
