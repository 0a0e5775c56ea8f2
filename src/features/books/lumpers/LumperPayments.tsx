/*
 * Lists lumper payments as rows that open the receipt page, or says that there are none. The
 * caller passes the rows and whether they have been read, since an empty list alone does not tell
 * the two cases apart. Each row is wrapped on its own in `FallsAlone`.
 */
import { StyleSheet, View } from 'react-native';
import { FallsAlone } from '@/core/screen/FallsAlone';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  amountOrDash,
  colors,
  dotted,
  EmptyState,
  formatDate,
  Group,
  layout,
  Receipt,
  spacing,
  Touchable,
  useLineLimit,
} from '@/kit';
import { isPlaceholder } from '@/outbox/waiting';
import type { LumperEntry } from './entries';
import { LumperBadge } from './LumperBadge';

/**
 * With no rows and `isRead` false nothing is rendered, so the empty message does not appear before
 * the answer is in. Rows that are present show whatever `isRead` says.
 */
export function LumperPayments({ rows, isRead }: { rows: LumperEntry[]; isRead: boolean }) {
  const { t } = useTexts();
  return (
    <>
      {rows.length > 0 ? (
        <Group title={t('lumper.payments')}>
          {rows.map((lumper, index) => (
            <FallsAlone key={lumper.ulid}>
              <PaymentRow lumper={lumper} isLast={index === rows.length - 1} />
            </FallsAlone>
          ))}
        </Group>
      ) : null}
      {isRead && rows.length === 0 ? (
        <EmptyState
          icon={<Receipt size={24} color={colors.muted} />}
          title={t('lumper.empty')}
          message={t('lumper.emptyHint')}
        />
      ) : null}
    </>
  );
}

/**
 * The last row goes without the rule below it: of three rows, index 2 has none. A row without a
 * vendor is titled with the general word for a lumper. The caption takes the date, the reference
 * number and the load, each only if it is there.
 */
function PaymentRow({ lumper, isLast }: { lumper: LumperEntry; isLast: boolean }) {
  const { t, language } = useTexts();
  const lines = useLineLimit();
  const router = useRouter();
  // `ulid` is also the address of the receipt page, so a row whose ulid is still a placeholder is
  // disabled: there is no entry to open under it yet.
  const { ulid, reference_number, load } = lumper;
  return (
    <Touchable
      disabled={isPlaceholder(ulid)}
      onPress={() => router.push({ pathname: '/lumpers/[ulid]', params: { ulid } })}
      style={[layout.row, styles.row, !isLast && layout.ruleBelow]}
      testID="lumper-row"
    >
      <View style={layout.texts}>
        <AppText variant="bodyStrong" numberOfLines={1}>
          {lumper.vendor || t('lumper.lumper')}
        </AppText>
        <AppText variant="caption" numberOfLines={lines}>
          {dotted(
            lumper.expense_date && formatDate(lumper.expense_date, language),
            reference_number && `BOL ${reference_number}`,
            load && t('lumper.onLoad', { load }),
          )}
        </AppText>
      </View>
      <View style={layout.end}>
        <AppText variant="cardTitle">{amountOrDash(lumper.amount_cents, language)}</AppText>
        <LumperBadge status={lumper.status} />
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({ row: { paddingVertical: spacing.md } });
