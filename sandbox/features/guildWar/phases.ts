import { GuildWarStatus_Guild_Enum as Status } from '#proxy/GuildProto';
import { phaseAt } from '#rules/guildWar/schedule';
import { eachSecond, recurringJob } from '#sandbox/core/JobScheduler';
import type { World } from '#sandbox/core/World';
import { findGuild, guildOf } from '../guild/guilds';
import { cycleAt } from './calendar';
import { beginCycle, hasRealMembers, league } from './league';
import { entriesOf } from './lineUps';
import { decide, forgetMatches, lock, type Match, matchesOf, matchOf } from './matches';
import { pushWar } from './pushes';
import { fireRobotRocket } from './rockets';
import { currentRound, forgetRounds, phaseOf, type Round } from './rounds';
import { settleCycle, settleRound } from './settlement';

/** Number of duels decided per second. The limit keeps other requests from waiting. */
const MAX_DUELS_PER_SECOND = 10;

const hasRealPlayers = (world: World, pair: Round['pairs'][number]): boolean =>
  pair.some((id) => {
    const guild = findGuild(world, id);
    return guild && hasRealMembers(guild);
  });

function decideAllDuels(world: World, matches: readonly Match[]): void {
  for (const match of matches) if (!match.isDecided) decide(world, match, Number.POSITIVE_INFINITY);
}

const PHASE_ACTIONS: { readonly [phase in Status]?: (world: World, round: Round | undefined) => void } = {
  [Status.Close](world) {
    settleCycle(world);
    forgetRounds(world);
    forgetMatches(world);
    beginCycle(world);
  },

  /** Saves the teams in matches with real players. The other matches are set up later. */
  [Status.LockTeam](world, round) {
    for (const pair of round?.pairs ?? []) if (round && hasRealPlayers(world, pair)) lock(world, round, pair);
  },

  [Status.Battle](world, round) {
    if (round) decideAllDuels(world, matchesOf(world, round));
  },

  [Status.Account](world, round) {
    if (!round) return;
    for (const pair of round.pairs) if (!matchOf(world, round, pair[0])) lock(world, round, pair);
    decideAllDuels(world, matchesOf(world, round));
    settleRound(world, round);
  },
};

recurringJob(
  'guildWarPhase',
  (after, world) => phaseAt(cycleAt(world, after), after).endDt,
  (world) => PHASE_ACTIONS[phaseOf(world)]?.(world, currentRound(world)),
);

eachSecond((world) => {
  const phase = phaseOf(world);
  if (phase < Status.GuildMatch || phase > Status.Battle) return;
  if (!league(world).peak.length) beginCycle(world);
  const round = currentRound(world);
  if (!round) return;
  if (phase === Status.Adjust) enrolRobots(world, round);
  if (phase > Status.Adjust) decideNextDuels(world, round);
});

/** Lets robots enrol while members of their guild are online to see it. */
function enrolRobots(world: World, round: Round): void {
  const watchedGuilds = new Set(
    world.onlinePlayers.map((player) => guildOf(player)).filter((guild) => guild !== undefined),
  );
  for (const guild of watchedGuilds) {
    const previousCount = round.entries[guild.id]?.length;
    if (entriesOf(world, round, guild).length !== previousCount) pushWar(world, guild.id);
    fireRobotRocket(world, round, guild);
  }
}

/** Decides some duels of the round. Matches with real players come first. */
function decideNextDuels(world: World, round: Round): void {
  let remainingDuels = MAX_DUELS_PER_SECOND;
  const undecidedMatches = matchesOf(world, round).filter(({ isDecided }) => !isDecided);
  for (const match of undecidedMatches) remainingDuels -= decide(world, match, remainingDuels);
  const unlockedPair = round.pairs.find(([id]) => !matchOf(world, round, id));
  if (remainingDuels > 0 && unlockedPair) lock(world, round, unlockedPair);
}
