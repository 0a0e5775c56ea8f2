/*
 * Shows one agreement as a card: its kind, type, date and status, then its papers, then a button
 * to the page where the data can be changed. All of it comes from the `agreement` prop, and the
 * card loads nothing itself. The papers and the button are left out when there is nothing to show
 * for them. Each paper handles its own sharing in `DocumentRow`.
 */
import { StyleSheet, View } from 'react-native';
import { followLink } from '@/core/links/followLink';
import { hasText, useTexts } from '@/i18n/i18n';
import { AppText, Badge, type BadgeTone, Button, Card, formatDate, layout, spacing } from '@/kit';
import { isWebPage } from '@/platform/sharing/addresses';
import { DocumentRow } from './DocumentRow';
import { Cell, Grid } from './FieldGrid';
import type { AgreementStatus, PersonalAgreement } from './records';

/**
 * The type makes a new status fail to compile until it has a tone here. The server may still send
 * one that this app doesn't know, hence the neutral fallback where the tone is read.
 */
const STATUS_TONE: Record<AgreementStatus, BadgeTone> = {
  signed: 'success',
  awaiting_signature: 'info',
  draft: 'warning',
};

/** Where the agreement stands, and its papers. */
export function AgreementCard({ agreement }: { agreement: PersonalAgreement }) {
  const { t, language } = useTexts();
  const { has_lease, applicant_label, effective_date, status, signed_at, documents, edit_url } = agreement;
  // The key is built from the server's word: 'signed' looks up 'personalData.statusLabel.signed'.
  // If there is no such text, the badge shows the word itself rather than a bare key.
  const statusKey = `personalData.statusLabel.${status}`;
  // Dividers go between papers only: of three, those at index 0 and 1 get one and the last
  // doesn't. The edit button needs an address that `isWebPage` accepts, so a null or other kind of
  // address gives no button.
  return (
    <Card style={layout.stack} testID="personal-agreement">
      <AppText variant="h3" role="heading">
        {t(has_lease ? 'personalData.lease' : 'personalData.onboarding')}
      </AppText>
      <Grid>
        <Cell label={t('personalData.type')}>{applicant_label}</Cell>
        <Cell label={t('personalData.effectiveDate')} isShort>
          {formatDate(effective_date, language)}
        </Cell>
        <Cell label={t('personalData.status')} isShort>
          <View style={styles.status}>
            <Badge tone={STATUS_TONE[status] ?? 'neutral'}>{hasText(statusKey) ? t(statusKey) : status}</Badge>
            {signed_at ? <AppText variant="caption">{formatDate(signed_at, language)}</AppText> : null}
          </View>
        </Cell>
      </Grid>
      {documents.length > 0 ? (
        <View style={layout.ruleAbove}>
          {documents.map((document, index) => (
            <DocumentRow key={document.key} document={document} divider={index < documents.length - 1} />
          ))}
        </View>
      ) : null}
      {edit_url && isWebPage(edit_url) ? (
        <Button
          variant="secondary"
          label={t('personalData.edit')}
          onPress={() => followLink(edit_url)}
          testID="personal-edit"
        />
      ) : null}
    </Card>
  );
}

const styles = StyleSheet.create({
  status: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.sm, marginTop: 2 },
});
