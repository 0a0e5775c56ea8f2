/** Trucks and trailers from the side, facing right, on a canvas of 800 by 600 whose road lies at 470. */

const DARK = '#23272f';
const CHROME = '#d5dae3';
const GLASS = '#35506b';

/**
 * The position is the top left corner. The values go into the markup as they are, so a fill must
 * be free of quotes; this holds for the other helpers too.
 */
export const box = (x: number, y: number, width: number, height: number, fill: string, round = 0) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${round}" fill="${fill}"/>`;
export const disc = (x: number, y: number, r: number, fill: string) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}"/>`;
export const shape = (path: string, fill: string) => `<path d="${path}" fill="${fill}"/>`;
/**
 * The round ends reach half the stroke width beyond the path.
 */
export const line = (path: string, stroke: string, width: number) =>
  `<path d="${path}" fill="none" stroke="${stroke}" stroke-width="${width}" stroke-linecap="round"/>`;
/**
 * The index starts at 0, and the results are joined without a separator.
 */
export const times = (count: number, draw: (index: number) => string) =>
  Array.from({ length: count }, (_, index) => draw(index)).join('');

/** Paint with light falling on it from above. */
export const painted = (path: string, paint: string) => shape(path, paint) + shape(path, 'url(#gloss)');

/**
 * The center lies one radius above the road, so a wheel of any size stands on it: radius 40 gives
 * 430.
 */
const wheel = (x: number, r: number) => {
  const y = 470 - r;
  const rim = disc(x, y, r * 0.58, CHROME) + disc(x, y, r * 0.42, '#9aa3b2') + disc(x, y, r * 0.18, DARK);
  // The tire comes before the rim, which would otherwise be hidden under it.
  return disc(x, y, r, '#14171c') + rim;
};
const wheels = (r: number, ...centres: number[]) => centres.map((x) => wheel(x, r)).join('');

/**
 * Fills the right part of the canvas. The dark arch spans 590 to 696, so its middle is 643, where
 * truck puts the front wheel; the two must move together.
 */
const cab = (paint: string) =>
  box(424, 150, 13, 250, CHROME, 5) +
  painted('M440 420V232q0-18 18-18h84q16 0 23 15l32 73 94 17q22 4 23 26l2 75Z', paint) +
  shape('M476 234h62q7 0 10 7l26 61h-98Z', GLASS) +
  shape('M508 234h18l-30 68h-18Z', '#ffffff22') +
  line('M468 226v168h112v-86M480 322h20', '#00000044', 2.5) +
  box(576, 250, 10, 46, DARK, 4) +
  box(706, 332, 13, 68, CHROME, 4) +
  box(680, 358, 26, 14, '#fff3c4', 6) +
  shape('M590 424a54 54 0 0 1 106 0Z', DARK) +
  box(690, 404, 38, 30, CHROME, 7) +
  box(452, 402, 124, 42, CHROME, 18) +
  line('M480 404v38M548 404v38', '#7d8696', 4);

/**
 * The top edge at 402 is the height on which the bodies rest.
 */
const chassis = `${box(92, 402, 520, 22, DARK)}${box(84, 410, 8, 50, DARK)}`;
/**
 * Makes a drawing function from a body alone. The cab is drawn after the body and hides its right
 * end, so a body may reach under it. The rear wheels are 90 apart with a radius of 40, which
 * leaves a gap of 10.
 */
const truck = (body: (paint: string) => string) => (paint: string) =>
  chassis + body(paint) + cab(paint) + wheels(40, 148, 238, 643);

/**
 * Stands on the chassis: its lower edge is at 402, its upper one at 386.
 */
const fifthWheel = shape('M140 402l16-16h84l8 16Z', '#59606e');
/**
 * Thin upright lines in translucent black, so they suit any paint. The dump body's six run from x
 * 120 to 370.
 */
const ribs = (from: number, count: number, step: number, top: number, height: number) =>
  times(count, (index) => line(`M${from + index * step} ${top}v${height}`, '#00000022', 3));

/**
 * A body that takes no paint, as for box and flatbed, keeps its own colors, and only the cab shows
 * the paint.
 */
export const TRUCKS = {
  sleeper: truck(
    (paint) =>
      fifthWheel +
      painted('M296 436V150q0-22 22-22h92q70 8 136 90H440v218Z', paint) +
      box(330, 236, 62, 44, GLASS, 8) +
      box(340, 160, 64, 22, GLASS, 8) +
      shape('M296 340l144-14v14l-144 22Z', '#ffffff55'),
  ),
  day_cab: truck(
    (paint) => fifthWheel + painted('M440 216v-54q56 4 100 54Z', paint) + box(340, 394, 84, 42, CHROME, 6),
  ),
  dump: truck((paint) => painted('M86 394V250h300l20-52h96v12h-84l-4 184Z', paint) + ribs(120, 6, 50, 262, 122)),
  box: truck(
    () => painted('M78 398V140h342v258Z', '#f5f7fa') + box(78, 386, 342, 12, '#9aa3b2') + ribs(135, 5, 57, 146, 236),
  ),
  flatbed: truck(() => box(76, 382, 346, 20, '#8a6a48') + box(406, 256, 14, 130, '#59606e')),
};

/**
 * The leg and two wheels that several trailers share; the foot ends on the road, 462 + 8 = 470.
 */
const running = `${box(590, 408, 12, 56, DARK)}${box(580, 462, 32, 8, DARK)}${wheels(32, 140, 212)}`;
/**
 * The last mark ends at 62 + 13 * 48 + 24 = 710, so a trailer that uses the tape must be longer
 * than that.
 */
const tape = times(14, (index) => box(62 + index * 48, 394, 24, 6, '#d43b2e'));
/**
 * The body starts at 54, and end is the x of its right edge, not its width.
 */
const van = (paint: string, end: number) =>
  painted(`M54 408V186h${end - 54}v222Z`, paint) + box(54, 390, end - 54, 18, CHROME) + tape + running;

/**
 * Trailers are drawn without a truck, so each brings its own wheels and support.
 */
export const TRAILERS = {
  dry_van: (paint: string) =>
    van(paint, 746) + ribs(112, 11, 58, 192, 194) + shape('M270 408h290l-26 44H290Z', '#aeb6c4'),
  // Ends at 716 instead of 746 to leave room for the cooling unit on its front.
  reefer: (paint: string) =>
    van(paint, 716) +
    painted('M716 204h22q16 0 16 18v98h-38Z', '#e6e9ef') +
    times(5, (index) => line(`M724 ${226 + index * 14}h22`, DARK, 4)) +
    box(430, 412, 100, 34, CHROME, 16) +
    line('M54 330q240 30 662-70', '#2f7fd1', 12),
  // The three loads end at 296 + 86 = 382, exactly on the deck.
  flatbed_semi: (paint: string) =>
    times(3, (index) => box(96 + index * 208, 296, 186, 86, '#d9b27c', 3) + ribs(136 + index * 208, 2, 104, 296, 86)) +
    painted('M50 382h700v22H620l-90 24H290l-40-24H50Z', paint) +
    tape +
    running,
  // The deck rises by 44 at x 550. It has three smaller wheels instead of the shared pair.
  drop_deck: (paint: string) =>
    painted('M50 396h500v-44h200v22H580l-14 50H50Z', paint) +
    line('M54 398 30 310', DARK, 12) +
    box(620, 374, 12, 96, DARK) +
    wheels(26, 130, 192, 254),
  // The lid is drawn before the tank, which covers its lower part. The ends are half circles of
  // radius 76, half the tank's height of 152.
  tank: (paint: string) =>
    box(90, 388, 620, 20, DARK) +
    box(370, 224, 70, 22, '#7d8696', 5) +
    painted('M130 240h540a76 76 0 0 1 0 152H130a76 76 0 0 1 0-152Z', paint) +
    ribs(170, 5, 116, 242, 148) +
    line('M120 276h560', '#ffffff88', 9) +
    running,
};

/**
 * In neither table, so picturesOf gives it two views instead of a walk around.
 */
export const forklift = (paint: string) =>
  line('M300 340V190h150l40 150', DARK, 12) +
  box(330, 270, 22, 70, DARK, 8) +
  painted('M210 430v-76q0-30 30-30h100l30 36h140v70Z', paint) +
  line('M536 130v326h150', '#59606e', 16) +
  box(556, 340, 122, 104, '#c99a5b', 3) +
  wheels(42, 280, 466);
