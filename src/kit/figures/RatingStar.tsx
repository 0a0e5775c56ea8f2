/*
 * Draws one star of a rating, filled with its colour or, when it isn't filled, as an outline in
 * the hairline colour.
 */
import { Star } from '../theme/icons';
import { colors } from '../theme/tokens';

export const STARS = [1, 2, 3, 4, 5];

type RatingStarProps = { size: number; isFilled?: boolean; color?: string | undefined };

export const RatingStar = ({ size, isFilled = true, color = colors.warning }: RatingStarProps) => (
  <Star size={size} color={isFilled ? color : colors.hairline3} fill={isFilled ? color : 'none'} strokeWidth={1.9} />
);
