/*
 * Ranks all players by their points on the day that has just ended, and mails the rewards from
 * that one ranking.
 */
import { nextDay, weekOf } from '#define/days';
import { EMailType_Mail_Enum as Mail } from '#proxy/MailProto';
import { RankingType_Ranking_Enum as Ranking } from '#proxy/RankingProto';
import { recurringJob } from '#sandbox/core/JobScheduler';
import { mailRankRewards, rankByValue } from '../ranking/rankings';
import { isInSeason, pointsOf } from './season';

/** Mails the daily rewards at midnight, and also the season rewards when a new week begins. */
recurringJob('arenaSettlement', nextDay, (world) => {
  // At midnight `now` already belongs to the new day. One millisecond earlier still lies in the
  // day and week to be rewarded.
  const yesterday = world.now - 1;
  const ranking = rankByValue(world.allPlayers, (player) =>
    isInSeason(player, yesterday) ? pointsOf(player, yesterday) : 0,
  );
  mailRankRewards(ranking, Ranking.RankingTypeSeasonArenaDaily, Mail.EMailTypeSeasonArenaDailyRank);
  // In the middle of a week both numbers are equal, so only the daily mail goes out.
  if (weekOf(yesterday) === weekOf(world.now)) return;
  mailRankRewards(ranking, Ranking.RankingTypeSeasonArenaWeek, Mail.EMailTypeSeasonArenaSeasonRank);
});
