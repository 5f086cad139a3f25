/**
 * Collects shared texts, oldest first, in place of a share sheet.
 */
export const sharedTexts: string[] = [];

export const shareText = async (message: string): Promise<unknown> => sharedTexts.push(message);
