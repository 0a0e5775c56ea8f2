import { use } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

/** How much of the window's lower end the system's own bar takes. */
export const useBottomInset = (): number => use(SafeAreaInsetsContext)?.bottom ?? 0;
