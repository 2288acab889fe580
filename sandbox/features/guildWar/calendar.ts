import { ConstLO } from '#config/tables/constant';
import { DAY, HOUR, MINUTE } from '#define/Time';
import { GuildWarStatus_Guild_Enum as Status } from '#proxy/GuildProto';
import { FIRST_MONDAY } from '#rules/activities/runs';
import type { Round } from '#rules/guildWar/schedule';
import type { World } from '#sandbox/core/World';

/** Start times of the phases, in seconds from the start of the round. */
type Phases = readonly (readonly [status: Status, after: number])[];

interface Plan {
  readonly length: number;
  /**
   * Phases at the start of a cycle's first round. They replace the first entry of `phases`, because matching starts
   * later.
   */
  readonly opening: Phases;
  readonly phases: Phases;
}

/** Normal schedule: a round lasts a day, and a cycle begins on Monday. */
const USUAL: Plan = {
  length: DAY,
  opening: [
    [Status.Close, 0],
    [Status.ZoneMatch, 10 * MINUTE],
    [Status.GuildMatch, 20 * MINUTE],
  ],
  phases: [
    [Status.GuildMatch, 0],
    [Status.Adjust, 30 * MINUTE],
    [Status.LockTeam, 21 * HOUR - 10 * MINUTE],
    [Status.Battle, 21 * HOUR - 5 * MINUTE],
    [Status.Account, 21 * HOUR],
    [Status.Relax, 21 * HOUR + 10 * MINUTE],
  ],
};

/** Test schedule: a whole round lasts ten minutes. */
const QUICK: Plan = {
  length: 10 * MINUTE,
  opening: [
    [Status.Close, 0],
    [Status.ZoneMatch, 15],
    [Status.GuildMatch, 30],
  ],
  phases: [
    [Status.GuildMatch, 0],
    [Status.Adjust, 45],
    [Status.LockTeam, 225],
    [Status.Battle, 255],
    [Status.Account, 555],
    [Status.Relax, 575],
  ],
};

const hurried = new WeakSet<World>();

export const useQuickWars = (world: World): void => void hurried.add(world);

const cycles = new WeakMap<World, readonly Round[]>();

/** Rounds of the cycle that contains `time`. */
export function cycleAt(world: World, time: number): readonly Round[] {
  const known = cycles.get(world);
  if (known && known[0].sInfos[0].startDt <= time && time < known.at(-1)!.sInfos.at(-1)!.startDt) return known;
  const plan = hurried.has(world) ? QUICK : USUAL;
  const rounds = ConstLO.value('GuildWarRoundNum') ?? 1;
  const length = rounds * plan.length;
  const start = FIRST_MONDAY + Math.floor((time - FIRST_MONDAY) / length) * length;
  const cycle = Array.from({ length: rounds }, (_, i) => roundFrom(start + i * plan.length, plan, i + 1, rounds));
  cycles.set(world, cycle);
  return cycle;
}

function roundFrom(start: number, { length, opening, phases }: Plan, roundNum: number, rounds: number): Round {
  const all = roundNum === 1 ? [...opening, ...phases.slice(1)] : phases;
  const next = roundNum === rounds ? Status.Close : Status.GuildMatch;
  const sInfos = [...all, [next, length] as const].map(([status, after]) => ({ status, startDt: start + after }));
  return { roundNum, sInfos };
}
