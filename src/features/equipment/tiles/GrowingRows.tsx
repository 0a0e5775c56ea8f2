import { Fragment, type ReactNode, startTransition, useEffect, useState } from 'react';

/** More than a screen holds. */
const FIRST = 16;
const BATCH = 40;

type GrowingRowsProps<Row> = { rows: Row[]; keyOf: (row: Row) => string; children: (row: Row) => ReactNode };

/**
 * Hundreds of rows inside a page that scrolls, where a list that recycles them can't stand. The first screenful is
 * there at once, and the others follow in batches that give way to the user's touches.
 */
export function GrowingRows<Row>({ rows, keyOf, children }: GrowingRowsProps<Row>) {
  const [count, setCount] = useState(FIRST);
  const total = rows.length;
  useEffect(() => {
    if (count >= total) return;
    const timer = setTimeout(() => startTransition(() => setCount(count + BATCH)), 16);
    return () => clearTimeout(timer);
  }, [count, total]);
  return rows.slice(0, count).map((row) => <Fragment key={keyOf(row)}>{children(row)}</Fragment>);
}
