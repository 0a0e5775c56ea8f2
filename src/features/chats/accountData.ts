import { registerAccountData } from '@/core/session/accountData';
import { forgetLocalChats } from './team/deviceStore';

registerAccountData('chat attachments', () => forgetLocalChats());
