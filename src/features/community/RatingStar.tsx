/*
 * Draws one star, filled in the warning colour or as a pale outline; filled by default.
 */
import { colors, Star } from '@/kit';

export const STARS = [1, 2, 3, 4, 5];

export const RatingStar = ({ size, isFilled = true }: { size: number; isFilled?: boolean }) => (
  <Star
    size={size}
    color={isFilled ? colors.warning : colors.hairline3}
    fill={isFilled ? colors.warning : 'none'}
    strokeWidth={1.9}
  />
);
