/** Only the date changes: the server needs its timers. `jest.useRealTimers()` takes it back. */
export function setDate(now: Date) {
  const timers = ['nextTick', 'performance', 'queueMicrotask', 'setImmediate', 'setInterval', 'setTimeout'] as const;
  jest.useFakeTimers({ now, doNotFake: [...timers, 'clearImmediate', 'clearInterval', 'clearTimeout', 'hrtime'] });
}
