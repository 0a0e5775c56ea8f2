import type { ViewProps } from 'react-native';
import { joined } from '@/kit';

/** For a bubble: a screen reader says who wrote it, which only its side shows, and then the message in one go. */
export const spoken = (author: string | null | undefined, body: string, time: string): ViewProps => ({
  accessible: true,
  'aria-label': joined([author, body, time], ', '),
});
