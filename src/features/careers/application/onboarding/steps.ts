import type { Translate } from '@/i18n/i18n';
import type { CarrierOnboarding } from '../records';

export const progressText = ({ completed, done, total }: CarrierOnboarding, t: Translate) =>
  completed ? t('application.onboarding.completed') : t('application.onboarding.progress', { done, total });

export const sectionOf = ({ sections }: CarrierOnboarding, key: string) =>
  sections.find((section) => section.key === key);

/** The key may come from a link, and be "constructor". */
export const uploadOf = ({ uploads }: CarrierOnboarding, key: string) =>
  Object.hasOwn(uploads, key) ? uploads[key] : undefined;

/** What a step leads to. The order matters: a carrier may give a form or an upload any key. */
export function stepTarget(onboarding: CarrierOnboarding, key: string) {
  if (sectionOf(onboarding, key)) return 'section';
  if (key === 'application') return 'submit';
  if (uploadOf(onboarding, key)) return 'upload';
  return key === 'sign' && onboarding.awaiting_signature ? 'sign' : null;
}
