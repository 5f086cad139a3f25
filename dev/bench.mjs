/*
 * Installs the packages, then hands the benchmark to Node with Chromium's path.
 */
import { chromiumPath, handOver, installPackages } from './machine.mjs';

installPackages();
handOver('node', ['dev/bench/run.ts'], { CHROMIUM_PATH: chromiumPath() });
