/*
 * Lays out a unit's page: photo, facts, section tiles and finance block, and the skeleton for it.
 * The facts, tiles and finance block are keyed by ulid and start over when the pager swaps the
 * unit, while the photo card stays mounted.
 */
import { Fragment, useState } from 'react';
import { Later, radius, Skeleton } from '@/kit';
import { FinanceBlock } from '../finance/FinanceBlock';
import { HistoryTile } from '../history/HistoryTile';
import { PhotoCard, usePhotoFrame } from '../photos/PhotoCard';
import { PhotosTile } from '../photos/PhotosTile';
import type { OwnUnit, Unit } from '../records';
import { DocumentsTile } from '../tiles/DocumentsTile';
import { MaintenanceTile } from '../tiles/MaintenanceTile';
import { PtiTile } from '../tiles/PtiTile';
import { ServiceTile } from '../tiles/ServiceTile';
import { InfoGrid } from './InfoGrid';

type UnitBodyProps = { own: OwnUnit; pagerUnits: Unit[]; onSwapUnit: (ulid: string) => void; opensCosts: boolean };

export function UnitBody({ own, opensCosts, ...pager }: UnitBodyProps) {
  // Held outside the keyed Fragment, so an expanded finance block stays expanded for the next
  // unit. The prop gives only the starting value; changing it later has no effect.
  const [expanded, setExpanded] = useState(opensCosts);
  return (
    <>
      <PhotoCard own={own} {...pager} />
      {/* Built afresh for each unit: nothing that was typed for one may be saved to the next. */}
      <Fragment key={own.unit.ulid}>
        <InfoGrid own={own} />
        <SectionTiles own={own} />
        <Later>
          <FinanceBlock own={own} expanded={expanded} onExpand={setExpanded} />
        </Later>
      </Fragment>
    </>
  );
}

type TileName = 'documents' | 'photos' | 'service' | 'maintenance' | 'pti' | 'history';

/** One tile is open at a time. */
function SectionTiles({ own: { type, unit } }: { own: OwnUnit }) {
  // One name instead of a flag per tile, so two can't be open together. A new unit starts with
  // none open.
  const [opened, setOpened] = useState<TileName | null>(null);
  const unitNumber = unit.unit_number ?? '';
  // Builds the props that the tiles share. With service open, pressing pti replaces the name and
  // so closes service in the same step; pressing service again sets null.
  const tile = (name: TileName) => ({
    unitType: type,
    ulid: unit.ulid,
    open: opened === name,
    onToggle: () => setOpened(opened === name ? null : name),
  });
  return (
    <>
      <DocumentsTile {...tile('documents')} unitNumber={unitNumber} />
      <PhotosTile {...tile('photos')} unit={unit} />
      <ServiceTile {...tile('service')} unitNumber={unitNumber} />
      <MaintenanceTile {...tile('maintenance')} />
      <PtiTile {...tile('pti')} unitNumber={unitNumber} />
      <Later>
        <HistoryTile {...tile('history')} />
      </Later>
    </>
  );
}

export function DetailSkeleton() {
  // The first placeholder takes its height from the photo card's module, so it follows the photo
  // frame instead of repeating a number.
  const { height } = usePhotoFrame();
  return (
    <>
      <Skeleton height={height} radius={radius.card} />
      <Skeleton height={72} radius={radius.card} />
      <Skeleton height={64} radius={radius.card} />
      <Skeleton height={64} radius={radius.card} />
    </>
  );
}
