import type { Row } from './measure';

const benchmarks = import.meta.glob<{ default: () => Promise<Row[]> }>('./*.page.ts');

declare global {
  interface Window {
    runBench: (name: string) => Promise<Row[]>;
  }
}

window.runBench = async (name) => (await benchmarks[`./${name}`]()).default();
