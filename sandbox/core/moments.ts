import { records } from './records';
import type { World } from './World';

type Key = string | number;

interface Kind {
  readonly name: string;
  run(world: World, key: Key): void;
  /** When it comes again by itself. */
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
 * Declares what happens at moments that requests plan, for a player, a guild or whatever the key names:
 *
 *     const stayEnds = moment('stayEnds', (world, petId: number) => free(world.findPlayer(petId)));
 *     stayEnds.plan(world, pet.id, world.now + DAY);
 *
 * `world.now` is then the planned time, however late it runs: what a stopped server has missed is made up for. Each run
 * counts as a whole or not at all, and one that fails isn't tried again.
 */
export function moment<K extends Key>(name: string, run: (world: World, key: K) => void) {
  const kind = declare({ name, run: (world, key) => run(world, key as K) });
  return {
    /** In the place of an earlier plan for the same. */
    plan: (world: World, key: K, time: number): void => world.moments.plan(kind, key, Math.max(time, world.now)),
    cancel: (world: World, key: K): void => world.moments.plan(kind, key, undefined),
  };
}

/**
 * Declares what comes again and again: `schedule('arenaDay', nextDay, (world) => …)`. `next` gives the first time after
 * another one, or nothing when it is over.
 */
export function schedule(name: string, next: NonNullable<Kind['next']>, run: (world: World) => void): void {
  declare({ name, run, next });
}

/** For what goes on all the time. More than a second may have passed: a night, or a month in a test. */
export function eachSecond(run: (world: World, passed: number) => void): void {
  secondly.push(run);
}

function declare(kind: Kind): Kind {
  if (kinds.has(kind.name)) throw new Error(`There are moments named ${kind.name} already`);
  kinds.set(kind.name, kind);
  return kind;
}

/** The moments of one world. */
export class Moments {
  /** Nothing is due before. */
  private quietUntil = 0;
  private lastTick: number;

  constructor(private readonly world: World) {
    this.lastTick = world.now;
  }

  /** What was missed comes first. Whatever lies ahead follows the schedules as they are now. */
  start(): void {
    const { world } = this;
    const { now } = world;
    world.act(now, () => {
      for (const kind of kinds.values()) {
        const hasMissed = this.plansOf(kind.name).some(([, time]) => time <= now);
        if (kind.next && !hasMissed) this.plan(kind, '', kind.next(now, world));
      }
    });
    this.catchUp(now);
  }

  /** Without a time there is none any more. */
  plan({ name }: Kind, key: Key, time: number | undefined): void {
    const list = this.plansOf(name).filter(([other]) => other !== key);
    if (time !== undefined) {
      list.push([key, time]);
      this.quietUntil = Math.min(this.quietUntil, time);
    }
    if (list.length > 0) plans.put(this.world, name, { list });
    else plans.remove(this.world, name);
  }

  /** To be called about once a second. */
  tick(): void {
    const { world } = this;
    const { now } = world;
    this.catchUp(now);
    const passed = now - this.lastTick;
    this.lastTick = now;
    if (passed < 1) return;
    for (const run of secondly) world.attempt('What runs each second', () => world.act(now, () => run(world, passed)));
  }

  /** Whatever is due by now happens, one after another. */
  catchUp(now: number): void {
    while (this.quietUntil <= now) {
      const first = this.world.act(now, () => this.findFirst());
      this.quietUntil = first?.time ?? Number.POSITIVE_INFINITY;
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
    const goOn = () => this.plan(kind, key, kind.next?.(time, world));
    const isDone = world.attempt(kind.name, () =>
      world.act(time, () => {
        goOn();
        kind.run(world, key);
      }),
    );
    if (!isDone) world.act(time, goOn);
  }
}
