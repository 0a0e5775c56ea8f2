/*
 * Draws the rows for a carrier's papers: documents, policies, receipts and signed copies. Each row
 * turns its record into an icon, a title, a caption and perhaps a badge, and Paper lays them out
 * as one link card. Rows that open a file go through FileRow, which runs the share function and
 * shows its failure; a policy row navigates to a screen instead.
 */
import type { ComponentProps } from 'react';
import { ActivityIndicator, View } from 'react-native';
import { failureText } from '@/core/form/failures';
import { useRouter } from '@/core/screen/useRouter';
import { textOr, useTexts } from '@/i18n/i18n';
import {
  AppText,
  Badge,
  Building2,
  colors,
  FileSignature,
  FileText,
  Fuel,
  formatDate,
  IconTile,
  Landmark,
  LinkCard,
  type LucideIcon,
  ScrollText,
  ShieldCheck,
  useBusy,
} from '@/kit';
import { showDialog } from '@/platform/ui/dialogs';
import { shareCarrierDnaReceipt, shareCarrierDocument, shareCarrierSignedDocument } from './files';
import type {
  CarrierDnaReceipt,
  CarrierDocument,
  CarrierDocumentType,
  CarrierPolicy,
  CarrierSignedDocument,
} from './records';
import { policyCaption } from './texts';

/**
 * Keyed by plain string because a document's type may be one the app doesn't know; such a type
 * finds no icon and the row falls back to FileText. The satisfies clause still has the compiler
 * reject a misspelt key here.
 */
const ICONS = new Map<string, LucideIcon>([
  ['usdot_registration', Landmark],
  ['mc_authority', Building2],
  ['coi_insurance', ShieldCheck],
  ['auto_liability', ShieldCheck],
  ['cargo_insurance', ShieldCheck],
  ['ifta_license', Fuel],
] satisfies [CarrierDocumentType, LucideIcon][]);

/**
 * Paper sets the chevron itself and takes the bare icon component, which it wraps in a tile, so
 * callers can pass neither a chevron nor a finished icon element.
 */
type PaperProps = Omit<ComponentProps<typeof LinkCard>, 'icon' | 'chevron'> & { icon: LucideIcon };

/** What needs attention stands in place of the chevron. A long badge wraps, so that a small phone has room for the title. */
const Paper = ({ icon, right, ...card }: PaperProps) => (
  <LinkCard
    {...card}
    variant="bodyStrong"
    elevation="list"
    icon={<IconTile icon={icon} />}
    right={right && <View style={{ maxWidth: 112 }}>{right}</View>}
    chevron={!right && !card.disabled}
  />
);

/**
 * The share function replaces onPress, so a file row can't be given a press handler that skips the
 * busy state and the failure dialog.
 */
type FileRowProps = Omit<PaperProps, 'onPress'> & { share: () => Promise<void> };

/** Spins while its own file opens; the other rows stay usable. */
function FileRow({ share, right, ...row }: FileRowProps) {
  const { t } = useTexts();
  // The catch turns a failed download or share into a dialog, so the promise given to useBusy
  // resolves in that case too.
  const [isBusy, open] = useBusy(() =>
    share().catch((failure) => showDialog({ title: t('carriers.openFailed'), message: failureText(failure, t) })),
  );
  const spinner = <ActivityIndicator size="small" color={colors.accentPurple} />;
  // While busy, the spinner takes the place of a badge; with neither, right is undefined and Paper
  // shows its chevron again.
  return <Paper {...row} right={isBusy ? spinner : right} onPress={open} />;
}

export function DocumentRow({ carrier, document }: { carrier: string; document: CarrierDocument }) {
  const { t, language } = useTexts();
  // A document with an expiry date shows that date, and one without shows its original file name.
  // Being expired is told twice, by the red caption and by the badge; "expiring_soon" changes only
  // the badge, and "active" leaves room for the chevron.
  const { ulid, type, status, expires_at, original_name } = document;
  return (
    <FileRow
      icon={ICONS.get(type) ?? FileText}
      title={textOr(`carriers.docType.${type}`, type.replaceAll('_', ' '), t)}
      caption={
        <AppText variant="caption" color={status === 'expired' ? colors.danger : colors.muted}>
          {expires_at ? t('carriers.expiresOn', { date: formatDate(expires_at, language) }) : original_name}
        </AppText>
      }
      right={
        status === 'expired' ? (
          <Badge tone="danger">{t('wallet.expired')}</Badge>
        ) : status === 'expiring_soon' ? (
          <Badge tone="warning">{t('carriers.expiringSoon')}</Badge>
        ) : undefined
      }
      share={() => shareCarrierDocument(carrier, document)}
      testID={`carrier-doc-${ulid}`}
    />
  );
}

export function PolicyRow({ carrier, policy }: { carrier: string; policy: CarrierPolicy }) {
  const { t, language } = useTexts();
  const router = useRouter();
  // With version 2 acknowledged and version 3 current, the screen gets version 2 and current 3.
  // With nothing acknowledged, the spread adds no version and only current 3 is passed.
  const { ulid, title, version, current_version: current, acknowledged_at, needs_acknowledgment } = policy;
  // Without a version the newest text opens, the only one that can be acknowledged.
  const params = { carrier, policy: ulid, ...(acknowledged_at && { version }), current };
  return (
    <Paper
      icon={ScrollText}
      title={title}
      caption={policyCaption(policy, t, language)}
      right={needs_acknowledgment ? <Badge tone="warning">{t('carriers.needsAck')}</Badge> : undefined}
      onPress={() => router.push({ pathname: '/carriers/policy', params })}
      testID={`carrier-policy-${ulid}`}
    />
  );
}

export function ReceiptRow({ carrier, receipt }: { carrier: string; receipt: CarrierDnaReceipt }) {
  const { t, language } = useTexts();
  // A receipt without a file is still listed, but disabled: it can't be pressed and Paper leaves
  // out the chevron.
  const { ulid, version, received_at, has_file } = receipt;
  return (
    <FileRow
      icon={ShieldCheck}
      title={t('carriers.dnaReceipt')}
      caption={t('carriers.dnaReceived', { version, date: formatDate(received_at, language) })}
      disabled={!has_file}
      share={() => shareCarrierDnaReceipt(carrier, ulid)}
      testID={`carrier-dna-${ulid}`}
    />
  );
}

export function SignedRow({ carrier, document }: { carrier: string; document: CarrierSignedDocument }) {
  // Signed copies have no ulid; their key serves as the address part, the file name and the test
  // id.
  const { t } = useTexts();
  return (
    <FileRow
      icon={FileSignature}
      title={document.title}
      caption={t('carriers.signedCopy')}
      share={() => shareCarrierSignedDocument(carrier, document.key)}
      testID={`carrier-signed-${document.key}`}
    />
  );
}
