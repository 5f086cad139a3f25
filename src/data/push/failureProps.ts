/** What an event tells of a failure. */
export const failureProps = (failure: unknown) => ({
  err_name: failure instanceof Error ? failure.name : 'NonError',
  err_msg: (failure instanceof Error ? failure.message : String(failure)).slice(0, 200),
});
