/*
 * Gives the Russian wording for a new user's first steps: pages that present the app, the choice
 * of how the user works, and the forms for a truck and a trailer. The texts address the reader
 * with the informal «ты».
 */
import type { SlavicSection } from '../keys';

/**
 * The trailer text names the section where a trailer can be added later, and translations.test.ts
 * expects it to contain the stems of equipment.title, so renaming that section means changing this
 * sentence too. The truck text says that only the unit number is required, and the per diem text
 * quotes a yearly range; both are fixed wording that does not follow the form or the rates.
 */
export const onboarding: SlavicSection<'onboarding'> = {
  'onboarding.back': 'Назад',
  'onboarding.continue': 'Продолжить',
  'onboarding.finance.body':
    'Записывай грузы и расходы за секунды. Смотри gross, net и стоимость мили без всяких таблиц.',
  'onboarding.finance.title': 'Твои финансы в одном месте',
  'onboarding.getStarted': 'Начать',
  'onboarding.jobs.body':
    'Откликайся на вакансии проверенных перевозчиков с готовым профилем — не заполняя одну и ту же анкету заново.',
  'onboarding.jobs.title': 'Лучшие вакансии в одно касание',
  'onboarding.perdiem.body':
    'Мы сами считаем твои дни в дороге — это до $17–22к/год вычетов, которые упускает большинство приложений.',
  'onboarding.perdiem.title': 'Per diem посчитаем за тебя',
  'onboarding.skip': 'Пропустить',
  'onboarding.trailer.body':
    'Ездишь со своим трейлером? Добавь его сейчас или пропусти — это можно сделать позже в разделе «Моя техника».',
  'onboarding.trailer.save': 'Добавить трейлер',
  'onboarding.trailer.skip': 'У меня нет трейлера',
  'onboarding.trailer.title': 'Твой трейлер',
  'onboarding.truck.body':
    'Обязателен только номер юнита. VIN, номерной знак и остальное добавишь, когда документы будут под рукой.',
  'onboarding.truck.save': 'Сохранить и продолжить',
  'onboarding.truck.title': 'Твой трак',
  'onboarding.userType.body': 'Выбери вариант, чтобы продолжить, — потом его можно сменить в настройках.',
  'onboarding.userType.driver': 'Ты работаешь на перевозчика: грузы, выплаты и вакансии.',
  'onboarding.userType.owner_operator': 'У тебя свой трак: расходы, прибыль и техника.',
  'onboarding.userType.title': 'Как ты работаешь?',
};
