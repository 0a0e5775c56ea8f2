/*
 * Holds two parts for a screen's header: a search field whose text belongs to the caller, and a
 * button that opens the connections with a count of waiting requests on top. The count comes from
 * a query, the search only from props.
 */
import { StyleSheet, View } from 'react-native';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import { CountPill, colors, IconButton, radius, SearchField, spacing, Users } from '@/kit';
import { useConnectionRequests } from '../queries';

export function ContactSearch({ value, onChange }: { value: string; onChange: (search: string) => void }) {
  const { t } = useTexts();
  return (
    <SearchField
      value={value}
      onChangeText={onChange}
      placeholder={t('invite.search')}
      autoCapitalize="none"
      containerStyle={styles.search}
      testID="invite-search"
    />
  );
}

/** The way to the connections, with the number of requests that wait there. */
export function ConnectionsButton() {
  const { t } = useTexts();
  const router = useRouter();
  // Counts as zero until the requests have loaded.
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

/**
 * The count lies over the button's corner, and `pointerEvents: 'none'` lets a press there through
 * to the button.
 */
const styles = StyleSheet.create({
  search: {
    marginTop: spacing.sm,
    marginHorizontal: spacing.screen,
    paddingLeft: spacing.screen,
    borderRadius: radius.full,
  },
  shortcut: { marginVertical: -2, marginRight: -spacing.md },
  count: { position: 'absolute', top: 4, right: 4, pointerEvents: 'none' },
});
