/*
 * Joined once, when the module loads; `webUrl` is expected without a closing slash.
 */
import { settings } from '@/platform/settings';

export const TERMS_URL = `${settings.webUrl}/terms/`;
export const PRIVACY_URL = `${settings.webUrl}/privacy/`;
export const DATA_DELETION_URL = `${settings.webUrl}/data-deletion/`;
