import { ConstLO } from '#config/tables/constant';
import { DAY, HOUR, MINUTE } from '#define/Time';
import { GuildWarStatus_Guild_Enum as Status } from '#proxy/GuildProto';
import { FIRST_MONDAY } from '#rules/activities/runs';
import type { Round } from '#rules/guildWar/schedule';
import type { World } from '#sandbox/core/World';

/** Start times of the phases, in seconds from the start of the round. */
type PhaseTimes = readonly (readonly [status: Status, after: number])[];

interface RoundSchedule {
  readonly roundLength: number;
  /**
   * Start times of the phases with which the first round of a cycle begins. They replace the first entry of `phases`,
   * because guilds are matched later in this round.
   */
  readonly firstRoundPhases: PhaseTimes;
  readonly phases: PhaseTimes;
}

/** Normal schedule: a round lasts a day, and a cycle begins on Monday. */
const NORMAL_SCHEDULE: RoundSchedule = {
  roundLength: DAY,
  firstRoundPhases: [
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
const QUICK_SCHEDULE: RoundSchedule = {
  roundLength: 10 * MINUTE,
  firstRoundPhases: [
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

const worldsWithQuickWars = new WeakSet<World>();

export const useQuickWars = (world: World): void => void worldsWithQuickWars.add(world);

const cycleCache = new WeakMap<World, readonly Round[]>();

/** Rounds of the cycle that contains `time`. */
export function getCycleAt(world: World, time: number): readonly Round[] {
  const cachedCycle = cycleCache.get(world);
  if (cachedCycle && cachedCycle[0].sInfos[0].startDt <= time && time < cachedCycle.at(-1)!.sInfos.at(-1)!.startDt)
    return cachedCycle;
  const schedule = worldsWithQuickWars.has(world) ? QUICK_SCHEDULE : NORMAL_SCHEDULE;
  const roundCount = ConstLO.value('GuildWarRoundNum') ?? 1;
  const length = roundCount * schedule.roundLength;
  const start = FIRST_MONDAY + Math.floor((time - FIRST_MONDAY) / length) * length;
  const cycle = Array.from({ length: roundCount }, (_, i) =>
    createRound(start + i * schedule.roundLength, schedule, i + 1, roundCount),
  );
  cycleCache.set(world, cycle);
  return cycle;
}

function createRound(
  start: number,
  { roundLength, firstRoundPhases, phases }: RoundSchedule,
  roundNum: number,
  roundCount: number,
): Round {
  const allPhases = roundNum === 1 ? [...firstRoundPhases, ...phases.slice(1)] : phases;
  const nextStatus = roundNum === roundCount ? Status.Close : Status.GuildMatch;
  const sInfos = [...allPhases, [nextStatus, roundLength] as const].map(([status, offset]) => ({
    status,
    startDt: start + offset,
  }));
  return { roundNum, sInfos };
}
