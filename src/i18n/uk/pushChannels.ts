/*
 * Ukrainian names for the kinds of push notification, with hints on what each brings.
 */
import type { SlavicSection } from '../keys';

/**
 * Name and hint pair up by the last part of the key, as in loads and hint.loads; only «default»
 * has no hint.
 */
export const pushChannels: SlavicSection<'pushChannels'> = {
  'pushChannels.default': 'Інше',
  'pushChannels.hint.loads': 'Вантаж чи рейс призначено, скасовано або змінився час пікапа.',
  'pushChannels.hint.messages': 'Нові повідомлення від диспетчера та команди.',
  'pushChannels.hint.statements': 'Новий стейтмент готовий або виплачений.',
  'pushChannels.hint.trip_reminders': 'За годину до першого стопа, якщо ви ще не відмітилися.',
  'pushChannels.hint.updates': 'Оголошення від Tarvelo та вашої компанії.',
  'pushChannels.loads': 'Нові вантажі та зміни',
  'pushChannels.messages': 'Повідомлення',
  'pushChannels.statements': 'Стейтменти',
  'pushChannels.trip_reminders': 'Нагадування про початок рейсу',
  'pushChannels.updates': 'Новини та оголошення',
};
