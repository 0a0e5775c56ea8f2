import type { SessionMode } from './status';
import type { UserType } from './user';
import { useSession } from './useSession';

/** What the screens offer to this kind of user. */
export type Capabilities = {
  canManageEquipment: boolean;
  showCalculator: boolean;
  expenseCategorySet: 'owner' | 'driver';
  showLumperTracker: boolean;
};

/** The mode belongs to what callers know about the user; no switch depends on it today. */
export function capabilitiesFor(userType: UserType, _mode: SessionMode, ownsEquipment = false): Capabilities {
  const canManageEquipment = userType === 'owner_operator' || ownsEquipment;
  return {
    canManageEquipment,
    showCalculator: canManageEquipment,
    expenseCategorySet: canManageEquipment ? 'owner' : 'driver',
    showLumperTracker: true,
  };
}

export function useCapabilities(): Capabilities {
  const { userType, mode, ownsEquipment } = useSession();
  return capabilitiesFor(userType, mode, ownsEquipment);
}
