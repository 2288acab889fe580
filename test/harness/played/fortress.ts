import { FREE_TRIES_PER_DAY, getFortressAction, getOpenChapters } from '#config/challenges/fortress';
import { DailyFortressStageLO } from '#config/tables/stage';
import { weekdayOf } from '#define/days';
import { Challenge_DailyFortress_C2S, Sweep_DailyFortress_C2S } from '#proxy/DailyFortressProto';
import { campaignState } from '#sandbox/features/campaign/campaignState';
import { fortressOf } from '#sandbox/features/fortress/fortressOf';
import type { SimulatedPlayer } from '../SimulatedPlayer';

/**
 * Wins the hardest nightmare that the player can beat. On Sundays all chapters are open, and another one is chosen each
 * week.
 */
export default ({ player, ask }: SimulatedPlayer): void => {
  const weekday = weekdayOf(player.now);
  const chapters = getOpenChapters(weekday);
  const chapter = chapters[Math.floor(player.now / 604_800) % chapters.length];
  const stages = Array.from(chapter.stageL ?? []).reverse();
  for (let i = 0; i < FREE_TRIES_PER_DAY; i++) {
    for (const stageCode of stages) {
      const { used, passed } = fortressOf(player);
      const fortressState = {
        weekday,
        section: campaignState(player).sectionId,
        cTimes: FREE_TRIES_PER_DAY - used,
        passed,
      };
      const action = getFortressAction(chapter, DailyFortressStageLO.get(stageCode)!, fortressState);
      const request = { chapterCode: chapter.code, stageCode };
      if (action === 'sweep') ask(Sweep_DailyFortress_C2S, { ...request, times: 1 });
      if (action === 'fight') ask(Challenge_DailyFortress_C2S, request);
      if (fortressOf(player).used > used) break;
    }
  }
};
