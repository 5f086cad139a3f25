/** What the local world wants a stand-in of the browser to do next. */
export async function nextOutcome(standIn: 'ads' | 'store' | 'wechat' | 'apple'): Promise<unknown> {
  const { protocol, host } = globalThis.location;
  const answer = await fetch(`${protocol}//vzk.${host}/dev/${standIn}/next`);
  return (await answer.json()).outcome;
}
