import { onHandOver } from '@/core/session/ownWork';
import { renewReminder } from './reminder';
import { loadParking } from './store';

/** The phone's one reminder is for the truck of whoever has it now. */
onHandOver(() => void renewReminder(loadParking().active));
