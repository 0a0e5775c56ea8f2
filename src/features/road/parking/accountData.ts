import { registerOwnWork } from '@/core/session/ownWork';
import { replaceReminder } from './reminder';
import { forgetParking, loadParking, PARKING_KEY } from './store';

const HOUR_MS = 3_600_000;

registerOwnWork('parking', {
  keys: () => [PARKING_KEY],
  // The phone's one reminder is for the truck of whoever has it now.
  reread: () => {
    const reminderAt = loadParking().active?.reminderAt;
    void replaceReminder(reminderAt ? (Date.parse(reminderAt) - Date.now()) / HOUR_MS : 0);
  },
  discard: async () => {
    await replaceReminder(0);
    await forgetParking();
  },
});
