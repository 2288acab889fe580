/*
 * Lets `window.runBench` load and run a benchmark by its file name, such as `games.page.ts`.
 */
import type { BenchmarkRow } from './measure';

const benchmarks = import.meta.glob<{ default: () => Promise<BenchmarkRow[]> }>('./*.page.ts');

declare global {
  interface Window {
    runBench: (name: string) => Promise<BenchmarkRow[]>;
  }
}

window.runBench = async (name) => (await benchmarks[`./${name}`]()).default();
