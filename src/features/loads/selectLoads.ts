import type { Load } from './records';

const CLOSED = ['delivered', 'completed', 'cancelled', 'rejected'];

type WithStatus = Pick<Load, 'status'>;

/** A draft is the office's own until it is assigned. */
export const isVisibleToDriver = ({ status }: WithStatus): boolean => status !== 'draft';

/** False for a load on which nothing is left to do. */
export const isActiveLoad = ({ status }: WithStatus): boolean => !CLOSED.includes(status ?? '');

/** A load that nobody will drive. Some are paid all the same, and have a statement. */
export const isCalledOff = ({ status }: WithStatus): boolean => status === 'cancelled' || status === 'rejected';

export const pickActiveLoads = (loads: readonly Load[]): Load[] =>
  loads.filter((load) => isVisibleToDriver(load) && isActiveLoad(load));

/** The loads that the history is made of. */
export const pickFinishedLoads = (loads: readonly Load[]): Load[] => loads.filter((load) => !isActiveLoad(load));
