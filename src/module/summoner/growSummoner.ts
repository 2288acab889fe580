import type { GrowthStep } from '#config/growth/GrowthStep';
import { SummonerUtils } from '#config/growth/SummonerUtils';
import type { EntityTriple } from '#config/schema/entities';
import { GameMgr } from '#core/game/GameMgr';
import { JumpMgr } from '#core/jump/JumpMgr';
import type { BaseView } from '#core/view/BaseView';
import { pointer } from '#engine/input/Pointer';
import { EntityDataLoader, EntityGetWayType } from '../entity/EntityDataLoader';
import { autoContinue } from '../growth/autoContinue';
import type { GrowthButton } from '../growth/GrowthButton';
import { SummonerModule } from './SummonerModule';
import { SummonerProxy } from './SummonerProxy';

/** Returns the upgrade that the leader's button triggers now. */
export const getNextSummonerStep = (): GrowthStep =>
  SummonerUtils.getNextStep(SummonerModule.Ins.info ?? {}, (cost) => EntityDataLoader.Ins.checkEnough(cost));

const canPay = (cost: readonly EntityTriple[]): boolean =>
  EntityDataLoader.Ins.checkEnough(cost, true, EntityGetWayType.Panel);

/** Opens the panel for the leader's next rank, if the player can afford it now. */
function offerNextSection(): void {
  const { kind, cost } = getNextSummonerStep();
  if (kind === 'section' && EntityDataLoader.Ins.checkEnough(cost)) JumpMgr.Ins.jumpTo('SummonerUpSectionPanel');
}

/**
 * Carries out the leader's next upgrade, or shows what is missing. After the last level of a rank, offers the next
 * rank.
 */
export function growSummoner(button: GrowthButton): void {
  const { kind, upLevel, cost } = getNextSummonerStep();
  if (kind === 'section') JumpMgr.Ins.jumpTo('SummonerUpSectionPanel');
  else if (kind === 'level' && canPay(cost)) {
    const level = SummonerModule.Ins.level + upLevel;
    const { lastDownTime } = pointer;
    const onUpgraded = () => {
      button.showPaidWithSound(cost);
      autoContinue(button.node, offerNextSection, lastDownTime);
    };
    SummonerProxy.Ins.UpGradeSummonerRequest({ level }, [onUpgraded], button.lock());
  }
}

/** Advances the leader to the next rank and shows the result. */
export function advanceSummonerSection(view: BaseView, button: string): void {
  const { kind, cost } = getNextSummonerStep();
  if (kind !== 'section' || !canPay(cost)) return;
  const showSuccess = view.whileShown(() => void JumpMgr.Ins.jumpTo('SummonerUpSectionSuccessView'));
  SummonerProxy.Ins.UpSectionSummonerRequest([showSuccess], view.lockButton(button));
}

/** Lights the next destiny point, or shows what is missing. */
export function lightNextDestinyPoint(button: GrowthButton): void {
  const cost = SummonerModule.Ins.destinyPrice;
  if (cost && canPay(cost)) {
    SummonerProxy.Ins.ActivateDestinyRequest(
      [() => button.showPaidWithSound(cost)],
      GameMgr.Ins.reconnectOnTimeout(button.lock()),
    );
  }
}
