const TILE = 64;

/** `glyph` is one of eight, `x` and `y` are its centre, and `turn` is in degrees, clockwise. */
export type WallpaperCell = { number: number; glyph: number; x: number; y: number; turn: number };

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
