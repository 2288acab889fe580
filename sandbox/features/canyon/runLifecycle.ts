import { CanyonLO } from '#config/tables/challenge';
import { nextWeek } from '#define/days';
import { DAY } from '#define/Time';
import { EMailType_Mail_Enum as Mail } from '#proxy/MailProto';
import type { EntityTriple } from '#sandbox/common/trade';
import { delayedJob } from '#sandbox/core/JobScheduler';
import type { Player } from '#sandbox/core/Player';
import { sendMail } from '../mail';
import { settleFight } from './fights';
import { canyonState, clearRun, resetRun } from './run';
import { cancelOffer } from './talents';

/**
 * Ends the run at the end of Saturday, because the canyon is closed on Sundays. The last fight counts, even if the
 * player hasn't seen its end.
 */
const closingJob = delayedJob('canyonCloses', (world, playerId: number) => {
  const player = world.findPlayer(playerId);
  if (canyonState(player).run.fight.uuid) settleFight(player);
  const attachs = endRun(player);
  if (!attachs.length) return;
  const content = '峡谷今天休息，守卫战到此为止。你还没有领取的奖励都在这里。';
  sendMail(player, { key: Mail.EMailTypeSystem, theme: '峡谷守卫战奖励', content, attachs, days: 7 });
});

export function startRun(player: Player): void {
  resetRun(player);
  const { world, id, now } = player;
  closingJob.schedule(world, id, nextWeek(now) - DAY);
}

/** Ends the run. Returns the rewards that the player hasn't collected yet. */
export function endRun(player: Player): readonly EntityTriple[] {
  cancelOffer(player);
  closingJob.cancel(player.world, player.id);
  return clearRun(player);
}

/** Whether the player has won the last wave in the current run. */
export const hasPassedAll = (player: Player): boolean => canyonState(player).stageId > CanyonLO.store.length;
