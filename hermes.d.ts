// What the phone has beyond the libraries of tsconfig.phone.json and React Native's own types. Add only what Hermes,
// React Native or Expo (expo/src/winter) is known to provide: a browser and Node both have more, so no test would tell.

interface ReadonlyArray<T> {
  findLast<Found extends T>(fits: (value: T, index: number) => value is Found): Found | undefined;
  findLast(fits: (value: T, index: number) => unknown): T | undefined;
  findLastIndex(fits: (value: T, index: number) => unknown): number;
  toReversed(): T[];
  toSpliced(start: number, count: number, ...added: T[]): T[];
  with(index: number, value: T): T[];
}

interface Array<T> extends Pick<ReadonlyArray<T>, 'findLast' | 'findLastIndex' | 'toReversed' | 'toSpliced' | 'with'> {}

declare function atob(base64: string): string;
declare function btoa(bytes: string): string;
declare function queueMicrotask(task: () => void): void;
declare function structuredClone<Value>(value: Value): Value;
/** React Native's own type does not take a promise's `resolve`. */
declare function setTimeout(handler: (nothing: undefined) => void, milliseconds?: number): number;

declare const performance: { now(): number };

declare class TextEncoder {
  encode(text: string): Uint8Array<ArrayBuffer>;
}

/** UTF-8 only. */
declare class TextDecoder {
  decode(bytes: Uint8Array | ArrayBuffer): string;
}

declare class DOMException extends Error {
  constructor(message: string, name: string);
}

interface AbortSignal {
  readonly reason?: unknown;
}

// Expo's `fetch` streams an answer, and asks a file of a form for its bytes.
interface Response {
  readonly body: {
    getReader(): { read(): Promise<{ done: true } | { done: false; value: Uint8Array }> };
  } | null;
}

interface File {
  bytes(): Promise<Uint8Array<ArrayBuffer>>;
}
