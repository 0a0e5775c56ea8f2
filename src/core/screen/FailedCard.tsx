/*
 * Puts a failed read, with its reason and retry button, into a card.
 */
import type { ComponentProps } from 'react';
import { Card } from '@/kit';
import { FailedRead } from './FailedRead';

export const FailedCard = (read: ComponentProps<typeof FailedRead>) => (
  <Card>
    <FailedRead {...read} />
  </Card>
);
