import { kv } from '@/platform/storage/kv';
import { sentBeside } from './sent';

test('what an earlier version has sent shows beside the answers that lack it', () => {
  const sent = [
    { item: { company: null, kind: 'status', action: 'arrived' }, knownTo: ['["loads","CL1"]'] },
    { item: { company: null, kind: 'status', action: 'departed' }, knownTo: [] },
  ];
  kv.set('tarvelo.sent_entries', JSON.stringify(sent));
  expect(sentBeside(['loads', 'CL1'])).toEqual([sent[1]?.item]);
  expect(sentBeside(['loads'])).toEqual(sent.map(({ item }) => item));
});
