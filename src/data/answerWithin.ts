/** For native calls, which can't be cancelled: gives `late` when there is no answer in time. */
export function answerWithin<T>(timeoutMs: number, late: T, call: Promise<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => resolve(late), timeoutMs);
    call.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}
