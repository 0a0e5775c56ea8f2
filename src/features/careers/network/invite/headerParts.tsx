import { StyleSheet, TextInput, View } from 'react-native';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import { CountPill, colors, font, IconButton, radius, Search, spacing, Users, X } from '@/kit';
import { useConnectionRequests } from '../queries';

export function ContactSearch({ value, onChange }: { value: string; onChange: (search: string) => void }) {
  const { t } = useTexts();
  return (
    <View style={styles.bar}>
      <Search size={18} color={colors.faint} />
      <TextInput
        value={value}
        onChangeText={onChange}
        placeholder={t('invite.search')}
        placeholderTextColor={colors.faint}
        aria-label={t('invite.search')}
        autoCapitalize="none"
        autoCorrect={false}
        returnKeyType="search"
        style={styles.input}
        testID="invite-search"
      />
      {value ? (
        <IconButton icon={X} size={18} color={colors.faint} label={t('common.cancel')} onPress={() => onChange('')} />
      ) : null}
    </View>
  );
}

/** The way to the connections, with the number of requests that wait there. */
export function ConnectionsButton() {
  const { t } = useTexts();
  const router = useRouter();
  const { data: requests = [] } = useConnectionRequests();
  return (
    <View style={styles.shortcut}>
      <IconButton
        icon={Users}
        size={22}
        color={colors.onDark}
        label={t('connections.title')}
        onPress={() => router.push('/connections')}
        testID="open-connections"
      />
      <CountPill count={requests.length} color={colors.danger} style={styles.count} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: spacing.sm,
    marginHorizontal: spacing.screen,
    paddingLeft: spacing.screen,
    borderRadius: radius.full,
    backgroundColor: colors.surface,
  },
  input: {
    ...font.regular,
    flex: 1,
    minWidth: 0,
    minHeight: 48,
    paddingHorizontal: spacing.sm,
    fontSize: 14,
    color: colors.ink,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  shortcut: { marginVertical: -2, marginRight: -spacing.md },
  count: { position: 'absolute', top: 4, right: 4, pointerEvents: 'none' },
});
