import { records } from './records';
import type { World } from './World';

type Key = string | number;

interface Kind {
  readonly name: string;
  run(world: World, key: Key): void;
  /** Returns the next time at which a recurring job runs, or undefined if it has ended. */
  next?(after: number, world: World): number | undefined;
}

interface Due {
  readonly kind: Kind;
  readonly key: Key;
  readonly time: number;
}

const kinds = new Map<string, Kind>();
const plans = records('moments', () => ({ list: [] as (readonly [key: Key, time: number])[] }));
const secondly: ((world: World, passed: number) => void)[] = [];

/**
 * Declares a job that requests can schedule for a player, a guild or anything else that a key can name:
 * `const stayEnds = delayedJob('stayEnds', (world, petId: number) => free(world.findPlayer(petId)));`
 * `stayEnds.schedule(world, pet.id, world.now + DAY);`
 * Jobs that were missed while the server was off run at the next start. `world.now` is then still the scheduled time.
 * Each job is a transaction of its own. A job that fails isn't repeated.
 */
export function delayedJob<K extends Key>(name: string, run: (world: World, key: K) => void) {
  const kind = declare({ name, run: (world, key) => run(world, key as K) });
  return {
    /** Schedules the job for this key. Replaces an earlier time for the same key. */
    schedule: (world: World, key: K, time: number): void => world.jobs.schedule(kind, key, Math.max(time, world.now)),
    cancel: (world: World, key: K): void => world.jobs.schedule(kind, key, undefined),
  };
}

/**
 * Declares a recurring job: `recurringJob('arenaDay', nextDay, (world) => …)`. `next` returns the first run after a
 * given time, or undefined if there are no more.
 */
export function recurringJob(name: string, next: NonNullable<Kind['next']>, run: (world: World) => void): void {
  declare({ name, run, next });
}

/**
 * Registers a function that is called about once a second. `elapsedSeconds` is the number of seconds since the last
 * call. It can be large: a night, or a month in a test.
 */
export function eachSecond(run: (world: World, passed: number) => void): void {
  secondly.push(run);
}

function declare(kind: Kind): Kind {
  if (kinds.has(kind.name)) throw new Error(`A job named ${kind.name} is already declared`);
  kinds.set(kind.name, kind);
  return kind;
}

/** Schedules and runs the jobs of one world. */
export class JobScheduler {
  /** Epoch seconds before which no job is due. */
  private nextDueTime = 0;
  private lastTick: number;

  constructor(private readonly world: World) {
    this.lastTick = world.now;
  }

  /**
   * Runs the jobs that were missed while the server was off. All other recurring jobs are scheduled again, because
   * their rules may have changed.
   */
  start(): void {
    const { world } = this;
    const { now } = world;
    world.transactAt(now, () => {
      for (const kind of kinds.values()) {
        const hasMissed = this.plansOf(kind.name).some(([, time]) => time <= now);
        if (kind.next && !hasMissed) this.schedule(kind, '', kind.next(now, world));
      }
    });
    this.runDue(now);
  }

  /** Schedules a job, or cancels it if `time` is undefined. */
  schedule({ name }: Kind, key: Key, time: number | undefined): void {
    const list = this.plansOf(name).filter(([other]) => other !== key);
    if (time !== undefined) {
      list.push([key, time]);
      this.nextDueTime = Math.min(this.nextDueTime, time);
    }
    if (list.length > 0) plans.put(this.world, name, { list });
    else plans.remove(this.world, name);
  }

  /** Runs the jobs that are due, and the functions of `eachSecond`. Has to be called about once a second. */
  tick(): void {
    const { world } = this;
    const { now } = world;
    this.runDue(now);
    const passed = now - this.lastTick;
    this.lastTick = now;
    if (passed < 1) return;
    for (const run of secondly)
      world.runLogged('An eachSecond function', () => world.transactAt(now, () => run(world, passed)));
  }

  /** Runs all jobs that are due, one after another. */
  runDue(now: number): void {
    while (this.nextDueTime <= now) {
      const first = this.world.transactAt(now, () => this.findFirst());
      this.nextDueTime = first?.time ?? Number.POSITIVE_INFINITY;
      if (first && first.time <= now) this.run(first);
    }
  }

  private plansOf(name: string) {
    return plans.find(this.world, name)?.list ?? [];
  }

  private findFirst(): Due | undefined {
    let first: Due | undefined;
    for (const kind of kinds.values())
      for (const [key, time] of this.plansOf(kind.name)) if (!first || time < first.time) first = { kind, key, time };
    return first;
  }

  private run({ kind, key, time }: Due): void {
    const { world } = this;
    const goOn = () => this.schedule(kind, key, kind.next?.(time, world));
    const isDone = world.runLogged(kind.name, () =>
      world.transactAt(time, () => {
        goOn();
        kind.run(world, key);
      }),
    );
    if (!isDone) world.transactAt(time, goOn);
  }
}
