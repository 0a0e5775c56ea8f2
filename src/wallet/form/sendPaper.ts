import { recordWriter } from '@/core/form/recordWriter';
import type { Translate } from '@/i18n/i18n';
import { dollarsToCents } from '@/kit';
import type { PreparedFile } from '@/media/prepare';
import { deleteDocument, uploadDocument } from '../api';
import { documentTypeLabel } from '../documentTypes';
import type { UnitRef } from '../records';
import type { Page, PaperDraft } from './draft';
import { type PaperRecord, paperRecord } from './paperRecord';
import { type PaperRules, rulesOf } from './rules';

/** The yearly premium of a unit's insurance, as the unit's costs take it. */
type PremiumCost = {
  category: 'insurance';
  label: string;
  measure: 'fixed_cents';
  amount: number;
  frequency: 'annual';
  active: true;
  /** It is for a year, whatever days the last one paid for. */
  starts_on: null;
  ends_on: null;
  equipable_type: UnitRef['type'];
  equipable: string;
};

/** Null for a paper without a premium. */
export type SavePremium = (cost: PremiumCost | null) => Promise<unknown>;

export type PremiumWriter = {
  /** Asks which stored premium this one replaces. False when the user goes back, or has discarded the paper. */
  ask: (cost: PremiumCost, discarded: AbortSignal) => Promise<boolean>;
  save: SavePremium;
};

/** The picked file, or else the photos; a back left over from a two-sided card doesn't count. */
export function pagesOf({ file, front, back }: PaperDraft, { isTwoSided }: PaperRules): Page[] {
  if (file) return [file];
  return [front, isTwoSided ? back : null].filter((page) => page !== null);
}

const pageWriter = () =>
  recordWriter<{ file: PreparedFile; record: PaperRecord }>(null, {
    create: ({ file: { uri: fileUri, name: fileName, mimeType }, record }, idempotencyKey) =>
      uploadDocument({ ...record, fileUri, fileName, mimeType, idempotencyKey }),
    remove: deleteDocument,
  });

/** One for each page that a paper can have. */
export const pageWriters = () => [pageWriter(), pageWriter()];

type Paper = { draft: PaperDraft; files: PreparedFile[]; unit: UnitRef | null; t: Translate };

/** Sends the pages one after the other and then the premium; another try sends what has not arrived, or has changed. */
export async function sendPaper(
  { draft, files, unit, t }: Paper,
  writers: ReturnType<typeof pageWriters>,
  savePremium: SavePremium,
  isGivenUp = () => false,
) {
  const rules = rulesOf(draft.type, unit !== null);
  const record = paperRecord(draft, rules, unit, t);
  for (const [place, write] of writers.entries()) {
    if (isGivenUp()) return;
    const file = files[place];
    await write(file ? { file, record } : null);
  }
  if (isGivenUp()) return;
  await savePremium(premiumOf(draft, unit, t));
}

/** Deletes what has arrived of a paper that its driver has discarded. */
export async function removePages(writers: ReturnType<typeof pageWriters>) {
  const removals = writers.map(({ discard }) => discard());
  // A failure is told only once both pages are through, since the wallet is read again then.
  await Promise.allSettled(removals);
  await Promise.all(removals);
}

/** Only the insurance of a truck or trailer has one. */
export function premiumOf(
  { type, insuranceValue }: PaperDraft,
  unit: UnitRef | null,
  t: Translate,
): PremiumCost | null {
  if (!unit || !rulesOf(type, true).needsInsuranceValue) return null;
  return {
    category: 'insurance',
    label: documentTypeLabel(type, t),
    measure: 'fixed_cents',
    amount: dollarsToCents(insuranceValue) ?? 0,
    frequency: 'annual',
    active: true,
    starts_on: null,
    ends_on: null,
    equipable_type: unit.type,
    equipable: unit.ulid,
  };
}
