import { onHandOver } from '@/core/session/ownWork';
import { replaceReminder } from './reminder';
import { loadParking } from './store';

const HOUR_MS = 3_600_000;

/** The phone's one reminder is for the truck of whoever has it now. */
onHandOver(() => {
  const reminderAt = loadParking().active?.reminderAt;
  void replaceReminder(reminderAt ? (Date.parse(reminderAt) - Date.now()) / HOUR_MS : 0);
});
