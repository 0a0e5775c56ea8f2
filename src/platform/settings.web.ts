import { buildSettings } from './buildSettings';

export const settings = buildSettings(window.location.origin);
