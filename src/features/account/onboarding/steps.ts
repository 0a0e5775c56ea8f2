import type { UserType } from '@/core/session/user';

export type OnboardingStep = 'type' | 'truck' | 'trailer' | 'slides';

/** What the user has already, also from before. */
type Owned = { truck: boolean; trailer: boolean };

export function afterType(userType: UserType, owned: Owned): OnboardingStep {
  if (userType === 'driver') return 'slides';
  return owned.truck ? afterTruck(owned) : 'truck';
}

export const afterTruck = (owned: Owned): OnboardingStep => (owned.trailer ? 'slides' : 'trailer');

/** Where the way back leads from the truck or the trailer. */
export const stepBefore = (step: 'truck' | 'trailer', owned: Owned): OnboardingStep =>
  step === 'trailer' && !owned.truck ? 'truck' : 'type';
