/*
 * Shows which way the money of a transaction went: a green arrow down for a credit, a dark arrow
 * up for any other direction. isRound changes only the shape of the tile.
 */
import { ArrowDownLeft, ArrowUpRight, colors, IconTile, radius } from '@/kit';
import type { BankTransaction } from './records';

type DirectionIconProps = Pick<BankTransaction, 'direction'> & { isRound?: boolean };

export function DirectionIcon({ direction, isRound = false }: DirectionIconProps) {
  const isCredit = direction === 'credit';
  return (
    <IconTile background={isCredit ? colors.successBg : colors.chipBg} style={isRound && { borderRadius: radius.full }}>
      {isCredit ? <ArrowDownLeft size={18} color={colors.success} /> : <ArrowUpRight size={18} color={colors.ink} />}
    </IconTile>
  );
}
