import { useEffect, useState } from 'react';

import { copyText } from '@/platform/clipboard';

/** Whether the text was copied within this time, and the function that copies it. */
export function useCopy(text: string, shownMs: number): [boolean, () => void] {
  // Counts the copies since the label last changed back; 0 is none.
  const [copies, setCopies] = useState(0);
  useEffect(() => {
    if (copies === 0) return;
    const timer = setTimeout(() => setCopies(0), shownMs);
    return () => clearTimeout(timer);
  }, [copies, shownMs]);
  const copy = () => {
    void copyText(text).then((done) => setCopies((count) => (done ? count + 1 : 0)));
  };
  return [copies > 0, copy];
}
