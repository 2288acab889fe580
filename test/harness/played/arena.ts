import { ConstLO } from '#config/tables/constant';
import { nextDay } from '#define/days';
import { FREE_FIGHTS } from '#define/SeasonArena';
import { EMailType_Mail_Enum as Mail } from '#proxy/MailProto';
import { Challenge_SeasonArena_C2S, GetSeasonArenaInfo_SeasonArena_C2S } from '#proxy/SeasonArenaProto';
import { canPay } from '#sandbox/common/trade';
import { arenaDayOf } from '#sandbox/features/seasonArena/arenaDay';
import { readMails } from '../readMails';
import type { SimulatedPlayer } from '../SimulatedPlayer';

/** Fights the weakest opponent until no free fights and tickets are left. */
export function fightOpponents({ player, ask }: SimulatedPlayer): void {
  ask(GetSeasonArenaInfo_SeasonArena_C2S, {});
  const arenaState = arenaDayOf(player);
  const ticket = ConstLO.value('SeasonArenaChallengeCosts') ?? [];
  while (arenaState.dailyCount < FREE_FIGHTS || canPay(player, ticket)) {
    ask(Challenge_SeasonArena_C2S, { playerId: arenaState.rivals.at(-1) });
  }
}

/** Fights in the arena, then claims the prizes that are sent at night. */
export default (newcomer: SimulatedPlayer): void => {
  const { player } = newcomer;
  fightOpponents(newcomer);
  player.world.jobs.runDueJobs(nextDay(player.now));
  readMails(newcomer, Mail.EMailTypeSeasonArenaDailyRank, Mail.EMailTypeSeasonArenaSeasonRank);
};
