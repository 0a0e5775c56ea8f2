/*
 * Builds drawings as strings of SVG elements, mostly from a paint color. Later elements cover
 * earlier ones, so the order of the terms is the order of depth. The tables are kept apart because
 * the background depends on them: what is in GOODS stands before a bench, the premises and the cab
 * from inside before a landscape.
 */
import { box, disc, line, painted, shape, times } from './vehicles';

/** What is no vehicle: parts on a bench, a cab from inside, a workshop, an office. */

const around = (x: number, y: number, count: number, drawing: string) =>
  times(count, (index) => `<g transform="rotate(${(index * 360) / count} ${x} ${y})">${drawing}</g>`);

/**
 * The tread is one block at the top edge, 310 - 160 = 150, repeated every 10 degrees; the ten
 * bolts sit 66 from the center, every 36 degrees.
 */
const tire = (x: number) =>
  disc(x, 310, 160, '#191c22') +
  around(x, 310, 36, box(x - 4, 150, 8, 22, '#343a46')) +
  disc(x, 310, 96, '#d5dae3') +
  around(x, 310, 10, disc(x, 244, 11, '#59606e')) +
  disc(x, 310, 34, '#59606e');

/**
 * The keys become part of the picture addresses, so renaming one changes its address.
 */
export const GOODS = {
  turbo: (paint: string) =>
    disc(560, 360, 110, '#7a5a44') +
    disc(560, 360, 52, '#23272f') +
    painted('M320 160h280v92H440Z', '#8d95a3') +
    box(586, 150, 26, 112, paint, 6) +
    disc(320, 315, 155, '#8d95a3') +
    disc(320, 315, 96, '#2b2f38') +
    around(320, 315, 11, line('M320 315q34-40 8-86', '#d5dae3', 9)),
  // The left tire is drawn last and overlaps the right one between 340 and 460. The paint is
  // ignored.
  tires: () => tire(500) + tire(300),
  engine: (paint: string) =>
    painted('M190 420V230l30-50h380l24 50v190l-50 48H250Z', paint) +
    box(226, 140, 368, 52, '#23272f', 14) +
    times(6, (index) => line(`M${262 + index * 58} 226v56`, '#9aa3b2', 22)) +
    line('M250 290h330', '#9aa3b2', 28) +
    disc(170, 370, 62, '#59606e') +
    disc(170, 370, 22, '#d5dae3') +
    box(480, 340, 46, 90, '#f5f7fa', 10),
  tablet: (paint: string) =>
    box(190, 150, 420, 290, '#191c22', 26) +
    box(210, 170, 380, 250, '#eaf2fb', 10) +
    times(4, (index) => line(`M236 ${220 + index * 50}h328`, '#c5d3e6', 2)) +
    line('M236 220h70v100h120v50h60v-100h78', paint, 8) +
    box(330, 440, 140, 30, '#343a46', 6),
  straps: (paint: string) =>
    times(3, (index) => {
      // The three rolls have their centers at 220, 400 and 580.
      const x = 220 + index * 180;
      // The arcs ask for a radius of 1, too small for their ends, so SVG enlarges it to half the
      // distance. Two halves make a circle: the outer ring has radius 74, the inner one 26.
      return (
        disc(x, 380, 88, paint) +
        times(4, (ring) =>
          line(
            `M${x - 74 + ring * 16} 380a1 1 0 0 1 ${148 - ring * 32} 0a1 1 0 0 1 -${148 - ring * 32} 0`,
            '#00000033',
            3,
          ),
        )
      );
    }),
  shirt: (paint: string) =>
    painted('M330 120q70 56 140 0l150 74-42 86-58-26v212H280V254l-58 26-42-86Z', paint) +
    shape('M340 320v-56h70v16h30l22 22v18Z', '#ffffffcc'),
};

/** The windshield is a hole in the dark frame, through which the landscape shows. */
export const cabInside = (paint: string) =>
  shape('M0 0h800v600H0ZM70 70 30 330h740L730 70Z', '#1d2027').replace('/>', ' fill-rule="evenodd"/>') +
  painted('M0 600V350q400-70 800 0v250Z', '#343a46') +
  line('M0 470q400-50 800 0', paint, 8) +
  times(
    2,
    (index) => disc(190 + index * 110, 392, 42, '#11141a') + line(`M${190 + index * 110} 392l-18-24`, '#ff7a45', 4),
  ) +
  box(470, 350, 170, 92, '#7fb4e6', 8) +
  line('M245 350a135 135 0 1 0 1 0M116 490h258M245 490v110', '#11141a', 28) +
  disc(245, 490, 44, '#23272f');

/**
 * Both buildings stand on the road line at 470.
 */
export const PREMISES = {
  // The doors have 3, 4 and 5 slats, so each is pulled down further than the one to its left.
  workshop: (paint: string) =>
    painted('M90 470V220l310-70 310 70v250Z', '#e6e9ef') +
    line('M76 224l324-74 324 74', paint, 22) +
    times(
      3,
      (bay) =>
        box(130 + bay * 190, 280, 160, 190, '#23272f') +
        times(bay + 3, (slat) => box(130 + bay * 190, 280 + slat * 22, 160, 20, paint)),
    ),
  // The windows fill three rows of five: index 7 is column 2, row 1, at 372 and 244.
  office: (paint: string) =>
    painted('M210 470V140h380v330Z', '#e6e9ef') +
    box(196, 116, 408, 34, paint, 4) +
    times(15, (index) => box(238 + (index % 5) * 67, 176 + Math.floor(index / 5) * 68, 54, 48, '#5d86ad', 3)) +
    box(356, 392, 88, 78, '#35506b') +
    box(336, 380, 128, 14, paint),
};
