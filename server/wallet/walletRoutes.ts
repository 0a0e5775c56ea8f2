/*
 * Lets a signed-in person list, add, open, delete and share the papers of their wallet. Papers are
 * always looked up in the asker's own wallet, and changes are made to that array in place. A
 * shared link is an entry in a map under a random key; it points to the paper object and opens its
 * file without a sign-in. Deleting a paper, sharing it again or ending the share takes its link
 * out of the map.
 */
import { createHash, randomUUID } from 'node:crypto';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { isRecord } from '@/core/api/json';
import { DRIVER_DOCUMENT_TYPES, EQUIPMENT_DOCUMENT_TYPES } from '@/wallet/typeLists';
import { signedIn } from '../account/signedIn';
import type { RouteContext } from '../account/state';
import { findUnit, garageOf } from '../equipment/garage';
import { day, oneOf, optional, readFields, text } from '../http/fields';
import { kept } from '../http/kept';
import { fileOf, sendFile, textsOf } from '../http/received';
import { invalid, notFound } from '../http/refusal';
import { found, type OfOne } from '../http/rows';
import { originOf } from '../http/sampleAnswer';
import { type Paper, walletOf } from './wallet';

const DOCUMENTS = '/api/v1/personal/documents';
const LINK_MINUTES = 15;

/** The links by which a paper can be seen without a token, one for each paper. */
const linksOf = kept(() => new Map<string, { paper: Paper; until: number }>());

/**
 * Leaves the file with its bytes out of what is sent and names the path where it can be fetched
 * instead.
 */
const shown = ({ file: _, ...paper }: Paper) => ({ ...paper, download_path: `${DOCUMENTS}/${paper.ulid}/file` });

/** The wallet: a person's own papers and those of the units, each page with its file. */
export function walletRoutes(app: FastifyInstance, { state }: RouteContext) {
  const papersOf = (request: FastifyRequest) => walletOf(state, signedIn(state, request));
  // Somebody else's paper is not in this list, so it looks just like one that doesn't exist.
  const paperOf = (request: FastifyRequest<OfOne>) => found(papersOf(request), request.params.ulid);
  const revoke = (paper: Paper) => {
    // Links are matched by the paper object itself, not by its ulid. A Map may lose entries while
    // it is being walked through.
    for (const [key, link] of linksOf(state)) if (link.paper === paper) linksOf(state).delete(key);
  };

  app.get('/api/v1/personal/wallet', async (request, reply) => {
    // The list is turned into text once, so that the tag is made from exactly what is sent.
    const list = JSON.stringify({ data: papersOf(request).map(shown) });
    // The quotes belong to the syntax of an ETag. Sixteen hex digits are the first 64 bits of the
    // digest.
    const etag = `"${createHash('sha256').update(list).digest('hex').slice(0, 16)}"`;
    // Set before the comparison, so that a 304 carries them too. With "no-cache" a client may keep
    // the list but has to ask before it uses it again.
    reply.headers({ ETag: etag, 'Cache-Control': 'no-cache' });
    if (request.headers['if-none-match'] === etag) return reply.code(304).send();
    return reply.type('application/json').send(list);
  });

  app.post(DOCUMENTS, async (request, reply) => {
    const person = signedIn(state, request);
    const form = textsOf(request.form);
    // Naming a unit is what makes it an equipment paper: a "registration" without one is refused.
    const types = form.equipable ? EQUIPMENT_DOCUMENT_TYPES : DRIVER_DOCUMENT_TYPES;
    const fields = readFields(form, {
      type: oneOf(...types),
      issued_at: optional(day),
      expires_at: optional(day),
      notes: optional(text({ max: 5000 })),
    });
    const unit = readFields(form, {
      equipable_type: optional(oneOf('truck', 'trailer')),
      equipable: optional(text()),
    });
    const file = fileOf(request.form);
    // A unit that is named without its type is looked for among the trucks.
    const kind = unit.equipable_type ?? 'truck';
    // The details and the unit are checked while the paper is being put together. If one of them
    // is refused, nothing has been added to the wallet yet.
    const paper: Paper = {
      type: fields.type,
      issued_at: fields.issued_at ?? null,
      expires_at: fields.expires_at ?? null,
      notes: fields.notes ?? null,
      ulid: randomUUID(),
      source: 'personal',
      original_name: file.name,
      details: readDetails(form.details),
      equipable: unit.equipable
        ? { type: kind, ulid: findUnit(garageOf(state, person), kind, unit.equipable).ulid }
        : null,
      file,
    };
    walletOf(state, person).push(paper);
    return reply.code(201).send({ data: shown(paper) });
  });

  app.get<OfOne>(`${DOCUMENTS}/:ulid/file`, async (request, reply) => sendFile(reply, paperOf(request).file));

  app.delete<OfOne>(`${DOCUMENTS}/:ulid`, async (request, reply) => {
    const paper = paperOf(request);
    const papers = papersOf(request);
    papers.splice(papers.indexOf(paper), 1);
    // A link holds the paper itself, so without this its file would still open after the paper has
    // left the wallet.
    revoke(paper);
    return reply.code(204).send();
  });

  app.post<OfOne>(`${DOCUMENTS}/:ulid/share`, async (request) => {
    const paper = paperOf(request);
    // Keeps it at one link for each paper: sharing again ends the address that was given out
    // before.
    revoke(paper);
    const key = randomUUID();
    // The end is a moment in milliseconds: 15 * 60,000 = 900,000 after now.
    linksOf(state).set(key, { paper, until: Date.now() + LINK_MINUTES * 60_000 });
    return { share_url: `${originOf(request)}/files/shared/${key}`, expires_in_minutes: LINK_MINUTES };
  });

  app.delete<OfOne>(`${DOCUMENTS}/:ulid/share`, async (request, reply) => {
    revoke(paperOf(request));
    return reply.code(204).send();
  });

  // Does not ask who is signed in; whoever has the key gets the file.
  app.get<{ Params: { key: string } }>('/files/shared/:key', async ({ params }, reply) => {
    const link = linksOf(state).get(params.key);
    // An unknown, a revoked and an expired key get the same answer. In the very millisecond of
    // "until" the link still opens.
    if (!link || link.until < Date.now()) throw notFound();
    return sendFile(reply, link.paper.file);
  });
}

/**
 * No text means no details. "none" fails to parse and "5" parses to something that is no record;
 * both end at the refusal below, which stands after the try block because the empty catch would
 * swallow it inside.
 */
function readDetails(written: string | undefined): Record<string, unknown> | null {
  if (written === undefined) return null;
  try {
    const details: unknown = JSON.parse(written);
    if (isRecord(details)) return details;
  } catch {}
  throw invalid({ details: ['The details field must be a JSON object.'] });
}
