import { type ForkOptions, fork } from 'node:child_process';
import { availableParallelism } from 'node:os';
import { setImmediate } from 'node:timers/promises';
import { readCache, writeCache } from './cache';
import { bundleModule, packageStamp } from './modules';
import type * as work from './workerTasks';

type WorkerTasks = typeof work;
type TaskResult<Name extends keyof WorkerTasks> = Awaited<ReturnType<WorkerTasks[Name]>>;

/**
 * Runs a function of `workerTasks.ts` in a worker process, or returns its stored result. Arguments and results are
 * copied between the processes.
 */
export type RunInWorker = <Name extends keyof WorkerTasks>(
  name: Name,
  ...args: Parameters<WorkerTasks[Name]>
) => Promise<TaskResult<Name>>;

interface QueuedTask {
  call: { file: string; name: string; args: unknown[] };
  done(outcome: unknown): void;
  fail(error: unknown): void;
}

const WORKER_OPTIONS: ForkOptions = {
  serialization: 'advanced',
  // Allows `renderCollectingGarbage` to call the garbage collector.
  execArgv: ['--expose-gc'],
  // Lets the renderer keep its memory for a while. By default it returns the memory to the system after each picture,
  // which takes as long as drawing the picture.
  env: { ...process.env, MIMALLOC_PURGE_DELAY: '100' },
};

/**
 * Returns a function that runs tasks in worker processes. The processes start with the first tasks and end when none
 * are left, which frees all their memory. Their number is limited, because each one needs a lot of memory.
 */
export function startWorkers(maxWorkers = Math.min(6, availableParallelism())): RunInWorker {
  const tasks: QueuedTask[] = [];
  let workerCount = 0;

  function startWorker() {
    workerCount++;
    const worker = fork('content/build/worker.mjs', WORKER_OPTIONS);
    let task: QueuedTask | undefined;
    const startNextTask = () => {
      task = tasks.shift();
      if (task) {
        worker.send(task.call);
      } else {
        workerCount--;
        worker.disconnect();
      }
    };
    worker.on('message', ({ outcome, error }: { outcome?: unknown; error?: unknown }) => {
      if (error) task?.fail(error);
      else task?.done(outcome);
      startNextTask();
    });
    worker.on('exit', (code, signal) => {
      if (!task) return;
      workerCount--;
      task.fail(new Error(`A worker process of the build has ended unexpectedly: ${signal ?? code}`));
    });
    startNextTask();
  }

  const runTask = <T>(call: QueuedTask['call']) =>
    new Promise<T>((done, fail) => {
      // Puts tasks that load a module in front of all others, because most other tasks need a loaded module.
      tasks[call.name === 'load' ? 'unshift' : 'push']({ call, done, fail });
      if (workerCount < maxWorkers) startWorker();
    });

  const modules = new Map<string, ReturnType<typeof bundleModule>>();
  let previousTurn = Promise.resolve();
  return async <Name extends keyof WorkerTasks>(
    name: Name,
    ...args: Parameters<WorkerTasks[Name]>
  ): Promise<TaskResult<Name>> => {
    const module = modules.get(name) ?? bundleModule(name, `export { ${name} } from './content/build/workerTasks.ts';`);
    modules.set(name, module);
    const { file, stamp } = await module;
    // Lets the event loop continue between two tasks, so that a server in the same process can answer requests during a
    // build.
    previousTurn = previousTurn.then(() => setImmediate());
    await previousTurn;
    const key = JSON.stringify([packageStamp, stamp, name, args]);
    return readCache<TaskResult<Name>>(key) ?? writeCache(key, await runTask<TaskResult<Name>>({ file, name, args }));
  };
}
