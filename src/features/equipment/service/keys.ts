import { equipmentKeys } from '../keys';
import { ptiKeys } from '../pti/keys';

const all = ['service-schedule'] as const;

export const serviceScheduleKeys = {
  all,
  unit: (ulid: string) => [...all, 'unit', ulid] as const,
  due: [...all, 'due'] as const,
};

/** What a change of a plan or a reading touches: the server works a truck's odometer and due states out of both. */
export const SERVICE_ROOTS = [all, equipmentKeys.all, ptiKeys.all];
