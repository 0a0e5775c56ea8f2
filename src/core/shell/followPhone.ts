import { focusManager } from '@tanstack/react-query';
import { onForegroundChange } from '@/platform/device/foreground';

/** While the app is in the background nothing is asked of the server again, neither at intervals nor after a failure. */
focusManager.setEventListener((setFocused) => onForegroundChange((state) => setFocused(state === 'active')));
