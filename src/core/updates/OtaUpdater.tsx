import { useEffect } from 'react';
import { holdsUnsavedWork } from '@/core/api/heldWork';
import { foregroundState, onForegroundChange } from '@/platform/device/foreground';
import { isVisitingOtherApp } from '@/platform/device/otherApp';
import { updates } from '@/platform/device/updates';
import { createOtaUpdater } from './updateTiming';

/** Keeps the app's code new without the user noticing. */
export function OtaUpdater() {
  useEffect(() => (updates.isEnabled ? followUpdates() : undefined), []);
  return null;
}

function followUpdates(): () => void {
  const updater = createOtaUpdater(updates, Date.now, () => !holdsUnsavedWork() && !isVisitingOtherApp());
  void updater.check();
  let before = foregroundState();
  // Whoever comes back from the camera, a picker or a sign-in page goes on where the app sent them from.
  let wasSent = false;
  return onForegroundChange((state) => {
    if (before === 'active') wasSent = isVisitingOtherApp();
    else if (state === 'active' && !wasSent) void updater.resumed();
    before = state;
  });
}
