/*
 * Lists the driver's carriers in two titled groups, active first and former below. The list comes
 * from one query: placeholders stand in until it has data, and an empty answer gets a message of
 * its own. Otherwise each group filters the same array and hands its rows to a card that opens the
 * carrier's page by `ulid`.
 */
import { FallsAlone } from '@/core/screen/FallsAlone';
import { Unread } from '@/core/screen/Unread';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import { Building2, colors, EmptyState, IconTile, joined, LinkCard, spacing } from '@/kit';
import { CardSection } from '../CardSection';
import { Placeholders } from '../Placeholders';
import { useCarriers } from './queries';
import type { Carrier } from './records';
import { StatusBadge } from './StatusBadge';
import { carrierNumbers, carrierPeriod } from './texts';

/**
 * The order here is the order on screen. A carrier with another status, such as "invited", matches
 * neither pair and gets no row.
 */
const GROUPS = [
  ['active', 'carriers.groupActive'],
  ['former', 'carriers.groupFormer'],
] as const;

export function CarrierList() {
  const { t } = useTexts();
  const read = useCarriers();
  const { data: carriers } = read;
  if (!carriers) {
    return (
      <Unread read={read}>
        <Placeholders count={2} height={72} />
      </Unread>
    );
  }
  if (carriers.length === 0) {
    const icon = <Building2 size={24} color={colors.muted} />;
    return <EmptyState icon={icon} title={t('carriers.empty')} message={t('carriers.emptyHint')} />;
  }
  return GROUPS.map(([status, title]) => {
    // The filter keeps the order of the answer within a group. A group without rows gives null, so
    // its title goes too.
    const rows = carriers.filter((carrier) => carrier.status === status);
    return rows.length > 0 ? (
      <CardSection key={status} title={t(title)}>
        {rows.map((carrier) => (
          <FallsAlone key={carrier.ulid}>
            <CarrierRow carrier={carrier} />
          </FallsAlone>
        ))}
      </CardSection>
    ) : null;
  });
}

function CarrierRow({ carrier }: { carrier: Carrier }) {
  const { t, language } = useTexts();
  const router = useRouter();
  const { ulid, name, status } = carrier;
  // An active carrier has the darker icon; any other status is muted.
  return (
    <LinkCard
      icon={<IconTile icon={Building2} color={status === 'active' ? colors.ink : colors.muted} />}
      title={name}
      variant="bodyStrong"
      caption={joined([carrierNumbers(carrier), carrierPeriod(carrier, t, language)], '\n')}
      right={<StatusBadge status={status} />}
      elevation="list"
      // On a small phone the numbers just fit.
      style={{ padding: spacing.md }}
      onPress={() => router.push({ pathname: '/carriers/[ulid]', params: { ulid } })}
      testID={`carrier-${ulid}`}
    />
  );
}
