/*
 * Shows connection requests above the user's connections, from two separate reads. Both reads are
 * first sorted into missing or not, and that decides between placeholders, the empty message and
 * the sections. A failure of one read does not hide what the other brought.
 */
import { hasRefused } from '@/core/api/errors';
import { coreSupports } from '@/core/api/support';
import { FailedCard } from '@/core/screen/FailedCard';
import { FallsAlone } from '@/core/screen/FallsAlone';
import { useTexts } from '@/i18n/i18n';
import { colors, EmptyState, Users, useBins } from '@/kit';
import { CardSection } from '../../CardSection';
import { Placeholders } from '../../Placeholders';
import { useConnectionRequests, useConnections } from '../queries';
import type { Connection } from '../records';
import { ConnectionRow, RequestRow } from './rows';

export function ConnectionList({ onRecommend }: { onRecommend: (connection: Connection) => void }) {
  const { t } = useTexts();
  const requestsRead = useConnectionRequests();
  const connectionsRead = useConnections();
  const requests = requestsRead.data ?? [];
  const tapBin = useBins(requests.length);
  const connections = connectionsRead.data ?? [];
  const isServed = coreSupports('connections');
  // Without connections on the server the app never asks for requests, and a refused list is an empty one.
  const awaited = isServed ? [requestsRead, connectionsRead] : [connectionsRead];
  // Data already held counts even if a later read failed. With connections off, a refusal such as
  // 404 is not missing and ends in the empty message, while a 429 is missing and gets the retry
  // card. With connections on, a refusal is a failure like any other.
  const missing = awaited.filter(({ data, error }) => !data && (isServed || !hasRefused(error)));
  const failure = missing.find(({ error }) => error)?.error;

  // One failure ends the wait, even if the other read is still without data.
  if (missing.length > 0 && !failure) return <Placeholders count={3} height={64} />;
  // The empty message needs both lists to be known, so a failure rules it out.
  if (!failure && requests.length + connections.length === 0) {
    const icon = <Users size={24} color={colors.muted} />;
    return <EmptyState icon={icon} title={t('connections.empty')} message={t('connections.emptyHint')} />;
  }
  // Retrying reads again only what is missing; a list already shown is left alone.
  return (
    <>
      {requests.length > 0 ? (
        <CardSection title={t('connections.requests')}>
          {requests.map((request) => (
            <FallsAlone key={request.ulid}>
              <RequestRow request={request} tapBin={tapBin} />
            </FallsAlone>
          ))}
        </CardSection>
      ) : null}
      {connections.length > 0 ? (
        <CardSection title={t('connections.yours')}>
          {connections.map((connection) => (
            <FallsAlone key={connection.ulid}>
              <ConnectionRow connection={connection} onRecommend={() => onRecommend(connection)} />
            </FallsAlone>
          ))}
        </CardSection>
      ) : null}
      {failure ? (
        <FailedCard error={failure} onRetry={() => Promise.all(missing.map((read) => read.refetch()))} />
      ) : null}
    </>
  );
}
