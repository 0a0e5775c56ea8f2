import { render, screen } from '@testing-library/react-native';
import { CabSummaryCard } from './CabSummaryCard';

test.each([
  [4, 4, 0, /^Ready for inspectionEvery required paper/],
  [3, 4, 0, /^3 of 4 required papersAdd the missing papers/],
  [4, 4, 1, /^4 of 4 required papersAdd the missing papers/],
  [0, 0, 0, /^0 of 0 required papers$/],
  [0, 0, 1, /^0 of 0 required papersAdd the missing papers/],
])('a cab with %i of %i required papers, and %i expired', (required_ok, required_total, expired, text) => {
  render(<CabSummaryCard summary={{ required_ok, required_total, expired, missing: 0, expiring: 0 }} />);
  expect(screen.getByTestId('cab-summary')).toHaveTextContent(text);
});
