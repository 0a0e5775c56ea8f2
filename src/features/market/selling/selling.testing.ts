import { act } from '@testing-library/react-native';
import type { FakeNetwork } from '@/core/api/network.testing';
import { driver } from '@/core/shell/app.testing';
import { deleteFiles, pickedFile } from '@/media/pictures.testing';
import { kv } from '@/platform/storage/kv';
import type { MyListing } from '../sellerRecords';
import { EMPTY_DRAFT, type ListingDraft } from './draft/listingDraft';
import { storedDraft } from './draft/storedDraft';

export const OWN = '/api/v1/marketplace/my/listings';

/** A truck with every required field. */
export const truckDraft = (changes: Partial<ListingDraft> = {}): ListingDraft => ({
  ...EMPTY_DRAFT,
  kind: 'equipment_sale',
  categoryId: 2,
  bodyType: 'sleeper',
  make: 'Volvo',
  model: 'VNL',
  year: '2020',
  mileage: '400,000',
  state: 'TX',
  city: 'Waco',
  title: 'My Volvo',
  ...changes,
});

/** Photos on the phone. Once compressed, the nth is 2000 by 100 times n, by which `serveListing` knows it. */
export const photoFiles = (count: number) =>
  Promise.all(Array.from({ length: count }, (_, index) => pickedFile(`${index + 1}.jpg`, `4000x${(index + 1) * 200}`)));

async function numberOfPhoto(form: FormData | null): Promise<number> {
  const part = form?.get('photo') as File;
  return Number(new TextDecoder().decode(await part.bytes()).split('x')[1]) / 100;
}

/**
 * The server's side of the listing "L1". A photo's id is ten times its number, plus one for each copy that came before;
 * `onPhoto` may hold it back, refuse it, or take it and lose the answer.
 */
export function serveListing(network: FakeNetwork, given: Partial<MyListing> = {}) {
  const server = {
    listing: { ulid: 'L1', status: 'draft', ...given } as MyListing,
    ids: given.photos?.map(({ id }) => id) ?? [],
    attempts: [] as number[],
    namesIds: true,
    onPhoto: async (_: number): Promise<'taken' | 'refused' | 'answer lost'> => 'taken',
  };
  const record = () => ({
    body: {
      data: {
        ...server.listing,
        photos: server.ids.map((id, sort) => ({ id, sort, url: `https://pictures.example/${id}` })),
      },
    },
  });
  for (const route of [`POST ${OWN}`, `GET ${OWN}/L1`, `PUT ${OWN}/L1`, `POST ${OWN}/L1/video`])
    network.answer(route, record);
  network.answer(`POST ${OWN}/L1/submit`, () => {
    server.listing.status = 'pending_review';
    return record();
  });
  network.answer(`POST ${OWN}/L1/photos/sort`, ({ json }) => {
    server.ids = (json as { order: number[] }).order;
    return record();
  });
  network.answer(`POST ${OWN}/L1/photos`, async ({ form }) => {
    const number = await numberOfPhoto(form);
    server.attempts.push(number);
    const fate = await server.onPhoto(number);
    if (fate === 'refused') return { status: 500, body: { message: `Attempt ${server.attempts.length} failed` } };
    const id = number * 10 + server.ids.filter((other) => Math.floor(other / 10) === number).length;
    server.ids.push(id);
    return fate === 'taken' ? { body: server.namesIds ? { data: { id } } : {} } : { status: 502 };
  });
  for (let id = 10; id < 60; id += 1) {
    network.answer(`DELETE ${OWN}/L1/photos/${id}`, () => {
      server.ids = server.ids.filter((other) => other !== id);
      return { status: 204 };
    });
  }
  return server;
}

/** The writes so far, as "POST /L1/submit". */
export const writesIn = ({ requests }: FakeNetwork) =>
  requests
    .filter(({ method, path }) => method !== 'GET' && path.startsWith(OWN))
    .map(({ method, path }) => `${method} ${path.slice(OWN.length)}`.trim());

// The phone is this account's already, so that starting the app keeps its draft.
beforeEach(() => kv.set('tarvelo.last_account', String(driver.data.id)));

afterEach(async () => {
  await act(storedDraft.discard);
  storedDraft.close();
  await deleteFiles();
});
