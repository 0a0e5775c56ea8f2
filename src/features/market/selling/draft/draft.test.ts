/*
 * Checks the life of a listing draft: how it is stored, autosaved and kept for its owner, how
 * choices in the wizard change it, and what is sent or previewed from it. The storage tests share
 * the one storedDraft, so they end by discarding or clearing what they put there. The later tests
 * mostly start from truckDraft, change a few fields and look at the result of a plain function.
 */
import { clearAccountData } from '@/core/session/accountData';
import { clearLocalUserData } from '@/core/session/localUserData';
import { handWorkTo } from '@/core/session/ownWork';
import { pickedFile } from '@/media/pictures.testing';
import { cacheFolder, fileExists } from '@/platform/files/files';
import { kv } from '@/platform/storage/kv';
import { listingLocation } from '../../labels';
import { FALLBACK_CATEGORIES } from '../../taxonomy/fallbacks';
import { truckDraft } from '../selling.testing';
import { keepPhoto } from './draftFiles';
import { buildInput, draftFromListing, previewOf } from './draftRecords';
import { missingFields, withCategory, withKind, withTitle } from './draftRules';
import { EMPTY_DRAFT, type ListingDraft, loadListingDraft } from './listingDraft';
import { AUTOSAVE_MS, storedDraft } from './storedDraft';
import { MAX_VIDEO_BYTES, VIDEO_LINK_PATTERN, videoLimitBroken, videoLinkOf } from './videoRules';

/**
 * A slug that the fallbacks lack still gives a category, with id 0 and no schema, so a test never
 * gets undefined.
 */
const category = (slug: string) => FALLBACK_CATEGORIES.find((each) => each.slug === slug) ?? { id: 0, slug };

describe('on the phone', () => {
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  // Empty or broken text counts as no draft at all, while a valid null gives the empty draft.
  // Fields that the text lacks are filled from EMPTY_DRAFT, and a false attribute survives.
  test.each([
    ['', null],
    ['{broken', null],
    ['null', EMPTY_DRAFT],
    ['{"city":"Waco","attributes":{"oem":false}}', { ...EMPTY_DRAFT, city: 'Waco', attributes: { oem: false } }],
  ])('the stored text "%s" is read', (text, draft) => {
    kv.set('tarvelo.market_listing_draft', text);
    expect(loadListingDraft()).toEqual(draft);
  });

  test('it is written after a quiet moment, at once on closing, and never after its end', async () => {
    // Each change starts the wait anew: almost two full waits pass in this loop and still nothing
    // is written.
    for (const city of ['W', 'Wa']) {
      storedDraft.change({ city });
      jest.advanceTimersByTime(AUTOSAVE_MS - 1);
    }
    expect(loadListingDraft()).toBeNull();
    jest.advanceTimersByTime(1);
    expect(loadListingDraft()?.city).toBe('Wa');
    // No time passes between this change and the closing, so it is the closing that writes it.
    storedDraft.change({ city: 'Waco' });
    storedDraft.close();
    expect(loadListingDraft()?.city).toBe('Waco');
    // This change is still waiting when the draft is discarded; neither the timer nor a later
    // closing may bring it back.
    storedDraft.change({ city: 'Late' });
    await storedDraft.discard();
    jest.advanceTimersByTime(AUTOSAVE_MS);
    storedDraft.close();
    expect(loadListingDraft()).toBeNull();
  });

  test('with its photos it waits for its seller, also while another ends a draft of their own', async () => {
    handWorkTo('seller');
    const photo = await keepPhoto(await pickedFile('a.png', '10x10'));
    // A photo left in the cache could be gone before the draft is finished.
    expect(photo.startsWith(cacheFolder)).toBe(false);
    storedDraft.change({ photoUris: [photo] });
    storedDraft.close();
    // Clears the phone between the two accounts. The other one then sees an empty draft, and
    // discarding that must not touch the seller's photo.
    await clearLocalUserData();
    handWorkTo('other');
    expect(storedDraft.get()).toEqual(EMPTY_DRAFT);
    await storedDraft.discard();
    handWorkTo('seller');
    expect([storedDraft.get().photoUris, await fileExists(photo)]).toEqual([[photo], true]);
    // The same clearing spared the draft above; after the account is deleted it has to take both
    // the draft and the file.
    await clearAccountData('account-deleted');
    await clearLocalUserData();
    expect([storedDraft.get(), await fileExists(photo)]).toEqual([EMPTY_DRAFT, false]);
  });
});

test('kind and category bring the period and the condition that fit them', () => {
  // The result holds just the fields to change, not a whole draft, and toEqual would fail on any
  // further one that is set.
  expect(withKind(truckDraft(), 'equipment_rent')).toEqual({
    kind: 'equipment_rent',
    categoryId: null,
    pricePeriod: 'week',
    condition: 'used',
  });
  const leased = truckDraft({ kind: 'equipment_lease', pricePeriod: 'month', condition: 'new' });
  expect(withKind(leased, 'service')).toMatchObject({ pricePeriod: null, condition: null });
  // The kind, the period and the condition still fit a trailer, so they come back as they were.
  expect(withCategory(leased, category('trailers'))).toEqual({
    kind: 'equipment_lease',
    categoryId: 3,
    pricePeriod: 'month',
    condition: 'new',
  });
  // With no kind chosen yet, the category decides it: dispatch makes a service, trucks a sale.
  expect(withCategory(EMPTY_DRAFT, category('dispatch'))).toMatchObject({ kind: 'service', condition: null });
  expect(withCategory(EMPTY_DRAFT, category('trucks')).kind).toBe('equipment_sale');
});

test('the title follows year, make and model, and stays when they are all empty', () => {
  // The make isn't among the changes and is taken from the draft; the emptied model leaves no
  // space at the end.
  expect(withTitle(truckDraft(), { year: '2019', model: '' }).title).toBe('2019 VOLVO');
  expect(withTitle(truckDraft({ year: '' }), { make: '', model: '' }).title).toBe('My Volvo');
});

test.each([
  ['trucks', 'equipment_sale', 'bodyType make model year mileage state city title'],
  ['parts', 'equipment_rent', 'make model year mileage state city title'],
  ['dispatch', 'service', 'state city title'],
] as const)('%s as %s need: %s', (slug, kind, names) => {
  // A city of blanks counts as missing. The body type is filled in, yet the trucks row still asks
  // for it: one that doesn't fit the category is as good as none.
  const draft = { ...EMPTY_DRAFT, kind, city: ' ', bodyType: 'reefer' };
  expect(missingFields(draft, category(slug)).join(' ')).toBe(names);
});

// The first row reads "$1,500.5" as 150050 cents and drops the period, which a sale doesn't have.
// A mileage of "0" stays 0 and doesn't turn into null. "many" passes for a service, whose vehicle
// fields are blanked before the numbers are checked, but "400k" on a truck stops the whole input.
test.each<[Partial<ListingDraft>, object | null]>([
  [
    { priceInput: '$1,500.5', pricePeriod: 'day' },
    { price_cents: 150050, price_period: null, mileage: 400000 },
  ],
  [
    { priceInput: ' ', mileage: '0' },
    { price_cents: null, mileage: 0, attributes: null, vin: null },
  ],
  [
    { kind: 'equipment_rent', pricePeriod: 'day', hadAccident: 'no' },
    { price_period: 'day', had_accident: false },
  ],
  [
    { kind: 'service', mileage: 'many' },
    { country: null, body_type: null, mileage_unit: null, mileage: null },
  ],
  [{ contactPhone: ' 555 ' }, { contact_phone: '555' }],
  [{ contactPhone: '555', allowCalls: false }, { contact_phone: null }],
  [{ priceInput: '12.3456' }, null],
  [{ mileage: '400k' }, null],
  [{ categoryId: null }, null],
])('the draft %j is sent as %j', (changes, input) => {
  // A null row demands exactly null; the others compare just the members they name.
  expect(buildInput(truckDraft(changes), FALLBACK_CATEGORIES)).toEqual(input && expect.objectContaining(input));
});

test('what was typed for another kind or category is neither sent nor shown, and waits for a change back', () => {
  // One attribute of each sort: `engine` belongs to another category than the service's,
  // `coverage_states` to its own, and `note` to none, so it counts as the server's and is kept.
  const attributes = { engine: 'D13', coverage_states: 'TX', note: 'From the server' };
  const typed = {
    vin: 'V1',
    hadAccident: 'yes',
    soldByOwner: 'yes',
    color: 'red',
    condition: 'used',
    attributes,
  } as const;
  const service = truckDraft({ ...typed, kind: 'service', categoryId: 6 });
  const vehicle = ['vin', 'year', 'make', 'model', 'mileage', 'had_accident', 'sold_by_owner', 'color', 'condition'];
  const sent = buildInput(service, FALLBACK_CATEGORIES);
  expect(sent).toMatchObject({
    ...Object.fromEntries([...vehicle, 'body_type'].map((name) => [name, null])),
    attributes: { coverage_states: 'TX', note: 'From the server' },
  });
  expect(previewOf(service, FALLBACK_CATEGORIES)).toMatchObject({ year: null, make: null, mileage: null });

  // Parts are equipment, so the VIN stays, but the body type goes because it is none of theirs. Of
  // the attributes just `note` is left.
  const parts = truckDraft({ ...typed, categoryId: 4 });
  const { coverage_states: _, engine: __, ...kept } = attributes;
  expect(buildInput(parts, FALLBACK_CATEGORIES)).toMatchObject({ vin: 'V1', body_type: null, attributes: kept });
  expect(buildInput({ ...service, ...truckDraft(typed) }, FALLBACK_CATEGORIES)).toMatchObject({
    vin: 'V1',
    year: 2020,
  });
});

test('a number among the attributes is sent without its marks for thousands, or not at all', () => {
  // `part_number` isn't in the schema below, so it is merely trimmed and its dot stays; "33.000"
  // is a number there and becomes "33000".
  const attributes = { gvwr_lbs: '33.000', length_ft: '53,5', axles: ' ', part_number: ' 12.345' };
  const schema = ['gvwr_lbs', 'length_ft', 'axles'].map((key) => ({ key, label: key, type: 'number' as const }));
  const trucks = { id: truckDraft().categoryId ?? 0, slug: 'trucks', attribute_schema: schema };
  const sent = { gvwr_lbs: '33000', length_ft: '53.5', axles: '', part_number: '12.345' };
  expect(buildInput(truckDraft({ attributes }), [trucks])?.attributes).toEqual(sent);
  // A number that can't be read holds back the whole listing, where a blank one is sent as an
  // empty text.
  expect(buildInput(truckDraft({ attributes: { axles: 'two' } }), [trucks])).toBeNull();
});

test('a listing that is opened and saved is sent as it was', () => {
  const fields = {
    kind: 'equipment_lease',
    category_id: 2,
    title: 'T',
    description: 'D',
    price_cents: 1234567,
    price_period: 'month',
    year: 1988,
    make: 'M',
    model: 'N',
    body_type: 'dump',
    mileage: 0,
    mileage_unit: 'km',
    vin: 'V',
    condition: 'new',
    tech_condition: 'fair',
    color: 'red',
    had_accident: false,
    sold_by_owner: true,
    country: 'CA',
    city: 'C',
    state: 'ON',
    contact_phone: '1',
    allow_calls: true,
  } as const;
  // The draft keeps numbers as texts, so 3 axles go back as "3", while a boolean stays one. The
  // body type has to be one of category 2, or it would be sent as null.
  const draft = draftFromListing({ ulid: 'L1', ...fields, attributes: { axles: 3, apu: false } });
  expect(buildInput(draft, FALLBACK_CATEGORIES)).toEqual({ ...fields, attributes: { axles: '3', apu: false } });
  // A mileage of 0 is sent as 0 but left out of the preview.
  expect(previewOf(draft, FALLBACK_CATEGORIES).mileage).toBeNull();
  const preview = previewOf({ ...draft, city: 'Mississauga ' }, FALLBACK_CATEGORIES);
  expect(listingLocation(preview)).toBe('Mississauga, ON');
});

// The provider follows the host, in capitals or not, and not a name further on in the address. A
// host without a path is refused, as are hosts that merely contain a known name.
test.each([
  ['http://m.youtube.com/watch?v=1&from=vimeo.com', 'youtube'],
  ['HTTPS://VIMEO.COM/1', 'vimeo'],
  ['https://youtube.com', null],
  ['https://notyoutube.com/1', null],
  ['https://youtu.be.evil.example/1', null],
])('the link %s is of %s', (url, provider) => {
  expect(VIDEO_LINK_PATTERN.test(url) ? videoLinkOf(url).provider : null).toBe(provider);
});

// A length of 300.4 seconds passes and 300.5 doesn't, as with a limit of 300 after rounding. The
// size limit itself is still allowed, and an unknown length or size breaks no limit.
test.each([
  [300_400, MAX_VIDEO_BYTES, undefined],
  [null, null, undefined],
  [300_500, 1, 'market.my.videoTooLong'],
  [1000, MAX_VIDEO_BYTES + 1, 'market.my.videoTooLarge'],
])('a video of %s ms and %s bytes: %s', (durationMs, fileSize, text) => {
  expect(videoLimitBroken({ uri: '', durationMs, fileSize })?.text).toBe(text);
});
