/*
 * Builds the address and file name of a carrier's files and passes both to one share helper. The
 * functions are async, so an error thrown while the address is built also arrives as a rejection,
 * which the pressed row catches.
 */
import { apiPath } from '@/core/api/address';
import { sharePdfFrom } from '@/core/links/sharePdf';
import { carrierPath } from './queries';
import type { CarrierDocument } from './records';

export function documentFileName({ type, ulid, original_name }: CarrierDocument): string {
  // "Scan.PDF" gives "pdf" and "a.jpeg" gives "jpeg"; a name without a dot, or with an ending over
  // five characters, falls back to "pdf".
  const extension = /\.([a-z\d]{2,5})$/i.exec(original_name)?.[1]?.toLowerCase() ?? 'pdf';
  return `${type}-${ulid}.${extension}`;
}

export const shareCarrierDocument = async (carrier: string, document: CarrierDocument) =>
  sharePdfFrom(
    carrierPath(carrier) + apiPath`/documents/${document.ulid}`,
    documentFileName(document),
    document.mime || undefined,
  );

export const shareCarrierDnaReceipt = async (carrier: string, receipt: string) =>
  sharePdfFrom(carrierPath(carrier) + apiPath`/dna-receipts/${receipt}`, `dna-receipt-${receipt}.pdf`);

export const shareCarrierSignedDocument = async (carrier: string, key: string) =>
  sharePdfFrom(carrierPath(carrier) + apiPath`/signed/${key}`, `${key}.pdf`);
