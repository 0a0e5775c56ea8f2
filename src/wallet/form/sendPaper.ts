import { whileSignedIn } from '@/core/api/signIn';
import type { Translate } from '@/i18n/i18n';
import { dollarsToCents } from '@/kit';
import { prepareFileForUpload } from '@/media/prepare';
import { deleteFile } from '@/platform/files/files';
import { deleteDocument, uploadDocument } from '../api';
import { documentTypeLabel } from '../documentTypes';
import type { UnitRef } from '../records';
import type { Page, PaperDraft } from './draft';
import { type PaperRecord, paperRecord } from './paperRecord';
import { type PaperRules, rulesOf } from './rules';
import { sendOnce } from './sendOnce';
import { sendPages } from './sendPages';

/** The yearly premium of a unit's insurance, as the unit's costs take it. */
type PremiumCost = {
  category: 'insurance';
  label: string;
  measure: 'fixed_cents';
  amount: number;
  frequency: 'annual';
  active: true;
  equipable_type: UnitRef['type'];
  equipable: string;
};

export type SaveCost = (cost: PremiumCost & { idempotencyKey: string }) => Promise<unknown>;

/** The picked file, or else the photos; a back left over from a two-sided card doesn't count. */
export function pagesOf({ file, front, back }: PaperDraft, { isTwoSided }: PaperRules): Page[] {
  if (file) return [file];
  return [front, isTwoSided ? back : null].filter((page) => page !== null);
}

/** Sends the pages one after the other and then the premium, each unless it has arrived at an earlier try. */
export async function sendPaper(draft: PaperDraft, unit: UnitRef | null, saveCost: SaveCost, t: Translate) {
  const rules = rulesOf(draft.type, unit !== null);
  const record = paperRecord(draft, rules, unit, t);
  await sendPages(draft.sentPages, pagesOf(draft, rules), JSON.stringify(record), {
    upload: (page, idempotencyKey) => uploadPage(page, { ...record, idempotencyKey }),
    remove: deleteDocument,
  });
  const cost = unit && rules.needsInsuranceValue ? premiumCost(draft, unit, t) : null;
  if (cost) await sendOnce(draft.sent, cost, (idempotencyKey) => saveCost({ ...cost, idempotencyKey }));
}

async function uploadPage(page: Page, record: PaperRecord & { idempotencyKey: string }) {
  const { uri: fileUri, name: fileName, mimeType } = await whileSignedIn(prepareFileForUpload(page));
  try {
    return await uploadDocument({ ...record, fileUri, fileName, mimeType });
  } finally {
    await deleteFile(fileUri);
  }
}

const premiumCost = ({ type, insuranceValue }: PaperDraft, unit: UnitRef, t: Translate): PremiumCost => ({
  category: 'insurance',
  label: documentTypeLabel(type, t),
  measure: 'fixed_cents',
  amount: dollarsToCents(insuranceValue) ?? 0,
  frequency: 'annual',
  active: true,
  equipable_type: unit.type,
  equipable: unit.ulid,
});
