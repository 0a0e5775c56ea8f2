import { currentPapers } from '../paper/pages';
import type { WalletDocument } from '../records';
import { DRIVER_DOCUMENT_TYPES, DRIVER_REQUIRED_TYPES, type DriverDocumentType } from '../typeLists';

/** A paper, or the place of one that a driver must have. */
export type HubRow = { type: DriverDocumentType; document: WalletDocument | null };

/** The driver's own papers. Those of a truck or trailer stay out, even where the driver needs one of the same type. */
export function hubRows(items: WalletDocument[]): { required: HubRow[]; other: HubRow[] } {
  const papers = currentPapers(items.filter(({ equipable }) => !equipable));
  const rowsOf = (type: DriverDocumentType): HubRow[] =>
    papers.filter((paper) => paper.type === type).map((document) => ({ type, document }));
  const isRequired = (type: DriverDocumentType) => DRIVER_REQUIRED_TYPES.some((required) => required === type);
  return {
    required: DRIVER_REQUIRED_TYPES.map((type) => rowsOf(type)[0] ?? { type, document: null }),
    other: DRIVER_DOCUMENT_TYPES.filter((type) => !isRequired(type)).flatMap(rowsOf),
  };
}
