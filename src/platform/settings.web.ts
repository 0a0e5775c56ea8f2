// The settings are read at every start, and `window.tarvelo` has to be there from then on.
import './simulator.web';
import { buildSettings } from './buildSettings';

export const settings = buildSettings(window.location.origin);
