/*
 * Draws the hub as one virtualised list, so that hundreds of papers don't all have to be rendered.
 * The rows of the list are the papers that aren't required; the card of required ones is its
 * header, and the row for adding a paper, the work history and the emergency contacts are its
 * footer. The wallet is read here once and split by `hubRows`.
 */
import { StyleSheet, View } from 'react-native';
import { List } from '@/core/screen/List';
import { Unread } from '@/core/screen/Unread';
import { usePullRefresh } from '@/core/screen/usePullRefresh';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import { AppText, CardSlice, colors, IconTile, ListRow, Plus, radius, Skeleton, spacing } from '@/kit';
import { useWalletItems } from '../queries';
import { DocRow } from './DocRow';
import { EmergencyEntry } from './EmergencyEntry';
import { RequiredCard } from './RequiredCard';
import { type HubRow, hubRows } from './rows';
import { WorkHistory } from './WorkHistory';

/**
 * The index keeps two papers of one type apart when they have no ulid.
 */
const keyOf = ({ type, document }: HubRow, index: number) => document?.ulid ?? `${type} ${index}`;

/** All papers of a driver, with what belongs to them. Those that needn't be there can be hundreds. */
export function PaperList() {
  const { t } = useTexts();
  const router = useRouter();
  const read = useWalletItems();
  // An unread wallet counts as empty here, which would make the required papers look missing; the
  // header therefore checks `read.data` before it shows them.
  const { required, other } = hubRows(read.data ?? []);
  const header = read.data ? (
    <View style={styles.head}>
      <RequiredCard rows={required} />
      <AppText variant="micro" color={colors.muted} role="heading" aria-level={2} testID="docs-other">
        {t('documents.section.other')}
      </AppText>
    </View>
  ) : (
    <View style={[styles.parts, styles.unread]}>
      <Unread read={read}>
        <Skeleton width="45%" testID="docs-loading" />
        <Skeleton height={260} radius={radius.card} />
      </Unread>
    </View>
  );
  // Closes the card that the papers above have begun, and is the whole card when there are none.
  // As it comes last, each paper can have a divider.
  const addRow = (
    <CardSlice isFirst={other.length === 0} isLast>
      <ListRow
        label={t('documents.addOther')}
        left={<IconTile icon={Plus} color={colors.accentPurple} background={colors.indigoTint} />}
        onPress={() => router.push('/wallet/new')}
        testID="docs-add-other"
      />
    </CardSlice>
  );
  return (
    <List
      {...usePullRefresh()}
      isGapless
      topInset={0}
      data={other}
      keyExtractor={keyOf}
      ListHeaderComponent={header}
      renderItem={({ item, index }) => (
        <CardSlice key={keyOf(item, index)} isFirst={index === 0}>
          <DocRow row={item} divider />
        </CardSlice>
      )}
      ListFooterComponent={
        <View style={styles.parts}>
          {read.data ? addRow : null}
          <WorkHistory />
          <EmergencyEntry />
        </View>
      }
      testID="docs-list"
    />
  );
}

const styles = StyleSheet.create({
  head: { gap: spacing.lg, marginBottom: spacing.sm },
  parts: { gap: spacing.lg },
  unread: { marginBottom: spacing.lg },
});
