/*
 * Gives the Russian wording for a person's lease and onboarding data, including the signed
 * documents.
 */
import type { SlavicSection } from '../keys';

/**
 * The key status is the caption of the field, while the statusLabel keys name its values. Their
 * endings, such as awaiting_signature, belong to the key and must stay as they are. The text
 * emptyHint covers onboarding that the office has not begun, which is a different case from a
 * failed load.
 */
export const personalData: SlavicSection<'personalData'> = {
  'personalData.docErrorBody': 'Не удалось скачать документ. Попробуйте ещё раз.',
  'personalData.docErrorTitle': 'Не удалось открыть',
  'personalData.edit': 'Изменить в онбординге',
  'personalData.effectiveDate': 'Действует с',
  'personalData.emptyHint': 'Ваши данные появятся здесь, когда офис начнёт ваш онбординг в этой компании.',
  'personalData.emptyTitle': 'Данных онбординга пока нет',
  'personalData.error': 'Не удалось загрузить ваши данные.',
  'personalData.lease': 'Договор лиза',
  'personalData.notReady': 'Ещё не подписан',
  'personalData.nothingYet': 'Пока ничего не добавлено.',
  'personalData.onboarding': 'Онбординг',
  'personalData.sectionTitle': 'Лиз и онбординг',
  'personalData.signedCopy': 'Подписанная копия',
  'personalData.status': 'Статус',
  'personalData.statusLabel.awaiting_signature': 'Ждёт подписи',
  'personalData.statusLabel.draft': 'Черновик',
  'personalData.statusLabel.signed': 'Подписан',
  'personalData.type': 'Тип',
};
