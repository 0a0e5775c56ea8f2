/*
 * Renders the summary card for given counts and checks its whole text. Heading and hint stand
 * without a space between them in the patterns, since the texts are joined as they are.
 */
import { render, screen } from '@testing-library/react-native';
import { CabSummaryCard } from './CabSummaryCard';

const slot = { type: 'registration', required: false, status: 'valid' } as const;

// One expired paper spoils even 4 of 4. With 0 of 0, a single slot is enough to be ready; without
// slots the `$` proves that no hint follows.
test.each([
  [4, 4, 0, 4, /^Ready for inspectionEvery required paper/],
  [3, 4, 0, 4, /^3 of 4 required papersAdd the missing papers/],
  [4, 4, 1, 4, /^4 of 4 required papersAdd the missing papers/],
  [0, 0, 0, 1, /^Ready for inspectionEvery required paper/],
  [0, 0, 1, 1, /^0 of 0 required papersAdd the missing papers/],
  [0, 0, 0, 0, /^0 of 0 required papers$/],
])('a cab with %i of %i required papers, and %i expired of %i', (required_ok, required_total, expired, count, text) => {
  const summary = { required_ok, required_total, expired, missing: 0, expiring: 0 };
  render(<CabSummaryCard cab={{ summary, slots: Array(count).fill(slot) }} />);
  expect(screen.getByTestId('cab-summary')).toHaveTextContent(text);
});
