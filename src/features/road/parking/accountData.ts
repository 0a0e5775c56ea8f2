import { registerAccountData } from '@/core/session/accountData';
import { replaceReminder } from './reminder';
import { forgetParking } from './store';

registerAccountData('parking', async () => {
  await replaceReminder(0);
  await forgetParking();
});
