import { GuildWarStatus_Guild_Enum as Status } from '#proxy/GuildProto';
import { getPhaseAt } from '#rules/guildWar/schedule';
import { eachSecond, recurringJob } from '#sandbox/core/JobScheduler';
import type { World } from '#sandbox/core/World';
import { findGuild, guildOf } from '../guild/guilds';
import { getCycleAt } from './calendar';
import { enrolmentsOf } from './enrolments';
import { hasRealMembers, leagueState, startLeagueCycle } from './leagueState';
import { decideDuels, deleteMatches, lockTeams, type Match, matchesOf, matchOf } from './matches';
import { pushGuildWarState } from './pushes';
import { fireRobotRocket } from './rockets';
import { currentPhaseOf, deleteRounds, getCurrentRound, type Round } from './rounds';
import { settleCycle, settleRound } from './settlement';

/**
 * Maximum number of duels that the server decides per second. Without this limit, the requests of players would have to
 * wait.
 */
const MAX_DUELS_PER_SECOND = 10;

const hasRealPlayers = (world: World, pair: Round['pairs'][number]): boolean =>
  pair.some((id) => {
    const guild = findGuild(world, id);
    return guild && hasRealMembers(guild);
  });

function decideAllDuels(world: World, matches: readonly Match[]): void {
  for (const match of matches) if (!match.isDecided) decideDuels(world, match, Number.POSITIVE_INFINITY);
}

const PHASE_ACTIONS: { readonly [phase in Status]?: (world: World, round: Round | undefined) => void } = {
  [Status.Close](world) {
    settleCycle(world);
    deleteRounds(world);
    deleteMatches(world);
    startLeagueCycle(world);
  },

  /** Saves the teams for matches with real players. The teams for other matches are saved during the battle phase. */
  [Status.LockTeam](world, round) {
    for (const pair of round?.pairs ?? []) if (round && hasRealPlayers(world, pair)) lockTeams(world, round, pair);
  },

  [Status.Battle](world, round) {
    if (round) decideAllDuels(world, matchesOf(world, round));
  },

  [Status.Account](world, round) {
    if (!round) return;
    for (const pair of round.pairs) if (!matchOf(world, round, pair[0])) lockTeams(world, round, pair);
    decideAllDuels(world, matchesOf(world, round));
    settleRound(world, round);
  },
};

recurringJob(
  'guildWarPhase',
  (after, world) => getPhaseAt(getCycleAt(world, after), after).endDt,
  (world) => PHASE_ACTIONS[currentPhaseOf(world)]?.(world, getCurrentRound(world)),
);

eachSecond((world) => {
  const phase = currentPhaseOf(world);
  if (phase < Status.GuildMatch || phase > Status.Battle) return;
  if (!leagueState(world).peak.length) startLeagueCycle(world);
  const round = getCurrentRound(world);
  if (!round) return;
  if (phase === Status.Adjust) enrolRobots(world, round);
  if (phase > Status.Adjust) decideNextDuels(world, round);
});

/** Lets robots enrol when their time has come, in guilds with players online. Pushes the changes to these players. */
function enrolRobots(world: World, round: Round): void {
  const guildsWithOnlinePlayers = new Set(
    world.onlinePlayers.map((player) => guildOf(player)).filter((guild) => guild !== undefined),
  );
  for (const guild of guildsWithOnlinePlayers) {
    const previousCount = round.entries[guild.id]?.length;
    if (enrolmentsOf(world, round, guild).length !== previousCount) pushGuildWarState(world, guild.id);
    fireRobotRocket(world, round, guild);
  }
}

/** Decides some duels of the round. Matches with real players come first. */
function decideNextDuels(world: World, round: Round): void {
  let remainingDuels = MAX_DUELS_PER_SECOND;
  const undecidedMatches = matchesOf(world, round).filter(({ isDecided }) => !isDecided);
  for (const match of undecidedMatches) remainingDuels -= decideDuels(world, match, remainingDuels);
  const pairWithoutTeams = round.pairs.find(([id]) => !matchOf(world, round, id));
  if (remainingDuels > 0 && pairWithoutTeams) lockTeams(world, round, pairWithoutTeams);
}
