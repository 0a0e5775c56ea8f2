import { toDateText } from '@/kit';
import { emptyWallet, type WalletCache } from './records';

/** One paper for each of the states that a paper can be in. Days from today to its last one. */
const PAPERS: [ulid: string, type: string, source: 'personal' | 'dqf', days: number][] = [
  ['DEMO-CDL', 'cdl', 'personal', 540],
  ['DEMO-MEDICAL', 'medical_card', 'dqf', -8],
  ['DEMO-INSURANCE', 'insurance', 'personal', 16],
  ['DEMO-REGISTRATION', 'registration', 'personal', 210],
];

function inDays(days: number): string {
  const date = new Date();
  date.setDate(date.getDate() + days);
  return toDateText(date);
}

/** The wallet of a build that runs without a server. */
export const demoWallet = (): WalletCache => ({
  ...emptyWallet(),
  etag: 'demo',
  items: PAPERS.map(([ulid, type, source, days]) => ({ ulid, type, source, expires_at: inDays(days) })),
});
