import { FallsAlone } from '@/core/screen/FallsAlone';
import { Card } from '@/kit';
import type { Load } from '../records';
import { StopRow } from './StopRow';
import { timelineStops } from './timelineStops';

/** All stops of a load or of its trip, with what is to be done at the current one. */
export function StopsTimeline({ load, ownStops = false }: { load: Load; ownStops?: boolean }) {
  const rows = timelineStops(load, ownStops);
  if (rows.length === 0) return null;
  return (
    <Card testID="stops-timeline">
      {rows.map((row) => (
        <FallsAlone key={row.index}>
          <StopRow load={load} row={row} before={rows[row.index - 1]} isLast={row.index === rows.length - 1} />
        </FallsAlone>
      ))}
    </Card>
  );
}
