import { useState } from 'react';

/** One of some samples, and how to get to the next. */
export function useNext<Samples extends readonly unknown[]>(samples: Samples): [Samples[number], () => void] {
  const [step, setStep] = useState(0);
  return [samples[step % samples.length], () => setStep(step + 1)];
}
