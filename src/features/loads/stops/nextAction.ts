import type { StopAction } from '@/outbox/payloads';
import type { LoadStop, NextAction } from '../records';

const STEP = /^(arrive|depart|deliver)_stop_(\d+)$/;
const ACTIONS = { arrive: 'arrived', depart: 'departed', deliver: 'delivered' } as const;

type StepText = { verb: keyof typeof ACTIONS; digits: string };

/** Takes "arrive_stop_1" apart; null for any other text. */
export function readStep(text: string | null | undefined): StepText | null {
  const [, verb, digits] = STEP.exec(text ?? '') ?? [];
  return verb && digits ? { verb: verb as StepText['verb'], digits } : null;
}

export function parseNextAction(text: string | null | undefined): NextAction | null {
  const step = readStep(text);
  return step && { action: ACTIONS[step.verb], stopSequence: Number(step.digits) };
}

/** Whether a stop's times show an arrival or departure as done. Who has left has arrived. */
export const isTaken = (action: StopAction, stop: LoadStop | undefined): boolean =>
  action !== 'delivered' && Boolean(stop?.departed_at || (action === 'arrived' && stop?.arrived_at));
