/*
 * Asks the server for a preview first and opens the dialog only from its reply, so the reset
 * request is sent only when the dialog calls `confirm`. An empty preview shows a short message
 * instead, and no reset can follow.
 */
import { JumpMgr } from '#core/jump/JumpMgr';
import { PopMgr } from '#core/tip/PopMgr';
import type { BaseView } from '#core/view/BaseView';
import type { OneKeyRollBackEquipPreviewR_Equip_S2C } from '#proxy/EquipProto';
import type { Hero_GameDef_S2C as Hero } from '#proxy/GameDefProto';
import type { ResetQuestion } from '../common/dialog/CommonResetView';
import { heroNameOf } from '../common/hero/heroDisplay';
import { EquipProxy } from '../gear/EquipProxy';

/** Shows what a reset of a hero's equipment gives back, and resets it if the player agrees. */
export function resetEquips(view: BaseView, button: string, hero: Hero): void {
  const { uuid: heroUuid } = hero;
  const confirm = () => EquipProxy.Ins.OneKeyRollBackEquipRequest({ heroUuid }, [], view.lockButton(button));
  const showPreview = ({ rewardPreview }: OneKeyRollBackEquipPreviewR_Equip_S2C) => {
    // A reply without a preview or rewards becomes an empty list. Missing types and codes become
    // 0, so { code: 5, num: 3 } gives { type: 0, code: 5, num: 3 }.
    const rewards = [...(rewardPreview?.rewards ?? [])].map(({ type = 0, code = 0, num }) => ({ type, code, num }));
    const tip = `${heroNameOf(hero)}的装备会变回新的，花掉的全部退还`;
    const question: ResetQuestion = { rewards, tip, confirm };
    if (rewards.length) JumpMgr.Ins.jumpTo('CommonResetView', question);
    else PopMgr.Ins.showReason('这身装备还没强化过呢');
  };
  EquipProxy.Ins.OneKeyRollBackEquipPreviewRequest(
    { heroUuid },
    [view.whileShown(showPreview)],
    view.lockButton(button),
  );
}
