export const copyText = async (text: string): Promise<void> => navigator.clipboard.writeText(text);

export const pasteText = async (): Promise<string> => navigator.clipboard.readText();
