/*
 * Makes rate confirmation checks in two ways: by scanning the bytes of an uploaded file, and from
 * ready-made sample reports. Both ways pass their findings through one function that derives the
 * level, so a level can't disagree with its findings. A check of a load's paper is returned bare,
 * while a personal check is wrapped with an id, a name and a time. Nothing is stored here; the
 * caller keeps what it gets.
 */
import { randomUUID } from 'node:crypto';
import { day, dayAt } from '@/demo/dates';
import type { PersonalCheck, RateConCheck, RateConCheckReport, RateConFinding } from '@/features/loads/ratecon/records';
import type { ReceivedFile } from '../../http/received';

const finding = (severity: string, code: string, params: RateConFinding['params'] = {}): RateConFinding => ({
  code,
  severity,
  params,
});

/**
 * The level is worked out from the findings and left out of the type of the rest, so callers can't
 * pass one of their own.
 */
function report(findings: RateConFinding[], rest: Omit<RateConCheckReport, 'level' | 'findings'>): RateConCheckReport {
  const has = (severity: string) => findings.some((candidate) => candidate.severity === severity);
  // The worst severity decides, however many findings there are. Findings of severity info alone
  // leave the level at clear, as does an empty list.
  return { level: has('high') ? 'high' : has('medium') ? 'caution' : 'clear', findings, ...rest };
}

/** The structure of a file that somebody sent. Nobody here reads what is printed on it. */
function inspect({ type, bytes }: ReceivedFile): RateConCheck {
  // Each result of an inspection has the same gaps: no document, no rate and an AI status of
  // unavailable, because only the file's structure is looked at.
  const checked = (findings: RateConFinding[], facts: RateConCheckReport['facts']): RateConCheck => ({
    check: report(findings, { facts, document: null }),
    ai_status: 'unavailable',
    rate_cents: null,
  });
  // Any type but PDF counts as an image and returns before the bytes are touched. That is why the
  // sample scan further down can pass an empty buffer.
  if (type !== 'application/pdf') return checked([finding('medium', 'image_only')], { kind: 'image' });
  // Latin-1 turns each byte into exactly one character, so the binary parts of a PDF can't break
  // the decoding and the plain-text markers stay searchable.
  const content = bytes.toString('latin1');
  // Takes the first "/Name (text)" in the file, up to the first closing parenthesis. A missing
  // entry and an empty one both give null.
  const entry = (name: string) => new RegExp(`/${name}\\s*\\(([^)]*)\\)`).exec(content)?.[1] || null;
  const created_at = timeOf(entry('CreationDate'));
  // Without a readable ModDate the creation time stands in, so the comparison below finds no
  // modification.
  const modified_at = timeOf(entry('ModDate')) ?? created_at;
  // Splitting gives one piece more than there are markers. Two markers give three pieces and so 2
  // saves, which is reported as resaved once. A file without a marker gives 0, which the facts
  // below raise to 1.
  const saves = content.split('%%EOF').length - 1;
  const findings = [
    ...(created_at ? [] : [finding('medium', 'metadata_missing')]),
    ...(saves > 1 ? [finding('info', 'resaved', { saves: saves - 1 })] : []),
    ...(created_at && modified_at !== created_at
      ? [finding('medium', 'modified_after_creation', { created: created_at, modified: modified_at })]
      : []),
  ];
  return checked(findings, {
    kind: 'pdf',
    created_at,
    modified_at,
    saves: Math.max(1, saves),
    creator: entry('Creator'),
    producer: entry('Producer'),
  });
}

/** "D:20260302081500-06'00'" as an ISO time. */
function timeOf(text: string | null): string | null {
  // Without a match all parts are undefined and the result is null. The seconds are required, the
  // offset is not: "D:20260303081500Z" has no numeric offset, so it ends in Z as
  // "2026-03-03T08:15:00Z".
  const [, ...parts] = /^D:(\d{4})(\d\d)(\d\d)(\d\d)(\d\d)(\d\d)(?:([+-]\d\d)'?(\d\d))?/.exec(text ?? '') ?? [];
  const [year, month, date, hour, minute, second, zone, zoneMinute] = parts;
  return year ? `${year}-${month}-${date}T${hour}:${minute}:${second}${zone ? `${zone}:${zoneMinute}` : 'Z'}` : null;
}

const BROKER = 'Prairie Gate Logistics';

/** A paper that somebody has changed on its way to the driver. */
const changed = (): RateConCheckReport =>
  report(
    [
      finding('info', 'stamp_added', { count: 1 }),
      finding('high', 'edited_with_editor', { apps: 'PageFixer 4' }),
      finding('medium', 'free_email', { domain: 'mailbox.example' }),
      finding('high', 'whiteout', { count: 2 }),
      finding('medium', 'signed_before_issue', { signed: day(-6), issued: day(-5) }),
    ],
    {
      facts: {
        kind: 'pdf',
        created_at: dayAt(-5, 9),
        modified_at: dayAt(-4, 16),
        saves: 3,
        creator: 'Load Desk',
        producer: 'PageFixer 4',
        signatures: [{ signer: 'Paula Grant', signed_at: dayAt(-5, 10), valid: false }],
      },
      document: {
        issued_date: day(-5),
        broker_mc: '418822',
        broker_email: 'dispatch@mailbox.example',
        payment_terms: 'Net 30',
        signatures: [
          { party: 'broker', name: 'Paula Grant', date: day(-6) },
          { party: 'carrier', name: null, date: null },
        ],
      },
    },
  );

/** As its broker issued it. */
const untouched = (findings: RateConFinding[] = [], payment_terms = 'Net 21'): RateConCheckReport =>
  report(findings, {
    facts: {
      kind: 'pdf',
      created_at: dayAt(-1, 8),
      modified_at: dayAt(-1, 8),
      saves: 1,
      creator: 'Load Desk',
      producer: 'Load Desk',
      signatures: [],
    },
    document: {
      issued_date: day(-1),
      broker_mc: '418822',
      broker_email: 'loads@prairiegate.example',
      payment_terms,
      signatures: [{ party: 'broker', name: 'Paula Grant', date: day(-1) }],
    },
  });

/**
 * Joins a sample report with the rate that the caller supplies. The rate isn't taken from the
 * report.
 */
const readByAi = (check: RateConCheckReport, rate_cents: number): RateConCheck => ({
  check,
  ai_status: 'ok',
  rate_cents,
});

/** The check of a paper that came with a load. */
export const checkForLoad = (rate_cents: number): RateConCheck =>
  readByAi(untouched([finding('medium', 'vague_payment_terms', { terms: 'as agreed' })], 'as agreed'), rate_cents);

/**
 * The order of the spreads matters: the extra fields come last, so a sample can replace the random
 * id and the null broker and load number. The level is copied to the top from the report inside.
 */
const saved = (name: string, created_at: string, checked: RateConCheck, more: Partial<PersonalCheck> = {}) => ({
  ulid: randomUUID(),
  name,
  broker: null,
  load_number: null,
  level: checked.check.level,
  created_at,
  ...checked,
  ...more,
});

/**
 * An upload keeps its random id and has neither broker nor load number, since the inspection finds
 * none.
 */
export const checkOfFile = (file: ReceivedFile): PersonalCheck =>
  saved(file.name, new Date().toISOString(), inspect(file));

/** What a person has had checked before. */
export const sampleChecks = (): PersonalCheck[] => [
  saved('ratecon-418822.pdf', dayAt(-1, 12), readByAi(untouched(), 198000), {
    ulid: 'RC1',
    broker: BROKER,
    load_number: 'PG-20731',
  }),
  saved('RC signed (2).pdf', dayAt(-4, 17), readByAi(changed(), 165000), {
    ulid: 'RC2',
    broker: BROKER,
    load_number: 'PG-20644',
  }),
  saved('scan-1.jpg', dayAt(-20, 7), inspect({ name: 'scan-1.jpg', type: 'image/jpeg', bytes: Buffer.from('') }), {
    ulid: 'RC3',
  }),
];
