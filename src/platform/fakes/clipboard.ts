/**
 * While refuses is set, copying answers false and leaves the earlier text in place.
 */
export const fakeClipboard = { text: '', refuses: false };

export async function copyText(text: string): Promise<boolean> {
  if (fakeClipboard.refuses) return false;
  fakeClipboard.text = text;
  return true;
}
