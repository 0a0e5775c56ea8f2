type Part = string | number | false | null | undefined;

/** The parts that are there: "Reno, NV", or "2021 Volvo VNL". */
export const joined = (parts: Part[], separator: ', ' | ' ' | '\n'): string => parts.filter(Boolean).join(separator);

/** The parts that are there, on one line with a dot between them. */
export const dotted = (...parts: Part[]): string => parts.filter(Boolean).join(' · ');
