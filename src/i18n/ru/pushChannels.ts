/*
 * Gives the Russian names of the push notification channels, with a hint on what arrives through
 * each.
 */
import type { SlavicSection } from '../keys';

/**
 * Each channel has a name and a hint under the same ending, except default, which has a name
 * alone. The hour before the first stop is written out in the reminder hint, so it must follow any
 * change of timing.
 */
export const pushChannels: SlavicSection<'pushChannels'> = {
  'pushChannels.default': 'Другое',
  'pushChannels.hint.loads': 'Груз или рейс назначен, отменён или изменилось время погрузки.',
  'pushChannels.hint.messages': 'Новые сообщения от вашего диспетчера и команды.',
  'pushChannels.hint.statements': 'Новый расчёт готов или выплачен.',
  'pushChannels.hint.trip_reminders': 'За час до первого стопа, если вы ещё не отметились.',
  'pushChannels.hint.updates': 'Объявления от Tarvelo и вашей компании.',
  'pushChannels.loads': 'Новые грузы и изменения',
  'pushChannels.messages': 'Сообщения',
  'pushChannels.statements': 'Расчёты',
  'pushChannels.trip_reminders': 'Напоминания о начале рейса',
  'pushChannels.updates': 'Новости и объявления',
};
