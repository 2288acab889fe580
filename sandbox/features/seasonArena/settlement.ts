import { nextDay, weekOf } from '#define/days';
import { EMailType_Mail_Enum as Mail } from '#proxy/MailProto';
import { RankingType_Ranking_Enum as Ranking } from '#proxy/RankingProto';
import { recurringJob } from '#sandbox/core/JobScheduler';
import { inOrder, payPlaces } from '../ranking/rankings';
import { pointsOf, takesPart } from './season';

/** Mails the daily rewards at midnight, and also the season rewards when a new week begins. */
recurringJob('arenaSettlement', nextDay, (world) => {
  const yesterday = world.now - 1;
  const ranking = inOrder(world.allPlayers, (player) =>
    takesPart(player, yesterday) ? pointsOf(player, yesterday) : 0,
  );
  payPlaces(ranking, Ranking.RankingTypeSeasonArenaDaily, Mail.EMailTypeSeasonArenaDailyRank);
  if (weekOf(yesterday) === weekOf(world.now)) return;
  payPlaces(ranking, Ranking.RankingTypeSeasonArenaWeek, Mail.EMailTypeSeasonArenaSeasonRank);
});
