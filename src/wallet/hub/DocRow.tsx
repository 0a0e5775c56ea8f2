/*
 * Turns one row of the hub into a `PaperRow`, in one of two shapes. With a document, the expiry
 * date and today's date give a status, and from that follow the caption, the badge, the look and
 * the spoken label; a press opens the paper. Without one, the row warns that the paper is missing,
 * and a press opens the form for a new paper of that type.
 */
import { useToday } from '@/core/screen/useNow';
import { useRouter } from '@/core/screen/useRouter';
import { type Translate, useTexts } from '@/i18n/i18n';
import { type BadgeTone, ChevronRight, colors, formatDate, spacing } from '@/kit';
import { documentTypeLabel } from '../documentTypes';
import { type ExpiryStatus, expiryStatus, expiryTone } from '../expiry';
import { PaperRow } from '../PaperRow';
import type { WalletDocument } from '../records';
import { ShowButton } from '../ShowButton';
import type { HubRow } from './rows';

/**
 * There is no text for the status "none": `Present` has to rule it out before it looks here.
 */
const STATUS_TEXTS = {
  expired: 'documents.status.expired',
  soon: 'documents.status.expiring',
  ok: 'documents.status.valid',
} as const;

type DocRowProps = { row: HubRow; divider: boolean };

export const DocRow = ({ row: { type, document }, divider }: DocRowProps) =>
  document ? <Present document={document} divider={divider} /> : <Missing type={type} divider={divider} />;

function Present({ document, divider }: { document: WalletDocument; divider: boolean }) {
  const { t, language } = useTexts();
  const router = useRouter();
  const { type, source } = document;
  const ulid = document.ulid ?? '';
  const status = expiryStatus(document.expires_at, useToday());
  const caption = captionOf(document, status, t, language);
  // A paper without a status has no badge, and its label falls back on the caption: "CDL, Expired"
  // for a date gone by, but "Other, Hazmat course.pdf" for a paper without a date.
  const badge = status === 'none' ? null : { tone: expiryTone(status), text: t(STATUS_TEXTS[status]) };
  return (
    <PaperRow
      type={type}
      caption={caption}
      look={status === 'expired' ? 'danger' : 'plain'}
      origin={source === 'dqf' ? t('wallet.dqf') : null}
      badge={badge}
      onPress={() => router.push({ pathname: '/wallet/[ulid]', params: { ulid, source: source ?? 'personal' } })}
      label={`${documentTypeLabel(type, t)}, ${badge?.text ?? caption}`}
      end={<ShowButton ulid={ulid} type={type} testID={`docs-show-${ulid}`} />}
      divider={divider}
      testID={`docs-row-${ulid}`}
    />
  );
}

/**
 * Without a date the file's name tells papers of one type apart; an empty name counts as none,
 * hence `||`. With a date, "soon" and "ok" share one wording, and just "expired" has its own.
 */
function captionOf(
  { expires_at, original_name }: WalletDocument,
  status: ExpiryStatus,
  t: Translate,
  language: string,
) {
  if (!expires_at) return original_name || t('documents.noExpiry');
  const date = formatDate(expires_at, language);
  return t(status === 'expired' ? 'documents.expiredOn' : 'documents.expiresOn', { date });
}

/**
 * There is no document and so no ulid: the type identifies the row and goes along as a parameter,
 * as in `/wallet/new?type=insurance`, so that the form needn't ask for it.
 */
function Missing({ type, divider }: { type: HubRow['type']; divider: boolean }) {
  const { t } = useTexts();
  const router = useRouter();
  const label = documentTypeLabel(type, t);
  const badge: { tone: BadgeTone; text: string } = { tone: 'warning', text: t('documents.status.missing') };
  return (
    <PaperRow
      type={type}
      caption={t('wallet.addPlaceholder', { type: label })}
      look="warning"
      badge={badge}
      onPress={() => router.push({ pathname: '/wallet/new', params: { type } })}
      label={`${label}, ${badge.text}`}
      end={<ChevronRight size={16} color={colors.faint2} strokeWidth={2} style={{ marginLeft: spacing.sm }} />}
      divider={divider}
      testID={`docs-missing-${type}`}
    />
  );
}
