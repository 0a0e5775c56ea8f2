/*
 * Offers the years as chips, turning numbers into the strings that the chips compare and back
 * again, and renders nothing when there is no second year to choose.
 */
import { Card, FrequencyChips } from '@/kit';

type YearChipsProps = { year: number; years: number[]; onChange: (year: number) => void };

export function YearChips({ year, years, onChange }: YearChipsProps) {
  if (years.length < 2) return null;
  return (
    <Card>
      <FrequencyChips
        options={years.map((offered) => ({ value: String(offered), label: String(offered) }))}
        value={String(year)}
        onChange={(chosen) => onChange(Number(chosen))}
        style={{ flexWrap: 'wrap' }}
      />
    </Card>
  );
}
