import { focusManager, onlineManager } from '@tanstack/react-query';
import { onForegroundChange } from '@/platform/device/foreground';
import { onConnectivityChange } from '@/platform/network/connectivity';

/**
 * In the background nothing is asked of the server again, neither at intervals nor after a failure. Once the app is
 * back in front, or the connection is, what the screens show is read again where it has aged.
 */
focusManager.setEventListener((setFocused) => onForegroundChange((state) => setFocused(state === 'active')));
onlineManager.setEventListener(onConnectivityChange);
