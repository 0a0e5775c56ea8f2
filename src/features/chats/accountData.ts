/*
 * Registers the chats' two storage keys, and how to discard them.
 */
import { registerOwnWork } from '@/core/session/ownWork';
import { forgetLocalChats, MESSAGES_KEY, READ_KEY } from './team/deviceStore';

registerOwnWork('chat attachments', { keys: () => [MESSAGES_KEY, READ_KEY], discard: () => forgetLocalChats() });
