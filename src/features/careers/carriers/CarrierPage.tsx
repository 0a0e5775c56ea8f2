/*
 * Shows one carrier that the caller has already loaded: a summary, the driver's review, and then
 * the papers by kind. The carrier record supplies every list, while the review card gets only the
 * `ulid` and the name and reads the review itself. Each row is given the carrier's `ulid` beside
 * its own paper.
 */
import { View } from 'react-native';
import { FallsAlone } from '@/core/screen/FallsAlone';
import { useTexts } from '@/i18n/i18n';
import { AppText, Card, layout } from '@/kit';
import { CardSection } from '../CardSection';
import { CarrierReviewCard } from './CarrierReviewCard';
import { DocumentRow, PolicyRow, ReceiptRow, SignedRow } from './paperRows';
import type { Carrier } from './records';
import { StatusBadge } from './StatusBadge';
import { carrierNumbers, carrierPeriod } from './texts';

export function CarrierPage({ carrier }: { carrier: Carrier }) {
  const { t } = useTexts();
  const { ulid } = carrier;
  // A list that is missing from the record counts as empty. Only the company documents keep their
  // section when empty, with a line that says so. Policies and receipts share one section, which
  // shows when either has an entry: 0 policies and 1 receipt are enough.
  const documents = carrier.company_documents ?? [];
  const policies = carrier.policies ?? [];
  const receipts = carrier.dna_receipts ?? [];
  const signed = carrier.my_documents ?? [];
  return (
    <>
      <Summary carrier={carrier} />
      <CarrierReviewCard carrier={ulid} name={carrier.name} />
      <CardSection title={t('carriers.companyDocuments')}>
        {documents.length === 0 ? <AppText variant="caption">{t('carriers.noDocuments')}</AppText> : null}
        {documents.map((document) => (
          <FallsAlone key={document.ulid}>
            <DocumentRow carrier={ulid} document={document} />
          </FallsAlone>
        ))}
      </CardSection>
      {policies.length + receipts.length > 0 ? (
        <CardSection title={t('carriers.policies')}>
          {policies.map((policy) => (
            <FallsAlone key={policy.ulid}>
              <PolicyRow carrier={ulid} policy={policy} />
            </FallsAlone>
          ))}
          {receipts.map((receipt) => (
            <FallsAlone key={receipt.ulid}>
              <ReceiptRow carrier={ulid} receipt={receipt} />
            </FallsAlone>
          ))}
        </CardSection>
      ) : null}
      {signed.length > 0 ? (
        <CardSection title={t('carriers.myDocuments')}>
          {signed.map((document) => (
            <FallsAlone key={document.key}>
              <SignedRow carrier={ulid} document={document} />
            </FallsAlone>
          ))}
        </CardSection>
      ) : null}
    </>
  );
}

function Summary({ carrier }: { carrier: Carrier }) {
  const { t, language } = useTexts();
  // An entry may be undefined and is filtered out below. A former carrier without dates has no
  // period, for example, but still gets the hint. The text of a caption is also its React key, so
  // two captions must not read the same.
  const captions = [
    carrierNumbers(carrier),
    carrierPeriod(carrier, t, language),
    carrier.status === 'former' ? t('carriers.formerHint') : undefined,
  ];
  // The fallback uses `||`, so an empty legal name gives way to the plain name as well.
  return (
    <Card style={layout.stackXs} testID="carrier-summary">
      <View style={layout.rowSm}>
        <AppText variant="h3" numberOfLines={2} style={layout.fill}>
          {carrier.legal_name || carrier.name}
        </AppText>
        <StatusBadge status={carrier.status} />
      </View>
      {captions.filter(Boolean).map((caption) => (
        <AppText key={caption} variant="caption">
          {caption}
        </AppText>
      ))}
    </Card>
  );
}
