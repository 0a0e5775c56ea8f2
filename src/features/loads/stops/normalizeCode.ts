/** Trailer and seal numbers as they are kept: "a b 12 c" is "AB12C". */
export const normalizeCode = (text: string): string => text.replace(/\s+/g, '').toUpperCase();
