/*
 * Turns a check's report into labelled rows for the screen. Rows on the file's structure come
 * first; those on the printed content follow only when the content was read. Missing values mostly
 * become a dash or a wording of their own, so that a gap can be seen.
 */
import type { Translate } from '@/i18n/i18n';
import { dotted, formatDate, formatDateTimeWithTz } from '@/kit';
import type { RateConCheckReport, RateConDigitalSignature, RateConPageSignature } from './records';

/**
 * The screen uses `label` as the React key, so no two rows of a report may share one.
 */
export type ReportFact = { label: string; value: string; note?: string };

/** What is known of the file, and of what is printed on it. */
export function factsOf({ facts, document }: RateConCheckReport, t: Translate, language: string): ReportFact[] {
  const time = (text: string | null | undefined) => formatDateTimeWithTz(text, language);
  const rows: ReportFact[] = [];
  // An empty or missing note leaves the property out altogether.
  const add = (name: FactName, value: string, note?: string) =>
    rows.push({ label: t(`ratecon.fact.${name}`), value, ...(note && { note }) });

  // Photos and scans get no such rows. The Set names a program once when creator and producer are
  // the same, and a missing count of saves is told as 1.
  if (facts.kind === 'pdf') {
    add('created', time(facts.created_at), dotted(...new Set([facts.creator, facts.producer])));
    add('modified', time(facts.modified_at), t('ratecon.fact.saves', { count: facts.saves ?? 1 }));
  }
  const lines = (texts: string[]) => texts.join('\n');
  if (facts.signatures?.length) {
    // Without a signer or name, "unknown signer" stands in: `{ valid: false }` still gives a line,
    // with the state "broken".
    const line = ({ signer, name, signed_at, valid }: RateConDigitalSignature) =>
      dotted(signer || name || t('ratecon.sig.unknownSigner'), time(signed_at), t(`ratecon.sig.${stateOf(valid)}`));
    add('digitalSignatures', lines(facts.signatures.map(line)));
  }
  if (!document) return rows;
  const day = (text: string | null | undefined) => formatDate(text, language);
  if (document.signatures?.length) {
    const line = ({ party, name, date }: RateConPageSignature) =>
      `${t(`ratecon.party.${partyOf(party)}`)}: ${name || '—'} · ${date ? day(date) : t('ratecon.noDate')}`;
    add('pageSignatures', lines(document.signatures.map(line)));
  }
  add('issued', day(document.issued_date));
  add('brokerMc', document.broker_mc || '—');
  add('brokerEmail', document.broker_email || '—');
  add('paymentTerms', document.payment_terms || '—');
  return rows;
}

type FactName =
  | 'created'
  | 'modified'
  | 'digitalSignatures'
  | 'pageSignatures'
  | 'issued'
  | 'brokerMc'
  | 'brokerEmail'
  | 'paymentTerms';

function stateOf(valid: boolean | null | undefined) {
  // Null and undefined mean not verified, which must not read as broken.
  if (typeof valid !== 'boolean') return 'unknown';
  return valid ? 'intact' : 'broken';
}

/**
 * Keeps the text key to one that exists: "shipper" becomes "other".
 */
const partyOf = (party: string) => (party === 'broker' || party === 'carrier' ? party : 'other');
