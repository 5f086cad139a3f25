/** Colours of the states running, done, stuck and failed. */
export const statusColorsDark = {
  running: '#2f6bdc',
  runningInk: '#4f82e1',
  done: '#35c07a',
  doneCalm: '#2ea36a',
  stuck: '#e0a419',
  stuckAction: '#b45309',
  failed: '#e5533d',
} as const;

export const statusColorsLight = {
  running: '#1f56b8',
  runningInk: '#1f56b8',
  done: '#177a4c',
  doneCalm: '#1e7d4f',
  stuck: '#82600f',
  stuckAction: '#b45309',
  failed: '#b3362a',
} as const;

/** @uncalled */
export const statusColors = statusColorsDark;
