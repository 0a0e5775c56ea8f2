/*
 * Ukrainian texts for the first run: slides on finances, jobs and per diem, the choice between
 * company driver and owner-operator, and the forms for a truck and a trailer. They address the
 * reader as «ти», where the account texts, for one, use «ви».
 */
import type { SlavicSection } from '../keys';

/**
 * Some texts make promises that the screens have to keep: only the unit number is required for a
 * truck, and the kind of user can be changed later in the settings. The trailer text quotes a
 * section name, «Мій еквіпмент», and goes stale if that is renamed.
 */
export const onboarding: SlavicSection<'onboarding'> = {
  'onboarding.back': 'Назад',
  'onboarding.continue': 'Продовжити',
  'onboarding.finance.body':
    'Записуй вантажі й витрати за секунди. Гросс, чистий дохід і вартість милі — без жодних таблиць.',
  'onboarding.finance.title': 'Твої фінанси в одному місці',
  'onboarding.getStarted': 'Почати',
  'onboarding.jobs.body':
    'Подавайся до перевірених перевізників зі збереженим профілем — без заповнення тієї самої анкети щоразу.',
  'onboarding.jobs.title': 'Краща робота одним дотиком',
  'onboarding.perdiem.body':
    'Ми автоматично рахуємо твої дні поза домом — це до $17–22к/рік податкових відрахувань, які більшість застосунків пропускає.',
  'onboarding.perdiem.title': 'Per diem рахуємо за тебе',
  'onboarding.skip': 'Пропустити',
  'onboarding.trailer.body':
    'Маєш власний трейлер? Додай його зараз або пропусти — це можна зробити пізніше в розділі «Мій еквіпмент».',
  'onboarding.trailer.save': 'Додати трейлер',
  'onboarding.trailer.skip': 'У мене немає трейлера',
  'onboarding.trailer.title': 'Твій трейлер',
  'onboarding.truck.body':
    'Обовʼязковий лише номер юніта. VIN, номерний знак і решту додаси, коли документи будуть під рукою.',
  'onboarding.truck.save': 'Зберегти й продовжити',
  'onboarding.truck.title': 'Твій трак',
  'onboarding.userType.body': 'Обери варіант, щоб продовжити, — потім його можна змінити в налаштуваннях.',
  'onboarding.userType.driver': 'Працюєш на перевізника: вантажі, оплата й вакансії.',
  'onboarding.userType.owner_operator': 'Маєш власний трак: витрати, прибуток і еквіпмент.',
  'onboarding.userType.title': 'Ти водій компанії чи owner-operator?',
};
