import { existsSync, readFileSync } from 'node:fs';
import { buildStamp, bundleModule, digest, fileDigest } from './modules';
import type { Output } from './Output';
import type { StepResult } from './StepResult';
import { writeFile } from './writeFile';

/** Stored result of a step, with everything that it was made from. */
interface StoredStep {
  key: string;
  sources: Record<string, string>;
  result: StepResult;
}

interface BuildStep {
  name: string;
  /** Code of a module that exports what the step needs. */
  code: string;
  /** Anything else that the result depends on. */
  also?: string;
}

const keyOf = ({ code, also = '' }: BuildStep): string => digest([buildStamp, code, also].join('\n'));

/** Runs the steps of a build. A step whose sources haven't changed returns its stored result. */
export class IncrementalBuild {
  readonly executedSteps: string[] = [];

  /** `cacheFolder` is the folder in which results are stored. */
  constructor(
    private readonly output: Output,
    private readonly cacheFolder: string,
  ) {}

  /**
   * Returns the stored result of a step if it is still valid. Otherwise loads the step's module and passes its exports
   * to `make`. `load` replaces the default import, for example to load the module in a worker process.
   */
  async run<Exports>(
    step: BuildStep,
    make: (exports: Exports) => StepResult | Promise<StepResult>,
    load: (file: string) => Promise<Exports> = (file) => import(file),
  ): Promise<StepResult> {
    const stored = this.findStoredResult(step);
    if (stored) return stored;
    this.executedSteps.push(step.name);
    const { file, sources } = await bundleModule(step.name, step.code);
    const result = await make(await load(file));
    writeFile(this.fileOf(step), JSON.stringify({ key: keyOf(step), sources, result } satisfies StoredStep));
    return result;
  }

  /** Returns the stored result of the step, or null if its sources have changed since. */
  findStoredResult(step: BuildStep): StepResult | null {
    const file = this.fileOf(step);
    const stored: StoredStep | null = existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')) : null;
    return stored?.key === keyOf(step) && this.isFresh(stored) ? stored.result : null;
  }

  private fileOf({ name }: BuildStep): string {
    return `${this.cacheFolder}/${name}.json`;
  }

  private isFresh({ sources, result }: StoredStep): boolean {
    const files = Object.entries(result.bundles).flatMap(([bundle, { files = {}, layouts }]) =>
      [...Object.values(files), ...(layouts ? [layouts] : [])].map((name) => `${bundle}/${name}`),
    );
    return (
      Object.entries(sources).every(([source, stamp]) => fileDigest(source) === stamp) &&
      files.every((file) => this.output.markAsUsed(file))
    );
  }
}
