/*
 * Shows up to three rows about money that is still moving: statements awaiting payout, work not
 * yet settled, and the last statement. It asks for the earnings without a year, so choosing
 * another year above doesn't change it. The rows are gathered first and drawn afterwards, each
 * leading to the screen with its details.
 */
import type { Address } from '@/core/screen/address';
import { useRouter } from '@/core/screen/useRouter';
import { Banknote, Clock, colors, Hourglass, IconTile, ListRow, type LucideIcon, MoneyText, Stagger } from '@/kit';
import { RowsCard } from '../shared/RowsCard';
import { useMoneyTexts } from '../shared/useMoneyTexts';
import { useDriverEarnings } from './queries';

/**
 * A row without amountColor leaves the colour to MoneyText.
 */
type Row = { label: string; icon: LucideIcon; color: string; cents: number; amountColor?: string; href: Address };

/** What is under way now, whichever year is being looked at. */
export function MoneyPulseCard({ staggerIndex }: { staggerIndex?: number }) {
  const { t, day } = useMoneyTexts();
  const router = useRouter();
  const { data } = useDriverEarnings();
  // Loading and failure both show nothing here; the card simply appears once there is data.
  if (!data) return null;

  const { awaiting_payout: awaiting, unsettled, last_statement: last } = data;
  // The order of the pushes is the order on the screen.
  const rows: Row[] = [];
  if (awaiting.count > 0) {
    rows.push({
      label: t('money.pulse.awaiting', { count: awaiting.count }),
      icon: Hourglass,
      color: colors.warning,
      cents: awaiting.net_cents,
      href: '/(tabs)/activity',
    });
  }
  // This amount is gross while the other rows show net, and its muted colour sets it apart.
  if (unsettled.count > 0) {
    rows.push({
      label: t('money.pulse.unsettled', { count: unsettled.count }),
      icon: Clock,
      color: colors.accentPurple,
      cents: unsettled.gross_cents,
      amountColor: colors.muted,
      href: '/(tabs)/loads',
    });
  }
  // The payment date is named only if there is one; until then the row names the week.
  if (last) {
    rows.push({
      label: last.paid_at
        ? t('money.pulse.lastPaid', { date: day(last.paid_at) })
        : t('money.pulse.last', { week: last.week_label }),
      icon: Banknote,
      color: colors.success,
      cents: last.net_cents,
      amountColor: colors.success,
      href: { pathname: '/statements/[ulid]', params: { ulid: last.ulid } },
    });
  }
  if (rows.length === 0) return null;

  // The divider goes between rows only: with three rows, after indexes 0 and 1.
  const card = (
    <RowsCard>
      {rows.map(({ label, icon: Icon, color, cents, amountColor, href }, index) => (
        <ListRow
          key={label}
          label={label}
          left={<IconTile icon={Icon} color={color} />}
          right={<MoneyText cents={cents} color={amountColor} />}
          onPress={() => router.push(href)}
          divider={index < rows.length - 1}
        />
      ))}
    </RowsCard>
  );
  // Compared with undefined because 0 is a valid index and must still animate.
  return staggerIndex === undefined ? card : <Stagger index={staggerIndex}>{card}</Stagger>;
}
