/*
 * Serves drawings whose whole content follows from their address: subject, paint, scene and view.
 * The function pictureOf writes such an address, the route takes it apart again, and draw puts
 * background, shadow and subject together on each request. Nothing is stored, so the form of the
 * address must change in both places at once.
 */
import type { FastifyInstance } from 'fastify';
import { fileOrigin } from '@/demo/origin';
import { notFound } from '../../http/refusal';
import { cabInside, GOODS, PREMISES } from './goods';
import { box, disc, forklift, line, shape, TRAILERS, TRUCKS, times } from './vehicles';

/** The photos of the sample listings are drawn when they are asked for; the address says what they show. */

const OUTDOORS = { ...TRUCKS, ...TRAILERS, ...PREMISES, forklift };
/**
 * The keys are the subjects that an address may name. They must consist of letters, digits and
 * underscores, since a hyphen separates the parts of the address.
 */
const SUBJECTS = { ...OUTDOORS, ...GOODS, inside: cabInside };

const PAINTS = {
  white: '#f4f6fa',
  black: '#2b2f38',
  gray: '#6f7887',
  silver: '#bcc4d0',
  red: '#c0302a',
  blue: '#1f55b5',
  green: '#22774c',
  yellow: '#f0b91f',
  orange: '#e8701a',
};

export type Subject = keyof typeof SUBJECTS;
export type Paint = keyof typeof PAINTS;

/** The top of the sky, its horizon, the far hills and the near ones. */
const LANDSCAPES = [
  ['#5b9fe0', '#dcedfb', '#9db8cc', '#6f9a62'],
  ['#56629f', '#fbc98d', '#c98d6b', '#94603f'],
  ['#8fb3cf', '#eef3f6', '#b4c4c9', '#58806c'],
  ['#3f8fd6', '#f7ecd2', '#d7b48a', '#b9a055'],
  ['#27386e', '#ee9c7a', '#7a5f84', '#464a68'],
] as const;

/**
 * Each view is a crop of the same drawing. Vehicles face right, so the front is the right part and
 * the rear the left. All crops are 4 to 3 like the picture, so nothing is stretched or padded.
 */
const VIEWS = { side: '0 0 800 600', other: '0 0 800 600', front: '340 140 460 345', rear: '20 150 460 345' };
type View = keyof typeof VIEWS;

const fade = (id: string, top: string, bottom: string) =>
  `<linearGradient id="${id}" x2="0" y2="1"><stop stop-color="${top}"/><stop offset="1" stop-color="${bottom}"/></linearGradient>`;

function landscape(scene: number) {
  const [top, horizon, far, near] = LANDSCAPES[scene % LANDSCAPES.length] ?? LANDSCAPES[0];
  // A shift of 0 to 239 moves the sun, clouds, hills and road marks. Scene 7 gives 469 % 240 = 229
  // and the third set of colors. After 240 scenes the landscapes repeat.
  const shift = (scene * 67) % 240;
  const cloud = (x: number, y: number) => line(`M${x} ${y}h110M${x + 34} ${y - 16}h44`, '#ffffff77', 30);
  return (
    fade('sky', top, horizon) +
    box(0, 0, 800, 420, 'url(#sky)') +
    disc(120 + shift * 2, 96, 34, '#fffbe6cc') +
    cloud(40 + shift, 70) +
    cloud(640 - shift / 2, 120) +
    shape(`M0 330 ${90 + shift} 236l130 70 150-96 ${430 - shift} 130v90H0Z`, far) +
    shape(`M0 372q${160 + shift} -70 420 -6t380 -20v90H0Z`, near) +
    box(0, 420, 800, 180, '#59606c') +
    box(0, 420, 800, 6, '#8b929e') +
    times(6, (index) => box(index * 150 - shift / 4, 540, 84, 8, '#eadb9a'))
  );
}

/**
 * The same for every scene, so goods look alike whatever their number.
 */
const bench = `${fade('wall', '#eef1f6', '#c3cad6')}${box(0, 0, 800, 440, 'url(#wall)')}${box(0, 440, 800, 160, '#b0906a')}`;
const shadow = '<ellipse cx="400" cy="471" rx="350" ry="13" fill="#00000040"/>';

function draw(subject: Subject, paint: Paint, scene: number, view: View) {
  // Background first, then the shadow, then the subject, as later elements lie on top.
  const drawing = (subject in GOODS ? bench : landscape(scene)) + shadow + SUBJECTS[subject](PAINTS[paint]);
  // The other side is the mirror image: x becomes 800 - x, background included.
  const turn = view === 'other' ? 'matrix(-1 0 0 1 800 0)' : 'scale(1)';
  // The function painted refers to this gradient by its id, so it must be in every picture.
  const gloss = `<linearGradient id="gloss" x2="0" y2="1"><stop stop-color="#fff" stop-opacity=".3"/><stop offset=".45" stop-color="#fff" stop-opacity="0"/><stop offset="1" stop-opacity=".25"/></linearGradient>`;
  return `<svg xmlns="http://www.w3.org/2000/svg" width="800" height="600" viewBox="${VIEWS[view]}">${gloss}<g transform="${turn}">${drawing}</g></svg>`;
}

/**
 * The scene must be a whole number from 0 to 9999, or the route won't recognize the address.
 */
export const pictureOf = (subject: Subject, paint: Paint, scene: number, view: View = 'side') =>
  `${fileOrigin}/files/market/${subject}-${paint}-${scene}-${view}.svg`;

/** A walk around a vehicle; of anything else, one look from each side. */
export function picturesOf(subject: Subject, paint: Paint, scene: number): string[] {
  const isVehicle = subject in TRUCKS || subject in TRAILERS;
  const views: View[] = isVehicle ? ['side', 'front', 'other', 'rear'] : ['side', 'other'];
  const outside = views.map((view) => pictureOf(subject, paint, scene, view));
  // A truck gets five pictures, the last from inside the cab; a trailer gets four and everything
  // else two.
  return subject in TRUCKS ? [...outside, pictureOf('inside', paint, scene)] : outside;
}

/**
 * Counts own keys only, so that inherited names such as toString don't pass for a subject, and
 * narrows the key's type.
 */
const isIn = <T extends object>(table: T, key: string): key is string & keyof T => Object.hasOwn(table, key);

export function pictureRoutes(app: FastifyInstance) {
  app.get<{ Params: { name: string } }>('/files/market/:name', async ({ params }, reply) => {
    // The name day_cab-red-12-rear.svg yields the subject day_cab, red, scene 12 and the rear
    // view.
    const [, subject = '', paint = '', scene, view = ''] = /^(\w+)-(\w+)-(\d{1,4})-(\w+)\.svg$/.exec(params.name) ?? [];
    if (!isIn(SUBJECTS, subject) || !isIn(PAINTS, paint) || !isIn(VIEWS, view)) throw notFound();
    // The same address gives the same drawing, so a browser may keep it for a day.
    return reply
      .type('image/svg+xml')
      .header('Cache-Control', 'max-age=86400')
      .send(draw(subject, paint, Number(scene), view));
  });
}
