/** Every browser has plural rules and relative times of its own. */
export {};
