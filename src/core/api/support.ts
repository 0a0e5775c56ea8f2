import { isDemo } from '@/demo/switches';

/** Features whose screens exist and whose back end doesn't yet. */
const unsupported = ['connections', 'employments'];

export const coreSupports = (feature: string): boolean => isDemo() || !unsupported.includes(feature);
