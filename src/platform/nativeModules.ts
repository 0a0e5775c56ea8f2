import { requireOptionalNativeModule } from 'expo';

/** Ask before loading a package on demand: one that throws while it loads ends the app, whatever catches it. */
export const hasNativeModule = (name: string): boolean => requireOptionalNativeModule(name) !== null;
