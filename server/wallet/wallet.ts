/*
 * Builds the papers with which a person's wallet begins. Somebody with records gets the driver's
 * papers and an owner of equipment those of the cab, so a wallet can hold both sets, one or none.
 * Each paper carries the bytes of its sample file, read from disk while the wallet is being built.
 * The resulting array is the one that the wallet's routes later add to and remove from.
 */
import { readFileSync } from 'node:fs';
import { day } from '@/demo/dates';
import { cabFixture } from '@/demo/fixtures/cab';
import { truckRef } from '@/demo/fixtures/units';
import { hasRecords, type Person } from '../account/people';
import { LICENCE } from '../account/sampleDriver';
import { keptForEach } from '../http/kept';
import type { ReceivedFile } from '../http/received';

/** One page of somebody's paper. */
export type Paper = {
  ulid: string;
  source: 'personal' | 'dqf';
  type: string;
  original_name: string;
  issued_at: string | null;
  expires_at: string | null;
  notes: string | null;
  details: Record<string, unknown> | null;
  equipable: { type: string; ulid: string } | null;
  file: ReceivedFile;
};

const TYPES = { jpg: 'image/jpeg', pdf: 'application/pdf' };

/**
 * The path starts at the public files folder and stays the file's name, folder included. Its
 * ending decides the type: anything but "pdf" counts as a JPEG, which the parameter's type makes
 * true.
 */
export function sampleFile(path: `${string}.${keyof typeof TYPES}`): ReceivedFile {
  const bytes = readFileSync(`${__dirname}/../public/files/${path}`);
  return { name: path, type: path.endsWith('pdf') ? TYPES.pdf : TYPES.jpg, bytes };
}

/**
 * What is given in "more" comes last and wins over the defaults. DW4 so becomes a "dqf" paper with
 * a name of its own, while DW1 keeps "licence-front.jpg", its path without the folder.
 */
const sample = (ulid: string, type: string, file: ReceivedFile, more: Partial<Paper> = {}): Paper => ({
  ulid,
  source: 'personal',
  type,
  original_name: file.name.replace('papers/', ''),
  issued_at: null,
  expires_at: null,
  notes: null,
  details: null,
  equipable: null,
  file,
  ...more,
});

const examiner = {
  examiner: 'Dr. R. Example',
  registry: '0123456789',
  examiner_license: 'MD 55-0142',
  examiner_state: 'TX',
  restrictions: ['corrective_lenses'],
};

/**
 * A paper is a single page, so the two sides of the licence are two papers with the same dates.
 */
function driverPapers(): Paper[] {
  const { issued_at, expires_at } = LICENCE;
  return [
    sample('DW1', 'cdl', sampleFile('papers/licence-front.jpg'), { issued_at, expires_at }),
    sample('DW2', 'cdl', sampleFile('papers/licence-back.jpg'), { issued_at, expires_at }),
    sample('DW3', 'medical_card', sampleFile('papers/medical-card.jpg'), {
      issued_at: day(-708),
      expires_at: day(22),
      details: examiner,
    }),
    sample('DW4', 'other', sampleFile('statement.pdf'), { source: 'dqf', original_name: 'Road test certificate.pdf' }),
  ];
}

/** The papers that the sample cab speaks of. */
const cabPapers = (): Paper[] =>
  cabFixture.data.slots.flatMap(({ type, document }) =>
    document
      ? sample(document.ulid, type, sampleFile('papers/registration.jpg'), {
          original_name: `${type}.jpg`,
          issued_at: document.issued_at,
          expires_at: document.expires_at,
          equipable: truckRef,
        })
      : [],
  );

/**
 * The driver's papers come first. Slots of the cab without a document add nothing.
 */
export const walletOf = keptForEach((person: Person): Paper[] => [
  ...(hasRecords(person) ? driverPapers() : []),
  ...(person.ownsEquipment ? cabPapers() : []),
]);
