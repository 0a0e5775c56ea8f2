export const copyText = async (text: string): Promise<void> => navigator.clipboard.writeText(text);
