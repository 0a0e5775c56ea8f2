import { colors } from '@/kit';

/** The colours that stand for a side or a state in a thread. */
export const palette = {
  incoming: '#FFFFFF',
  outgoing: '#E3EDFD',
  outgoingMeta: '#3F6FC2',
  checkRead: colors.accentPurple,
  checkSent: '#8FA9D6',
  send: colors.accentPurple,
  wallpaper: '#E7EDF4',
  recording: '#E53935',
  online: '#7BE38B',
} as const;

/** For the small print in a bubble. */
export const metaColor = (mine: boolean): string => (mine ? palette.outgoingMeta : colors.muted3);
