/*
 * Registers the removal of the stored widget snapshot under the 'sign-out' event.
 */
import { registerAccountData } from '@/core/session/accountData';
import { kv } from '@/platform/storage/kv';
import { WIDGET_SNAPSHOT_KEY } from './week/widgetSnapshot';

registerAccountData('widget snapshot', () => kv.remove(WIDGET_SNAPSHOT_KEY), 'sign-out');
