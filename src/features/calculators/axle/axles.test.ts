/*
 * Checks the axle calculation from the stored form to the colour of a bar. Tables of rigs fix the
 * expected weights and advice, and a plain scan over positions serves as the reference for the
 * faster slide search. The form tests cover when a form is ready, how it becomes input and what
 * survives loading.
 */
import { colors } from '@/kit';
import { kv } from '@/platform/storage/kv';
import { axleReady, defaultAxleForm, loadAxleForm, toAxleInput } from './axleForm';
import { type AxleInput, computeAxles } from './computeAxles';
import { groupBar } from './ResultCard';
import { AXLE_DEFAULTS, type AxleConfig, type AxleContext, bridge, evaluate, feetInches } from './rig';
import { searchSlide } from './searchSlide';

const plan = { steer_bobtail: 10_000, drive_bobtail: 8000, trailer_empty: 14_000, load_lbs: 40_000 };
const ticket = { mode: 'ticket', steer: 11_500, drive: 35_000, trailer: 32_000 };
/**
 * With these, the ticket's kingpin weight follows: 11,500 + 35,000 - 18,000 = 28,500.
 */
const bobtail = { steer_bobtail: 10_000, drive_bobtail: 8000 };

// Weights are rounded group by group and gross is the sum of the rounded ones. The even load
// weighs 72,000, yet 11,028 + 27,540 + 33,431 gives 71,999. The same rounding makes the 80,000 lb
// rig come out at 80,001.
test.each<[string, AxleInput, object]>([
  [
    'an even load',
    plan,
    {
      ok: true,
      axles: { steer: 11_028, drive: 27_540, trailer: 33_431, gross: 71_999, kingpin: 20_569, inner_allowed: 69_500 },
      per_hole_lbs: 435,
      per_notch_lbs: 171,
      suggestion: null,
    },
  ],
  [
    'heavy drives',
    { ...plan, load_lbs: 44_000, load_center_pct: 40 },
    { suggestion: { holes: -3, notches: 0, axles: { kpra_in: 462, steer: 11_351, drive: 33_661, trailer: 30_989 } } },
  ],
  [
    'a load in the nose',
    { ...plan, load_lbs: 44_000, load_center_pct: 20 },
    { axles: { drive: 46_497 }, suggestion: null, load_shift_ft: 12 },
  ],
  ['a load at the doors', { ...plan, load_lbs: 44_000, load_center_pct: 80 }, { suggestion: null, load_shift_ft: -18 }],
  [
    'a load that lifts the kingpin',
    { ...plan, trailer_empty: 0, load_lbs: 10_000, load_center_pct: 100 },
    { ok: false, axles: { kingpin: -3172, balanced: false, over: 0 } },
  ],
  [
    'a pound over by rounding, mended by a hole either way: forward wins',
    { ...plan, steer_bobtail: 13_000, steer_limit: 20_000, load_lbs: 45_000, load_center_pct: 43 },
    { axles: { gross: 80_001 }, suggestion: { holes: -1, notches: 0 } },
  ],
  ['too much', { ...plan, load_lbs: 50_000 }, { suggestion: null, load_shift_ft: null, over_gross_by: 2000 }],
  [
    'a heavy steer',
    { ...plan, steer_bobtail: 11_800 },
    { suggestion: { holes: 0, notches: -5, axles: { steer: 11_971 } } },
  ],
  ['a steer at its limit', { ...plan, steer_limit: 11_028 }, { ok: true }],
  [
    '41 ft in California',
    { ...plan, state: 'ca', kpra_in: 492 },
    { axles: { kpra_ok: false }, suggestion: { holes: -2 } },
  ],
  ['41 ft elsewhere', { ...plan, state: 'TX', kpra_in: 492 }, { ok: true, axles: { kpra_max_in: null } }],
  [
    'a ticket',
    { ...ticket, steer_bobtail: 10_000, drive_bobtail: null },
    {
      axles: { steer: 11_500, drive: 35_000, trailer: 32_000, kingpin: 0 },
      per_notch_lbs: null,
      suggestion: { holes: -3, notches: 0 },
    },
  ],
  [
    'a ticket with bobtail weights',
    { ...ticket, ...bobtail },
    { axles: { steer: 11_500, drive: 35_000, trailer: 32_000, kingpin: 28_500, fifth_in: 13 }, per_notch_lbs: 238 },
  ],
  ['a ticket beyond sliding', { ...ticket, steer: 14_000, drive: 30_000 }, { suggestion: null, load_shift_ft: null }],
  [
    'no trailer',
    { ...plan, trailer_length_in: 0 },
    { axles: { balanced: false }, suggestion: null, load_shift_ft: null },
  ],
  ['no weights', { wheelbase_in: Number.NaN }, { ok: true, axles: { gross: 0, outer_bridge_ft: 59 } }],
  ['35 ft over both tandems', { kpra_in: 411 }, { axles: { inner_bridge_ft: 35, inner_allowed: 65_500 } }],
  ['36 ft over both tandems', { kpra_in: 412 }, { axles: { inner_bridge_ft: 36, inner_allowed: 68_000 } }],
  ['40 ft over both tandems', { kpra_in: 466 }, { axles: { inner_allowed: 68_500 } }],
])('%s', (_, input, result) => {
  // Compares only the fields that a row names, so a row can leave out what it isn't about.
  expect(computeAxles(input)).toMatchObject(result);
});

test('lengths and the bridge round their halves up', () => {
  // Takes inches and a count of axles. The federal formula gives 500 × (50 × 5 / 4 + 12 × 5 + 36)
  // = 79,250, halfway between two steps of 500, and the upper one is expected.
  expect(bridge(50 * 12, 5)).toBe(79_500);
  expect([480, 485.5, -18].map(feetInches)).toEqual([`40' 0"`, `40' 6"`, `-1' 6"`]);
});

/** Tries every position, and sorts the legal ones by what is preferred. */
function scan(rig: AxleContext, config: AxleConfig, kpraMax: number | null) {
  const longest = config.trailer_length_in - 48;
  // A rig whose fifth wheel can't move is tried at notch 0 alone.
  const [mostHoles, mostNotches] = [Math.floor((longest - 360) / config.hole_in), rig.can_fifth ? 12 : 0];
  const keys: number[][] = [];
  for (let h = -mostHoles; h <= mostHoles; h += 1) {
    const kpra = config.kpra_in + h * config.hole_in;
    for (let n = -mostNotches; n <= mostNotches && kpra >= 360 && kpra <= longest; n += 1) {
      const isLegal = evaluate(rig, config, kpra, rig.fifth0 + 2 * n, kpraMax).ok;
      // The order of the parts is the order of preference: fewest moves in all, then fewest
      // notches, then fewest holes, then forward before back. Adding 0 turns a -0 from the loop's
      // start into 0, which toEqual tells apart.
      if (isLegal) keys.push([Math.abs(h) + Math.abs(n), Math.abs(n), Math.abs(h), h + 0, n + 0]);
    }
  }
  // The first part that differs decides. A slide of 3 holes beats 2 holes and 1 notch: both are 3
  // moves, but it needs no notch.
  keys.sort((a, b) => a.map((part, index) => part - (b[index] ?? 0)).find(Boolean) ?? 0);
  return keys[0]?.slice(3) ?? null;
}

test('the search’s shortcuts find what trying every position finds', () => {
  // A fixed seed gives the same 400 rigs on every run, so a failure can be repeated. Adding or
  // reordering calls of between changes the rigs that follow.
  let seed = 1;
  const between = (least: number, most: number) => {
    seed = (seed * 48_271) % 2_147_483_647;
    // Both ends are included: 4 to 8 gives five possible values.
    return least + (seed % (most - least + 1));
  };
  let withBothMoves = 0;
  for (let round = 0; round < 400; round += 1) {
    const setup = { wheelbase_in: between(150, 280), kpra_in: between(340, 560), hole_in: between(4, 8) };
    const config = { ...AXLE_DEFAULTS, ...setup };
    const wtr = between(52_000, 63_000);
    const weights = { s0: between(9500, 12_000), d0: between(7000, 9000), wtr, moment: wtr * between(200, 290) };
    // Every fifth round, starting with the first, locks the fifth wheel. Every third one sets a
    // kingpin limit of 480.
    const rig = { ...weights, fifth0: between(-6, 30), can_fifth: round % 5 > 0, check_king: true };
    const kpraMax = round % 3 ? null : 480;
    const found = searchSlide(rig, config, kpraMax);
    // When no position is legal, both sides must be null.
    expect(found && [found.holes, found.notches]).toEqual(scan(rig, config, kpraMax));
    if (found?.holes && found.notches) withBothMoves += 1;
  }
  // Guards the test itself: without enough answers that combine holes and notches, the harder part
  // of the search would go unchecked.
  expect(withBothMoves).toBeGreaterThan(40);
});

// A plan needs its own weights, so switching to ticket leaves it incomplete. The longest trailer,
// 1,200 inches, is still accepted. Unreadable text blocks only a field that the mode uses, so the
// one in steer does no harm here.
test.each([
  [{}, true],
  [{ load_lbs: 0 }, true],
  [{ load_lbs: null }, false],
  [{ mode: 'ticket' as const }, false],
  [{ wheelbase_in: 0 }, false],
  [{ trailer_length_in: 1200 }, true],
  [{ trailer_length_in: 1212 }, false],
  [{ hole_in: 0 }, false],
  [{ unreadable: { load_lbs: '34.5' } }, false],
  [{ unreadable: { steer: '12.1' } }, true],
])('a filled plan with %j is ready: %s', (changes, isReady) => {
  expect(axleReady({ ...defaultAxleForm(), ...plan, ...changes })).toBe(isReady);
});

test('a plan is weighed with the form’s load center, setup and rules', () => {
  const form = { ...defaultAxleForm(), ...plan, load_lbs: 44_000, load_center_pct: 40, kpra_in: 462, state: 'CA' };
  // The same weights as under 'heavy drives', with the tandem already at the 462 suggested there,
  // so the suggested weights must come back.
  expect(computeAxles(toAxleInput(form)).axles).toMatchObject({ drive: 33_661, trailer: 30_989, kpra_max_in: 480 });
});

test('a ticket’s missing bobtail weights are not taken for 0', () => {
  const input = toAxleInput({ ...defaultAxleForm(), ...ticket, mode: 'ticket' });
  expect(computeAxles(input).per_notch_lbs).toBeNull();
});

// Broken JSON gives the defaults. In the second row the unknown mode and the values of a wrong
// type keep theirs, 0 is a real value and stays, and the unknown name is dropped.
test.each([
  ['{"mode":', {}],
  [
    '{"mode":"scale","state":4,"steer":"abc","load_center_pct":null,"hole_in":4,"drive":0,"old":1}',
    { hole_in: 4, drive: 0 },
  ],
  ['{"mode":"ticket","state":"CA"}', { mode: 'ticket', state: 'CA' }],
  ['{"load_lbs":34,"unreadable":{"load_lbs":"34.5"}}', { load_lbs: 34, unreadable: { load_lbs: '34.5' } }],
])('the stored form %s', (stored, kept) => {
  kv.set('axle.form.v1', stored);
  expect(loadAxleForm()).toEqual({ ...defaultAxleForm(), ...kept });
});

// The first and last rows cover the clamps, for a weight below zero and a limit of zero.
test.each([
  [-5, 12_000, 0, colors.success],
  [11_640, 12_000, 0.97, colors.success],
  [12_000, 12_000, 1, colors.warning],
  [12_001, 12_000, 1, colors.danger],
  [0, 0, 0, colors.success],
])('the bar of %d lb against %d', (lbs, limit, share, color) => {
  expect(groupBar(lbs, limit)).toEqual({ share, color });
});
