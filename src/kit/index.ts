/** The kit's one import point: everything outside `src/kit` imports from here. */
export * from './fonts';
export * from './icons';
export * from './tokens';
