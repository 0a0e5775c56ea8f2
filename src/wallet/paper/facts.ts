/*
 * Turns a paper into the texts that its card shows: a list of labelled facts and a badge for its
 * state. Facts are gathered as pairs whose value may be missing, and those without one are dropped
 * at the end, so the builders needn't check for it. A medical card has further facts, read from
 * its untyped details.
 */
import { hasText, type Translate } from '@/i18n/i18n';
import { type BadgeTone, formatDate } from '@/kit';
import { expiryStatus, expiryTone } from '../expiry';
import type { WalletDocument } from '../records';

export type Fact = { label: string; value: string };

/** What the wallet knows about a paper, in the order in which it is shown. */
export function factsOf(paper: WalletDocument, t: Translate, language: string): Fact[] {
  const isMedical = paper.type === 'medical_card';
  const facts: [string, string | false | null | undefined][] = [
    [t(isMedical ? 'wallet.examDate' : 'wallet.issuedDate'), paper.issued_at && formatDate(paper.issued_at, language)],
    [t('wallet.expiryDate'), formatDate(paper.expires_at, language)],
    ...(isMedical ? examinerFacts(paper.details ?? {}, t) : []),
    [t('wallet.sourceLabel'), t(paper.source === 'dqf' ? 'wallet.source.dqf' : 'wallet.source.personal')],
  ];
  // Drops null, undefined, false and empty texts alike, so that no label stands without a value.
  return facts.flatMap(([label, value]) => (value ? { label, value } : []));
}

/**
 * Details can hold anything. Whatever is neither text nor number becomes an empty text, and its
 * fact disappears instead of showing "[object Object]".
 */
const textOf = (value: unknown) => (typeof value === 'string' || typeof value === 'number' ? String(value) : '');

function examinerFacts(details: Record<string, unknown>, t: Translate): [string, string][] {
  // The state only ever follows a licence number; by itself it isn't shown.
  const license = textOf(details.examiner_license);
  const state = textOf(details.examiner_state);
  return [
    [t('wallet.field.examinerName'), textOf(details.examiner)],
    [t('wallet.field.registryNumber'), textOf(details.registry)],
    [t('wallet.field.examinerLicense'), license && state ? `${license} · ${state}` : license],
    [t('wallet.field.restrictions'), restrictions(details.restrictions, t)],
  ];
}

/** The codes come as a list, or as one text. */
function restrictions(given: unknown, t: Translate): string {
  // Missing restrictions become one empty code, which the filter below removes, so the fact is
  // left out.
  const codes: unknown[] = Array.isArray(given) ? given : textOf(given).split(',');
  return codes
    .map((code) => textOf(code).trim())
    .filter(Boolean)
    .map((code) => {
      // A code without a text of its own is shown in plain words: "some_code" becomes "some code".
      const key = `wallet.restriction.${code}`;
      return hasText(key) ? t(key) : code.replaceAll('_', ' ');
    })
    .join(', ');
}

export function badgeOf(
  { expires_at, source }: WalletDocument,
  t: Translate,
  today: string,
): { tone: BadgeTone; text: string } | null {
  // The expiry goes first: a paper from "dqf" gets the badge of its source only if it has no
  // expiry status.
  const status = expiryStatus(expires_at, today);
  const texts = { expired: 'wallet.expired', soon: 'documents.status.expiring', ok: 'wallet.valid' } as const;
  if (status !== 'none') return { tone: expiryTone(status), text: t(texts[status]) };
  return source === 'dqf' ? { tone: 'info', text: t('wallet.dqf') } : null;
}
