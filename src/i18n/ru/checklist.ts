/*
 * Gives the Russian wording for checking a load's papers, seal and trailer. It is a flat map from
 * full key to text, with no logic of its own.
 */
import type { SlavicSection } from '../keys';

/**
 * {{seal}} appears in the request to check the seal and in the line that confirms the check, so
 * both show the same number. The endings of the trailerAction keys, such as drop_hook, belong to
 * the key and are not wording. Trade terms such as BOL and Drop & hook stay in Latin letters.
 */
export const checklist: SlavicSection<'checklist'> = {
  'checklist.addBol': 'Добавить BOL',
  'checklist.bol': 'BOL',
  'checklist.checkSeal': 'Сверьте пломбу {{seal}}',
  'checklist.leaveAnyway': 'Уехать без BOL',
  'checklist.noBolBody':
    'Выезд с погрузки без подписанного BOL — частая причина chargeback-ов. Сфотографировать его сейчас?',
  'checklist.noBolTitle': 'BOL ещё нет',
  'checklist.pod': 'POD',
  'checklist.reportProblem': 'Повреждение или проблема с пломбой',
  'checklist.saved': 'Сохранено',
  'checklist.seal': 'Пломба',
  'checklist.sealHint': 'Номер, напечатанный на пломбе на дверях трейлера.',
  'checklist.sealMatches': 'Совпадает',
  'checklist.sealMismatch': 'Не совпадает',
  'checklist.sealNumber': 'Номер пломбы',
  'checklist.sealOk': 'Пломба {{seal}} сверена',
  'checklist.sealPhoto': 'Фото пломбы',
  'checklist.takePhoto': 'Сделать фото',
  'checklist.tapToSet': 'Указать',
  'checklist.trailer': 'Трейлер',
  'checklist.trailerAction.drop': 'Отцеплен',
  'checklist.trailerAction.drop_hook': 'Drop & hook',
  'checklist.trailerAction.hook': 'Прицеплен',
  'checklist.trailerAction.live': 'Live load',
  'checklist.trailerNumber': 'Номер трейлера',
};
