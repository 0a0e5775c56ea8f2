/**
 * Next and Back walk this array by index, in this order.
 */
export const WIZARD_STEPS = ['type', 'details', 'specs', 'photos', 'video', 'contact', 'promotion', 'preview'] as const;

export type WizardStep = (typeof WIZARD_STEPS)[number];
