import { memo, type ReactNode, useEffect, useState } from 'react';
import { FallsAlone } from '@/core/screen/FallsAlone';

/** More than a screen holds. */
const FIRST = 16;
/** More than a fling passes between two batches, and few enough not to hold up a tap. */
const BATCH = 12;

type Draw<Row> = (row: Row) => ReactNode;
type GrowingRowsProps<Row> = { rows: Row[]; keyOf: (row: Row) => string; children: Draw<Row> };

/**
 * Hundreds of rows inside a page that scrolls, where a list that recycles them can't stand. The first screenful is
 * there at once, and the others follow a batch a frame. Not as a transition: every step of a scroll would restart it.
 */
export function GrowingRows<Row>({ rows, keyOf, children }: GrowingRowsProps<Row>) {
  const [count, setCount] = useState(FIRST);
  const total = rows.length;
  useEffect(() => {
    if (count >= total) return;
    const frame = requestAnimationFrame(() => setCount(count + BATCH));
    return () => cancelAnimationFrame(frame);
  }, [count, total]);
  return rows.slice(0, count).map((row) => (
    <FallsAlone key={keyOf(row)}>
      <KeptRow row={row} draw={children} />
    </FallsAlone>
  ));
}

const DrawnRow = <Row,>({ row, draw }: { row: Row; draw: Draw<Row> }) => draw(row);
/** A batch costs its own rows only. */
const KeptRow = memo(DrawnRow) as typeof DrawnRow;
