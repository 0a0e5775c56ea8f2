/** The Russian texts, in sections like the English ones. A text that is missing here shows in English. */
export {};
