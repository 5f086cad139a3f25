import { loadBundle, openApp } from '../android/androidApp.ts';
import { linkedNames } from '../android/linkedNames.ts';
import { textsOf } from '../android/nativeViews.ts';

const RUNS = 40;

export type AndroidStart = { bundle: string; awaitedText: string };
export type StartFigures = { cpuMs: number; modules: number };

/** Starts apps by turns, in a process of their own: its engine is set to behave like a phone's. */
async function measure(starts: AndroidStart[]): Promise<StartFigures[]> {
  const names = await linkedNames();
  const apps = starts.map(({ bundle, awaitedText }) => ({
    script: loadBundle(bundle),
    awaitedText,
    figures: { cpuMs: Infinity, modules: 0 },
  }));
  for (let run = 0; run < RUNS; run++) {
    for (const { script, awaitedText, figures } of apps) {
      globalThis.gc?.();
      const before = process.cpuUsage();
      const app = openApp(script, names);
      await app.until((views) => textsOf(views).includes(awaitedText));
      const { user, system } = process.cpuUsage(before);
      app.close();
      // Other work on the machine only ever adds time.
      figures.cpuMs = Math.min(figures.cpuMs, (user + system) / 1000);
      figures.modules = app.moduleCount();
    }
  }
  return apps.map(({ figures }) => figures);
}

process.stdout.write(JSON.stringify(await measure(JSON.parse(process.argv[2] ?? '[]'))), () =>
  process.exit(0),
);
