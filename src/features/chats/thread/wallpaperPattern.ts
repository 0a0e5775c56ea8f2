const TILE = 64;

/** `glyph` is one of eight, `x` and `y` are its centre, and `turn` is in degrees, clockwise. */
type WallpaperCell = { number: number; glyph: number; x: number; y: number; turn: number };

/** The icons of the pattern, centred on a grid whose odd rows are shifted by half a tile. */
export function wallpaperCells(width: number, height: number): WallpaperCell[] {
  const columns = Math.ceil(width / TILE) + 1;
  const rows = Math.ceil(height / TILE) + 1;
  return Array.from({ length: columns * rows }, (_, number) => {
    const row = Math.floor(number / columns);
    return {
      number,
      glyph: (5 * number + row) % 8,
      x: (number % columns) * TILE + (row % 2) * (TILE / 2),
      y: row * TILE,
      turn: ((number * 37) % 50) - 25,
    };
  });
}

const ring = (x: number, y: number, r: number) =>
  `M${x - r},${y}A${r} ${r} 0 1 0 ${x + r},${y}A${r} ${r} 0 1 0 ${x - r},${y}`;

/**
 * Outlines of 22 by 22 around their centre: a truck, a fuel pump, a pin, a package, a route, an arrow, a warehouse and
 * a speech bubble. Every point is absolute and written "x,y", so that it can be found and moved.
 */
const GLYPHS = [
  `M-7,5L-9,5 -9,-7 2,-7 2,5 -3,5M2,-4L6,-4 9,0 9,5 8,5M4,5L2,5${ring(-5, 5, 2)}${ring(6, 5, 2)}`,
  'M-9,9L3,9M-8,9L-8,-7 -6,-9 0,-9 2,-7 2,9M-8,-2L2,-2M2,1L5,1 5,5A2 2 0 0 0 9,5L9,-3 5,-7',
  `M0,9C-5,5 -7,1 -7,-2A7 7 0 0 1 7,-2C7,1 5,5 0,9${ring(0, -2, 2.5)}`,
  'M0,-9L8,-4.5 8,4.5 0,9 -8,4.5 -8,-4.5ZM-8,-4.5L0,0 8,-4.5M0,0L0,9M-4,-6.7L4,-2.2',
  `M-3,-6.5L5,-6.5A3.2 3.2 0 0 1 5,0L-5,0A3.2 3.2 0 0 0 -5,6.5L3,6.5${ring(-5.5, -6.5, 2.5)}${ring(5.5, 6.5, 2.5)}`,
  'M-9,-1L9,-9 1,9 -1,1Z',
  'M-9,8L-9,-4 0,-9 9,-4 9,8ZM-5,8L-5,-2 5,-2 5,8M-5,1.5L5,1.5M-5,5L5,5',
  'M-4,8A9 9 0 1 0 -8,4L-9,9Z',
];

const POINT = /(-?[\d.]+),(-?[\d.]+)/g;

const rounded = (value: number) => Math.round(value * 100) / 100;

/** The whole pattern as one path: over a hundred views, one for each icon, would hold up the messages. */
export function wallpaperOutline(width: number, height: number): string {
  const outlines = wallpaperCells(width, height).map(({ glyph, x, y, turn }) => {
    const angle = (turn * Math.PI) / 180;
    const [sin, cos] = [Math.sin(angle), Math.cos(angle)];
    return GLYPHS[glyph]?.replace(POINT, (_, across: string, down: string) => {
      const [dx, dy] = [Number(across), Number(down)];
      return `${rounded(x + dx * cos - dy * sin)},${rounded(y + dx * sin + dy * cos)}`;
    });
  });
  return outlines.join('');
}
