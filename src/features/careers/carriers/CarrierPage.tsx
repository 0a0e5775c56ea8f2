import { View } from 'react-native';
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
          <DocumentRow key={document.ulid} carrier={ulid} document={document} />
        ))}
      </CardSection>
      {policies.length + receipts.length > 0 ? (
        <CardSection title={t('carriers.policies')}>
          {policies.map((policy) => (
            <PolicyRow key={policy.ulid} carrier={ulid} policy={policy} />
          ))}
          {receipts.map((receipt) => (
            <ReceiptRow key={receipt.ulid} carrier={ulid} receipt={receipt} />
          ))}
        </CardSection>
      ) : null}
      {signed.length > 0 ? (
        <CardSection title={t('carriers.myDocuments')}>
          {signed.map((document) => (
            <SignedRow key={document.key} carrier={ulid} document={document} />
          ))}
        </CardSection>
      ) : null}
    </>
  );
}

function Summary({ carrier }: { carrier: Carrier }) {
  const { t, language } = useTexts();
  const captions = [
    carrierNumbers(carrier),
    carrierPeriod(carrier, t, language),
    carrier.status === 'former' ? t('carriers.formerHint') : undefined,
  ];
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
