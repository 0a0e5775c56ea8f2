/** "filings_due_soon" reads "Filings due soon". */
export const humanize = (key: string): string => key.replaceAll('_', ' ').replace(/^./, (first) => first.toUpperCase());
