import { Card, type CardProps, spacing } from '@/kit';

/** A card without room above and below its rows, which bring their own. */
export const RowsCard = (card: Omit<CardProps, 'padded' | 'style'>) => (
  <Card padded={false} {...card} style={{ paddingHorizontal: spacing.screen }} />
);
