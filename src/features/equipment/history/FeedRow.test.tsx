/*
 * Checks the expiry badge of a document row at both ends of its range.
 */
import { render, screen } from '@testing-library/react-native';
import { FeedRow } from './FeedRow';

afterEach(() => jest.useRealTimers());

test.each([
  ['2026-05-09', 'Expired'],
  ['2026-05-10', 'Expires in 0d'],
  ['2026-06-08', 'Expires in 29d'],
  ['2026-06-09', undefined],
])('late on May 10 a paper that is good until %s has the badge %s', (date, badge) => {
  // Half an hour before midnight, a paper good until this same day must still count zero days and
  // not be expired.
  jest.useFakeTimers({ now: new Date(2026, 4, 10, 23, 30) });
  const paper = { id: 'doc-1', kind: 'document', docType: 'title', targetUlid: '1' } as const;
  render(<FeedRow event={{ ...paper, date, expiresAt: date }} onOpenPaper={() => {}} />);
  expect(screen.queryByText(/^Expire(d|s in)/)?.props.children).toBe(badge);
});
