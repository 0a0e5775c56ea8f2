/*
 * Checks that work written under the shared keys follows its account as the phone changes hands.
 * The tests write marked texts for ann and bob, call handWorkTo and read the keys back, also after
 * stops part-way, without a noted owner and without room for two copies. They share one store,
 * which is emptied after each test.
 */
import { kv } from '@/platform/storage/kv';
import { handWorkTo } from './ownWork';

const KEYS = ['tarvelo.market_listing_draft', 'tarvelo.parking'] as const;
const [DRAFT] = KEYS;

const seen = () => KEYS.map((key) => kv.get(key));
const textsOf = (account: string) => KEYS.map((key) => `${key} of ${account}`);
function write(account: string) {
  handWorkTo(account);
  for (const key of KEYS) kv.set(key, `${key} of ${account}`);
}

afterEach(() => {
  // The mocks go first: a remove that still throws would stop the clean-up.
  jest.restoreAllMocks();
  for (const key of kv.keys()) kv.remove(key);
});

/** Lets so many changes of the store happen, and none after them. */
function cutPowerAfter(changes: number) {
  // Taken before the spies are in place, so that a permitted step reaches the store itself. With
  // changes at 2, two calls go through, and the third and later ones throw before they change
  // anything.
  const { set, remove } = kv;
  let left = changes;
  const step = () => {
    left -= 1;
    if (left < 0) throw new Error('No power');
  };
  jest.spyOn(kv, 'set').mockImplementation((key, text) => {
    step();
    set(key, text);
  });
  jest.spyOn(kv, 'remove').mockImplementation((key) => {
    step();
    remove(key);
  });
}

describe.each([
  ['ann', 'bob'],
  ['bob', 'ann'],
])('when the phone goes from bob to ann and %s is the next to sign in', (...accounts) => {
  test.each([0, 1, 2, 3, 4, 5, 6, 7, 8])('both have their own work after a stop at step %i', (changes) => {
    write('ann');
    write('bob');
    cutPowerAfter(changes);
    expect(() => handWorkTo('ann')).toThrow('No power');
    jest.restoreAllMocks();
    for (const account of accounts) {
      handWorkTo(account);
      expect(seen()).toEqual(textsOf(account));
      // Once it is done, it doesn't come back.
      KEYS.forEach(kv.remove);
      handWorkTo(account);
      expect(seen()).toEqual([null, null]);
    }
  });
});

test('what was begun since a start that was cut short stays, and the older work comes back after it', () => {
  write('ann');
  write('bob');
  // One change notes the old owner, two move each of bob's texts and one notes ann, so the stop
  // comes before her own texts return.
  cutPowerAfter(6);
  expect(() => handWorkTo('ann')).toThrow('No power');
  jest.restoreAllMocks();
  kv.set(DRAFT, 'newer');
  handWorkTo('ann');
  expect(kv.get(DRAFT)).toBe('newer');
  kv.remove(DRAFT);
  handWorkTo('ann');
  expect(seen()).toEqual(textsOf('ann'));
});

test('on a phone that has noted no owner yet, the work is the last account’s', () => {
  kv.set(DRAFT, 'of ann');
  handWorkTo('bob', 'ann');
  expect(seen()).toEqual([null, null]);
  handWorkTo('ann', 'bob');
  expect(seen()).toEqual(['of ann', null]);
});

test('a phone without room for a second copy loses nothing', () => {
  write('ann');
  const { set } = kv;
  jest.spyOn(kv, 'set').mockImplementation((key, text) => {
    // Writing a key's own text again is allowed, as handWorkTo does with the noted owner; a second
    // key with the same text fails.
    if (text !== kv.get(key) && kv.keys().map(kv.get).includes(text)) throw new Error('The disk is full.');
    set(key, text);
  });
  handWorkTo('bob');
  expect(seen()).toEqual([null, null]);
  handWorkTo('ann');
  expect(seen()).toEqual(textsOf('ann'));
});
