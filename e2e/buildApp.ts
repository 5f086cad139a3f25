import { ensureWebBuild } from '../dev/webBuild.ts';

/** The journeys run against the built app. */
export default function buildApp(): void {
  ensureWebBuild();
}
