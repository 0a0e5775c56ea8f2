/*
 * Gives the Ukrainian wording for setting up depreciation, with a short explanation of each
 * method.
 */
import type { SlavicSection } from '../keys';

/**
 * The method and methodHelp keys share their endings and have to be extended in pairs. The hybrid
 * help describes a sum of two parts: with $1,500 a month by time and a reserve of 5¢ a mile,
 * 10,000 miles add $500 and the month comes to $2,000. The reserve is entered in cents and the
 * price in dollars, as their labels say.
 */
export const depreciation: SlavicSection<'depreciation'> = {
  'depreciation.add': 'Додати',
  'depreciation.delete': 'Видалити амортизацію',
  'depreciation.empty': 'Амортизацію ще не налаштовано.',
  'depreciation.fields.lifetimeMiles': 'Ресурс у милях',
  'depreciation.fields.purchasePrice': 'Ціна купівлі ($)',
  'depreciation.fields.reserveCpm': 'Резерв (¢/mi)',
  'depreciation.fields.residual': 'Залишкова вартість ($)',
  'depreciation.fields.usefulLifeMonths': 'Строк служби (місяців)',
  'depreciation.method.hybrid': 'Змішана',
  'depreciation.method.manual_reserve': 'Свій резерв',
  'depreciation.method.per_mile': 'За милю',
  'depreciation.method.straight_line': 'Рівномірна',
  'depreciation.methodHelp.hybrid': 'Рівномірне списання за часом плюс резерв на знос за кожну милю.',
  'depreciation.methodHelp.manual_reserve':
    'Власний фіксований резерв на милю — найпростіший спосіб бачити рух грошей.',
  'depreciation.methodHelp.per_mile': 'Списує (ціна − залишкова вартість) за пройдені милі в межах усього ресурсу.',
  'depreciation.methodHelp.straight_line':
    'Розподіляє (ціна − залишкова вартість) порівну на всі місяці строку служби.',
  'depreciation.title': 'Амортизація',
};
