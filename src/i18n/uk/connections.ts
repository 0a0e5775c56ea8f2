/*
 * Gives the Ukrainian wording for a driver's contacts: requests, invitations and recommendations.
 * Unlike the Russian section, it addresses the reader with the formal «ви».
 */
import type { SlavicSection } from '../keys';

/**
 * The relation labels are said by the person who recommends, about the driver. In recommendTitle
 * the name follows a colon, so it needs no declension. The title is tied to resume.recsEmpty in
 * translations.test.ts, which looks there for «Мо» and «знайо», the stems of «Мої знайомі».
 */
export const connections: SlavicSection<'connections'> = {
  'connections.accept': 'Прийняти',
  'connections.decline': 'Відхилити',
  'connections.empty': 'Тут ще нікого немає',
  'connections.emptyHint': 'Запросіть друзів або додайте знайомих, які вже є в застосунку.',
  'connections.message': 'Написати',
  'connections.recommend': 'Рекомендувати',
  'connections.recommendHint':
    'Рекомендацію буде видно в публічному профілі водія — перевізники читають її перед наймом.',
  'connections.recommendMin': 'Щонайменше 20 символів',
  'connections.recommendPlaceholder': 'Звідки знаєте цю людину, що їй добре вдається, чи працювали б разом знову…',
  'connections.recommendSave': 'Зберегти рекомендацію',
  'connections.recommendSaved': 'Дякуємо — ваша рекомендація вже в профілі.',
  'connections.recommendText': 'Ваша рекомендація',
  'connections.recommendTitle': 'Рекомендація: {{name}}',
  'connections.relation.dispatched_me': 'Я був диспетчером цього водія',
  'connections.relation.drove_for_me': 'Я був роботодавцем цього водія',
  'connections.relation.managed_me': 'Я був керівником цього водія',
  'connections.relation.other': 'Ми знайомі',
  'connections.relation.worked_together': 'Працювали разом',
  'connections.requests': 'Запити',
  'connections.title': 'Мої знайомі',
  'connections.viaInvite': 'За вашим запрошенням',
  'connections.yours': 'Ваші знайомі',
};
