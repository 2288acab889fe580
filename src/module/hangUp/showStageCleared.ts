import { UIMgr } from '#core/manager/UIMgr';
import { UILayerType } from '#extension/view/layers';
import type { BattleVo } from '#rules/battle/BattleVo';
import { HomeNotificationPriority, HomeNotifications } from '../common/HomeNotifications';
import { HangupCacheVo } from './campaignCaches';

/**
 * Shows the victory over a boss, but only once per stage, because the last boss of the campaign can be beaten again and
 * again.
 */
export function showStageCleared(battleVo: BattleVo, sectionID: number, round: number): void {
  const cache = HangupCacheVo.load();
  if (cache.passSectionID === sectionID) return;
  cache.passSectionID = sectionID;
  cache.save();
  const { uuid } = battleVo;
  HomeNotifications.Ins.enqueue(HomeNotificationPriority.StagePassed, () =>
    UIMgr.Ins.openByName('HangupBattleResultView', UILayerType.View, { sectionID, round, uuid, battleVo }),
  );
}
