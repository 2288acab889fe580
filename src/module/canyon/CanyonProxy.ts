import { UIMgr } from '#core/manager/UIMgr';
import { PopMgr } from '#core/tip/PopMgr';
import { singleton } from '#extension/base/singleton';
import type { CacheArgs } from '#extension/socket/ProtoInfo';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import { UILayerType } from '#extension/view/layers';
import * as CanyonProto from '#proxy/CanyonProto';
import { CommonRewardView } from '../common/reward/CommonRewardView';
import { costHandlers } from '../entity/costHandlers';
import { EntityDataParser } from '../entity/EntityDataParser';
import { ModuleTeamProxy } from '../formation/teams/ModuleTeamProxy';
import { CanyonHeroProxy } from './CanyonHeroProxy';
import { CanyonEventType, CanyonModule } from './CanyonModule';

/** Data that the main screen passes along with a request. The data is used when the answer arrives. */
export interface CanyonCache {
  /** Last wave of the sweep, which passes waves without fights. */
  readonly sweepStageNum?: number;
  readonly buyCountCb?: () => void;
}

const { CanyonRewardType_Canyon_Enum: RewardType, CanyonStatusType_Canyon_Enum: Status } = CanyonProto;

@ProxyRegister
export class CanyonProxy extends proxy(
  CanyonProto,
  {
    ...costHandlers,
    heros: (heroes) => CanyonModule.Ins.setHeroes(heroes),
    canyonInfo: (info) => CanyonModule.Ins.update(info),
    stageInfo: (info) => {
      CanyonModule.Ins.stageInfo = info;
    },
    challengeInfo: (info) => CanyonModule.Ins.updateBuff(info),
  },
  {
    canyonInfo: (proxy, done) => proxy.GetCanyonInfoRequest([], done),
    heros: (_proxy, done) => CanyonHeroProxy.Ins.GetCanyonHerosRequest([], done),
  },
) {
  static get Ins(): CanyonProxy {
    return singleton(CanyonProxy);
  }

  ChallengeRResponse(): void {
    CanyonModule.Ins.dispatchEvent(CanyonEventType.ChallengeRResponse);
  }

  DealBattleResultRResponse({ clientReward }: CanyonProto.DealBattleResultR_Canyon_S2C): void {
    EntityDataParser.Ins.applyReward(clientReward);
  }

  /** Shows the rewards of the sweep. When the player has closed them, the talents of the sweep are offered. */
  SweepRResponse({ clientReward }: CanyonProto.SweepR_Canyon_S2C, [cache]: CacheArgs): void {
    const reward = EntityDataParser.Ins.getRewardFromSClientReward(clientReward);
    const { sweepStageNum = 0 } = (cache ?? {}) as CanyonCache;
    if (reward?.length) {
      const sweepTip = `扫荡结束，共通关${sweepStageNum}波关卡，获得以下奖励`;
      UIMgr.Ins.open(CommonRewardView, UILayerType.View, { entityList: reward.rewardList, sweepTip });
      CanyonModule.Ins.run.lastStatus = Status.SweepTalents;
    } else this.DealSweepBuffRequest([]);
    reward?.handleClientReward(false);
    PopMgr.Ins.show('扫荡成功');
    CanyonModule.Ins.dispatchEvent(CanyonEventType.SweepRResponse);
  }

  /**
   * Shows the talents that the player has received all at once. If the answer doesn't list them, shows all talents of
   * the run. These are the same, because a run begins with the sweep.
   */
  ChooseBuffByOneKeyRResponse({ buffs }: CanyonProto.ChooseBuffByOneKeyR_Canyon_S2C): void {
    UIMgr.Ins.openByName('CanyonBuffRewardView', UILayerType.View, buffs ?? CanyonModule.Ins.buffList);
  }

  ReceiveRewardsRResponse(
    { clientReward }: CanyonProto.ReceiveRewardsR_Canyon_S2C,
    _cache: CacheArgs,
    { type }: CanyonProto.ReceiveRewards_Canyon_C2S,
  ): void {
    const isSpecial = type === RewardType.Special;
    const reward = EntityDataParser.Ins.getRewardFromSClientReward(clientReward);
    if (!reward?.length) PopMgr.Ins.showReason('还没有可以领取的奖励');
    else if (isSpecial) UIMgr.Ins.openByName('CanyonMagicalListView', UILayerType.View, reward.rewardList);
    reward?.handleClientReward(!isSpecial);
    CanyonModule.Ins.dispatchEvent(CanyonEventType.ReceiveRewardsRResponse);
  }

  BuyCountRResponse(_answer: CanyonProto.BuyCountR_Canyon_S2C, [cache]: CacheArgs): void {
    (cache as CanyonCache | undefined)?.buyCountCb?.();
  }

  /** The request also changes the saved team, so the teams are requested again. */
  EnterIntoRResponse(): void {
    ModuleTeamProxy.Ins.GetAllModuleTeamInfoRequest();
    CanyonModule.Ins.run.lastStatus = Status.NextFight;
  }
}
