type Step = () => Promise<void> | void;

const steps = new Map<string, Step>();

/** Something to undo with the server while the token still counts, such as the phone's push registration. */
export function registerSignOutStep(name: string, step: Step): void {
  steps.set(name, step);
}

/** Never fails: nobody is kept signed in because one of these did not work. */
export async function runSignOutSteps(): Promise<void> {
  await Promise.allSettled([...steps.values()].map(async (step) => step()));
}
