/*
 * Holds the vocabulary of tractor, coupling, brakes and paperwork, one group per lesson. Each row
 * becomes a Term, and the joined list supplies the wrong words and meanings for the questions. Two
 * of the groups also seed the sample learner's records, so changing them affects more than their
 * lessons.
 */
import { itemUlid, type Term } from '../items';

/**
 * The translation is a plain English paraphrase. It serves as an option in one question and as the
 * prompt in another, so it must not contain the headword.
 */
type Row = [tag: string, headword: string, ipa: string, translation: string, explain: string, example: string];

const terms = (...rows: Row[]) =>
  rows.map(([tag, headword, ipa, translation, explain, example_en]): Term => {
    // Every term is marked as a noun, so a verb would need a column of its own for the part of
    // speech.
    return { kind: 'term', ulid: itemUlid(tag), headword, ipa, part: 'noun', translation, explain, example_en };
  });

/**
 * These are also the items that start out due for review when a person has sample records.
 */
export const TRACTOR = terms(
  [
    'SLEEPER',
    'sleeper',
    '/ˈsliːpər/',
    'bed behind the seats',
    'The part of the cab where the driver rests.',
    'I spent ten hours in the sleeper.',
  ],
  [
    'STEER',
    'steer axle',
    '/ˈstɪr ˌæksəl/',
    'front axle',
    'The axle whose wheels turn with the steering wheel.',
    'The steer axle weighs 11,800 pounds.',
  ],
  [
    'BOBTAIL',
    'bobtail',
    '/ˈbɑːbteɪl/',
    'tractor without a trailer',
    'A tractor that runs with nothing behind it.',
    'Park the bobtail by the fence.',
  ],
);

/**
 * The first two rows are the answers already given in the sample learner's half-done lesson. Its
 * place is 4, a card and a question for each of the two, so their order matters.
 */
export const COUPLING = terms(
  [
    'FIFTH1',
    'fifth wheel',
    '/ˌfɪfθ ˈwiːl/',
    'trailer coupling',
    'The plate on the tractor that carries the front of the trailer.',
    'Grease the fifth wheel before you hook up.',
  ],
  [
    'KINGPIN',
    'kingpin',
    '/ˈkɪŋpɪn/',
    'coupling pin',
    'The steel pin under the trailer that locks into the tractor.',
    'Check that the jaws are closed around the kingpin.',
  ],
  [
    'LEGS',
    'landing gear',
    '/ˈlændɪŋ ɡɪr/',
    'trailer legs',
    'The legs that hold up a dropped trailer.',
    'Raise the landing gear all the way.',
  ],
);

export const BRAKES = terms(
  [
    'GLAD',
    'glad hands',
    '/ˈɡlæd hændz/',
    'air line couplers',
    'They join the air lines of tractor and trailer.',
    'One of the glad hands is leaking.',
  ],
  [
    'SLACK',
    'slack adjuster',
    '/ˈslæk əˌdʒʌstər/',
    'brake lever',
    'It keeps the brake shoes close to the drum.',
    'The slack adjuster moves less than an inch.',
  ],
  [
    'TANK',
    'air tank',
    '/ˈer tæŋk/',
    'store of compressed air',
    'It holds the air that works the brakes.',
    'Drain the air tank every day.',
  ],
);

export const PAPERS = terms(
  [
    'BOL',
    'bill of lading',
    '/ˌbɪl əv ˈleɪdɪŋ/',
    'freight paper',
    'It lists what you haul, from whom and to whom.',
    'Sign the bill of lading after you count.',
  ],
  [
    'LUMPER',
    'lumper',
    '/ˈlʌmpər/',
    'paid unloader',
    'A worker at the dock whom you pay to unload.',
    'Get a receipt from the lumper.',
  ],
  [
    'WAIT',
    'detention',
    '/dɪˈtenʃən/',
    'paid waiting time',
    'Pay for waiting at a dock beyond the free time.',
    'Detention starts after two hours.',
  ],
);

/**
 * A question needs two other terms from this pool to reach three options; with fewer, it would
 * simply show fewer.
 */
export const TERMS = [...TRACTOR, ...COUPLING, ...BRAKES, ...PAPERS];
