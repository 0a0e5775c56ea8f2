import type { LoadDocument } from '../records';

type Type = LoadDocument['type'];
type Stage = LoadDocument['photo_stage'];

/** Every photo that doesn't show the delivery counts as one from the pickup. */
export const isPickupShot = (type: Type, stage: Stage): boolean => type === 'photo' && stage !== 'delivery';

export const isDeliveryShot = (type: Type, stage: Stage): boolean =>
  type === 'pod' || (type === 'photo' && stage === 'delivery');
