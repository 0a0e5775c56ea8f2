/*
 * Ukrainian texts for a driver's lease and onboarding data, including what shows before the office
 * has begun the onboarding.
 */
import type { SlavicSection } from '../keys';

/**
 * «error» is about loading the data as a whole, the two docError texts about opening a single
 * document. The last part of a statusLabel key is the status itself, from draft to signed.
 */
export const personalData: SlavicSection<'personalData'> = {
  'personalData.docErrorBody': 'Не вдалося завантажити документ. Спробуйте ще раз.',
  'personalData.docErrorTitle': 'Не вдалося відкрити',
  'personalData.edit': 'Змінити в онбордингу',
  'personalData.effectiveDate': 'Діє з',
  'personalData.emptyHint': 'Ваші дані зʼявляться тут, щойно офіс розпочне ваш онбординг у цій компанії.',
  'personalData.emptyTitle': 'Даних онбордингу ще немає',
  'personalData.error': 'Не вдалося завантажити ваші дані.',
  'personalData.lease': 'Договір lease',
  'personalData.notReady': 'Ще не підписано',
  'personalData.nothingYet': 'Ще нічого не додано.',
  'personalData.onboarding': 'Онбординг',
  'personalData.sectionTitle': 'Lease та онбординг',
  'personalData.signedCopy': 'Підписана копія',
  'personalData.status': 'Статус',
  'personalData.statusLabel.awaiting_signature': 'Чекає на підпис',
  'personalData.statusLabel.draft': 'Чернетка',
  'personalData.statusLabel.signed': 'Підписано',
  'personalData.type': 'Тип',
};
