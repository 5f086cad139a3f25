/*
 * Sets the fake bar's answer to true, false or a rejection, and checks the log line that each
 * outcome becomes, from call to text.
 */
import { fakeNavigationBar } from '@/platform/fakes/navigationBar';

import { immersiveOutcomeLine, setNavigationBarHidden } from './systemBars';

test.each([
  [async () => true, 'immersive ok'],
  [async () => false, 'immersive SKIPPED reason=no-activity'],
  [() => Promise.reject(new Error('gone')), 'immersive SKIPPED reason=failed detail=gone'],
])('hiding the navigation bar, case %#', async (answer, line) => {
  fakeNavigationBar.answer = answer;
  expect(immersiveOutcomeLine(await setNavigationBarHidden(true))).toBe(line);
});
