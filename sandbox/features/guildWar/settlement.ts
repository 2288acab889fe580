import { EBattleResult_Battle_Enum as Result } from '#proxy/BattleProto';
import { GuildWarType_Guild_Enum as Zone } from '#proxy/GuildProto';
import { EMailType_Mail_Enum as Mail } from '#proxy/MailProto';
import { RankingType_Ranking_Enum as Ranking } from '#proxy/RankingProto';
import { invertResult } from '#rules/guildWar/RouteDuels';
import { getMatchRewards } from '#rules/guildWar/rewards';
import { ROUTES } from '#rules/guildWar/routes';
import type { Player } from '#sandbox/core/Player';
import type { World } from '#sandbox/core/World';
import { type Guild, getAllGuilds, guildOf } from '../guild/guilds';
import { registerGuildRanking } from '../guild/ranking';
import { sendMail } from '../mail';
import { mailRankRewards, rankByValue, registerPlayerRanking } from '../ranking/rankings';
import { leagueState, zoneChangeOf, zoneOf } from './leagueState';
import { type Match, matchesOf, routeResultOf } from './matches';
import type { Round } from './rounds';

const { EBattleResultWin: Win, EBattleResultLose: Lose, EBattleResultDraw: Draw } = Result;

/** Number of routes won by the left and by the right guild. */
export function countRoutesWonIn(match: Match): readonly [number, number] {
  const results = ROUTES.map((route) => routeResultOf(match, route));
  return [results.filter((result) => result === Win).length, results.filter((result) => result === Lose).length];
}

export function matchResultOf(match: Match): Result {
  const [left, right] = countRoutesWonIn(match);
  return left > right ? Win : left < right ? Lose : Draw;
}

/** Returns a guild's league points for a match: 3 for a victory or 1 for a draw, and 1 more for each won route. */
export const leaguePointsFor = (result: Result, routes: number): number =>
  (result === Win ? 3 : result === Draw ? 1 : 0) + routes;

/** Number of duels won, by player id. */
export function countDuelWinsIn({ duels }: Match): Map<number, number> {
  const winsByPlayer = new Map<number, number>();
  for (const { challenger, beChallenger, result } of duels.flat()) {
    const winner = result === Win ? challenger : result === Lose ? beChallenger : 0;
    if (winner) winsByPlayer.set(winner, (winsByPlayer.get(winner) ?? 0) + 1);
  }
  return winsByPlayer;
}

const RESULT_MAIL_TYPES = {
  [Win]: Mail.EMailTypeGuildWarWin,
  [Lose]: Mail.EMailTypeGuildWarLose,
  [Draw]: Mail.EMailTypeGuildWarDraw,
} as const;

/** Ends a battle: adds points to the guilds and mails rewards to all fighters. */
export function settleRound(world: World, round: Round): void {
  for (const match of matchesOf(world, round)) {
    const winsByPlayer = countDuelWinsIn(match);
    const score = countRoutesWonIn(match);
    const result = matchResultOf(match);
    for (const side of [0, 1] as const) {
      const guildId = side ? match.right : match.left;
      if (!guildId) continue;
      const ownResult = side ? invertResult(result) : result;
      const { points, fighters } = leagueState(world);
      points[guildId] = (points[guildId] ?? 0) + leaguePointsFor(ownResult, score[side]);
      for (const id of match.lines[side].flat()) {
        const duelsWon = winsByPlayer.get(id) ?? 0;
        fighters[id] = { guildId, wins: (fighters[id]?.wins ?? 0) + duelsWon };
        const attachs = getMatchRewards(ownResult, duelsWon);
        sendMail(world.findPlayer(id), {
          key: RESULT_MAIL_TYPES[ownResult],
          propertys: [round.round, duelsWon],
          attachs,
          days: 15,
        });
      }
    }
  }
}

const isInZone = (zone: Zone, guild: Guild | undefined, world: World): boolean =>
  guild !== undefined && zoneOf(world, guild.id) === zone;

const ZONE_RANKINGS = [
  [Zone.Master, Ranking.RankingTypeGuildWarScore, Ranking.RankingTypeGuildWarPlayer],
  [Zone.Peak, Ranking.RankingTypeGuildWarScorePeak, Ranking.RankingTypeGuildWarPlayerPeak],
] as const;

const zonePointsOf = (zone: Zone) => (guild: Guild, world: World) =>
  isInZone(zone, guild, world) ? (leagueState(world).points[guild.id] ?? 0) : 0;

const zoneWinsOf = (zone: Zone) => (player: Player) =>
  isInZone(zone, guildOf(player), player.world) ? (leagueState(player.world).fighters[player.id]?.wins ?? 0) : 0;

/** Zone of the viewer's guild; the lower zone if the viewer has no guild. */
const viewerZoneOf = (viewer: Player): Zone => zoneOf(viewer.world, guildOf(viewer)?.id ?? 0);

registerGuildRanking(
  Ranking.RankingTypeGuildWarScore,
  (guild, world, viewer) => zonePointsOf(viewerZoneOf(viewer))(guild, world),
  (guild, world) => String(zoneChangeOf(world, guild)),
);
registerPlayerRanking(Ranking.RankingTypeGuildWarPlayer, (player, viewer) => zoneWinsOf(viewerZoneOf(viewer))(player));
registerGuildRanking(Ranking.RankingTypeGuildWarScorePeak, zonePointsOf(Zone.Peak));
registerPlayerRanking(Ranking.RankingTypeGuildWarPlayerPeak, zoneWinsOf(Zone.Peak));

/**
 * Mails the rewards for a cycle. Each player who fought gets one reward for the rank of their guild and one for their
 * own rank.
 */
export function settleCycle(world: World): void {
  const fighters = Object.entries(leagueState(world).fighters).map(([id, { guildId }]) => ({
    entry: world.findPlayer(Number(id)),
    guildId,
  }));
  for (const [zone, guildRanking, playerRanking] of ZONE_RANKINGS) {
    // Adds 1 to the points, because `rankByValue` leaves out guilds with the value 0. So the fighters of guilds without
    // points also get a reward.
    const guilds = rankByValue(getAllGuilds(world), (guild) =>
      isInZone(zone, guild, world) ? 1 + zonePointsOf(zone)(guild, world) : 0,
    );
    const rankedFighters = guilds.flatMap(({ rank, key, entry: { id } }) =>
      fighters.filter(({ guildId }) => guildId === id).map(({ entry }) => ({ rank, key, entry })),
    );
    mailRankRewards(rankedFighters, guildRanking, Mail.EMailTypeGuildWarRank);
    mailRankRewards(
      rankByValue(
        fighters.map(({ entry }) => entry),
        zoneWinsOf(zone),
      ),
      playerRanking,
      Mail.EMailTypeGuildWarPlayer,
    );
  }
}
