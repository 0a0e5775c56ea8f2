/*
 * Ukrainian texts for actions that wait on the phone until they are sent: names for the queued
 * entries, their states, and what the driver reads when one is refused or the phone is full.
 */
import type { SlavicSection } from '../keys';

/**
 * fileGone and takenBack put {{entry}} in quotes after «запис», so a name such as «Прибув на стоп
 * 2» fits in without a case ending. The messages differ in what becomes of the entry: takenBack
 * has it back in the form, fileGone asks for it to be entered again. keptRefused quotes the
 * wording of queueTitle, so the two have to change together.
 */
export const offline: SlavicSection<'offline'> = {
  'offline.conflictBody': 'Статус вантажу змінився на сервері. Ми його оновили — перевірте і спробуйте ще раз.',
  'offline.conflictTitle': 'Не вдалося виконати дію',
  'offline.docConflictBody': 'Файл відхилено (можливо, він завеликий або не того типу). Спробуйте ще раз.',
  'offline.fileGone':
    'Не вдалося надіслати запис «{{entry}}»: його фото чи файлу вже немає на телефоні. Введіть його ще раз.',
  'offline.item.accident': 'Звіт про ДТП',
  'offline.item.arrived': 'Прибув на стоп {{n}}',
  'offline.item.delivered': 'Доставлено',
  'offline.item.departed': 'Виїхав зі стопа {{n}}',
  'offline.item.document': 'Документ · {{type}}',
  'offline.item.dvir': 'Огляд · {{unit}}',
  'offline.item.expense': 'Витрата · {{category}}',
  'offline.item.fuelLog': 'Пальне: {{gallons}} gal',
  'offline.item.loadException': 'Звіт про проблему',
  'offline.item.personalExpense': 'Витрата: {{category}}',
  'offline.item.personalLoad': 'Вантаж {{label}}',
  'offline.item.personalStatement': 'Стейтмент {{label}}',
  'offline.item.stopChecklist': 'Чекліст стопа {{n}}',
  'offline.item.trainingAttempt': 'Урок · {{label}}',
  'offline.item.unreadable': 'Пошкоджений запис',
  'offline.keptRefused':
    'Запис залишиться в розділі «Непередані дії», доки ви не повторите надсилання або не видалите його.',
  'offline.noRoomBody':
    'Введені дані не вдається зберегти на телефоні. Звільніть місце й не закривайте застосунок, доки все не буде надіслано.',
  'offline.noRoomTitle': 'На телефоні немає місця',
  'offline.pending': 'Непередані дії',
  'offline.queueEmpty': 'Усі дії передано.',
  'offline.queueTitle': 'Непередані дії',
  'offline.refused': 'Не прийнято',
  'offline.remove': 'Видалити',
  'offline.retryAll': 'Повторити всі',
  'offline.sending': 'Надсилаємо…',
  'offline.takenBack': 'Нічого не втрачено: запис «{{entry}}» повернуто у форму — виправте його й надішліть знову.',
  'offline.willRetry': 'Ще не надіслано — спробуємо знову',
};
