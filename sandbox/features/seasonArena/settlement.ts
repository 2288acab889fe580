import { nextDay, weekOf } from '#define/days';
import { EMailType_Mail_Enum as Mail } from '#proxy/MailProto';
import { RankingType_Ranking_Enum as Ranking } from '#proxy/RankingProto';
import { recurringJob } from '#sandbox/core/JobScheduler';
import { inOrder, payPlaces } from '../ranking/rankings';
import { pointsOf, takesPart } from './season';

/** Mails the daily rewards at midnight, and also the season rewards when a new week begins. */
recurringJob('arenaSettlement', nextDay, (world) => {
  const last = world.now - 1;
  const places = inOrder(world.allPlayers, (player) => (takesPart(player, last) ? pointsOf(player, last) : 0));
  payPlaces(places, Ranking.RankingTypeSeasonArenaDaily, Mail.EMailTypeSeasonArenaDailyRank);
  if (weekOf(last) === weekOf(world.now)) return;
  payPlaces(places, Ranking.RankingTypeSeasonArenaWeek, Mail.EMailTypeSeasonArenaSeasonRank);
});
