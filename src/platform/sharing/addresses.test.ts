import { isWebPage, mayOpen } from './addresses';

jest.mock('../settings', () => ({ settings: { apiUrl: 'http://localhost:4000', webUrl: '' } }));

test.each([
  ['https://maps.example/?q=1,2', true, true],
  ['HTTPS://maps.example', true, true],
  ['http://localhost:4000/auth/google/mobile?state=1', true, true],
  ['http://localhost:4000', true, true],
  ['http://localhost:40001/', false, false],
  ['http://localhost:4000@evil.example/', false, false],
  ['http://maps.example/', false, false],
  ['tel:911', true, false],
  ['sms:?body=Hi', true, false],
  ['mailto:a@b.example', true, false],
  ['whatsapp://send?text=Hi', true, false],
  ['intent://scan/#Intent;scheme=x;end', false, false],
  ['javascript:alert(1)', false, false],
  [' javascript:alert(1)//https://a.example', false, false],
  ['file:///data/data/app/secret', false, false],
  ['content://contacts/people', false, false],
  ['//maps.example', false, false],
  ['', false, false],
])('%s: may be opened %s, as a page %s', (url, opens, isPage) => {
  expect([mayOpen(url), isWebPage(url)]).toEqual([opens, isPage]);
});
