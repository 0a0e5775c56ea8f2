/*
 * Gives the Russian wording for setting up the depreciation of equipment: the input fields, the
 * methods and an explanation of each method.
 */
import type { SlavicSection } from '../keys';

/**
 * Each method ending occurs twice, under method and under methodHelp, so a new method needs both
 * texts. By the help texts, a price of $120,000 with a residual of $30,000 comes to $1,500 a month
 * over 60 months, or 18¢ a mile over 500,000 miles.
 */
export const depreciation: SlavicSection<'depreciation'> = {
  'depreciation.add': 'Добавить',
  'depreciation.delete': 'Удалить амортизацию',
  'depreciation.empty': 'Амортизация ещё не настроена.',
  'depreciation.fields.lifetimeMiles': 'Ресурс, mi',
  'depreciation.fields.purchasePrice': 'Цена покупки ($)',
  'depreciation.fields.reserveCpm': 'Резерв (¢/миля)',
  'depreciation.fields.residual': 'Остаточная стоимость ($)',
  'depreciation.fields.usefulLifeMonths': 'Срок службы (мес)',
  'depreciation.method.hybrid': 'Смешанный',
  'depreciation.method.manual_reserve': 'Свой резерв',
  'depreciation.method.per_mile': 'По пробегу',
  'depreciation.method.straight_line': 'Линейный',
  'depreciation.methodHelp.hybrid': 'Линейное списание по времени плюс резерв на износ за каждую милю.',
  'depreciation.methodHelp.manual_reserve': 'Вы сами задаёте резерв на милю — самый простой взгляд на cash-flow.',
  'depreciation.methodHelp.per_mile': 'Списывает (цена − остаток) за каждую пройденную милю в пределах ресурса.',
  'depreciation.methodHelp.straight_line': 'Равномерно делит (цена − остаток) на срок службы в месяцах.',
  'depreciation.title': 'Амортизация',
};
