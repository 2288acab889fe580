import { type ForkOptions, fork } from 'node:child_process';
import { availableParallelism } from 'node:os';
import { setImmediate } from 'node:timers/promises';
import { bundleModule, packageStamp } from './modules';
import { keep, recall } from './remember';
import type * as work from './work';

type Work = typeof work;
type Outcome<Name extends keyof Work> = Awaited<ReturnType<Work[Name]>>;

/** Has a helper do something of `work.ts`, unless it was done before. What goes in and comes out is copied. */
export type Ask = <Name extends keyof Work>(name: Name, ...args: Parameters<Work[Name]>) => Promise<Outcome<Name>>;

interface Task {
  call: { file: string; name: string; args: unknown[] };
  done(outcome: unknown): void;
  fail(error: unknown): void;
}

const OPTIONS: ForkOptions = {
  serialization: 'advanced',
  // They know when there is something to clear up: see `renderNext`.
  execArgv: ['--expose-gc'],
  // The renderer would give its memory back after each picture, and lose as much time by that as it takes to draw.
  env: { ...process.env, MIMALLOC_PURGE_DELAY: '100' },
};

/**
 * Helpers for one build: they begin with its tasks, and end when there are none left. As processes they give back all
 * memory then. More than `most` would want too much of it.
 */
export function startHelpers(most = Math.min(6, availableParallelism())): Ask {
  const tasks: Task[] = [];
  let helpers = 0;

  function startHelper() {
    helpers++;
    const helper = fork('content/build/helper.mjs', OPTIONS);
    let task: Task | undefined;
    const next = () => {
      task = tasks.shift();
      if (task) {
        helper.send(task.call);
      } else {
        helpers--;
        helper.disconnect();
      }
    };
    helper.on('message', ({ outcome, error }: { outcome?: unknown; error?: unknown }) => {
      if (error) task?.fail(error);
      else task?.done(outcome);
      next();
    });
    helper.on('exit', (code, signal) => {
      if (!task) return;
      helpers--;
      task.fail(new Error(`A helper of the build has ended: ${signal ?? code}`));
    });
    next();
  }

  const make = <T>(call: Task['call']) =>
    new Promise<T>((done, fail) => {
      // Most of the work follows from what is loaded.
      tasks[call.name === 'load' ? 'unshift' : 'push']({ call, done, fail });
      if (helpers < most) startHelper();
    });

  const modules = new Map<string, ReturnType<typeof bundleModule>>();
  let turn = Promise.resolve();
  return async <Name extends keyof Work>(name: Name, ...args: Parameters<Work[Name]>): Promise<Outcome<Name>> => {
    const module = modules.get(name) ?? bundleModule(name, `export { ${name} } from './content/build/work.ts';`);
    modules.set(name, module);
    const { file, stamp } = await module;
    // A server that builds beside its work answers between any two tasks.
    turn = turn.then(() => setImmediate());
    await turn;
    const key = JSON.stringify([packageStamp, stamp, name, args]);
    return recall<Outcome<Name>>(key) ?? keep(key, await make<Outcome<Name>>({ file, name, args }));
  };
}
