import { CanyonLO } from '#config/tables/challenge';
import { UIMgr } from '#core/manager/UIMgr';
import { TimerManager } from '#core/time/TimerManager';
import { SUNDAY, weekdayOf } from '#define/days';
import type { Point } from '#engine/scene/Place';
import { List } from '#extension/collection/List';
import { UIEventType } from '#extension/view/BaseUIMgr';
import { UILayerType } from '#extension/view/layers';
import { EBattleSide_Battle_Enum as Side, EBattleType_Battle_Enum as Type } from '#proxy/BattleProto';
import {
  type DealBattleResultR_Canyon_S2C as Settled,
  CanyonStatusType_Canyon_Enum as Status,
} from '#proxy/CanyonProto';
import { BattleUtils } from '#rules/battle/BattleUtils';
import type { BattleVo } from '#rules/battle/BattleVo';
import { BattleMgr } from '../battle/BattleMgr';
import { BattleModule } from '../battle/BattleModule';
import { EntityDataLoader } from '../entity/EntityDataLoader';
import { CanyonEventType, type CanyonModule } from './CanyonModule';
import { CanyonProxy } from './CanyonProxy';

const TYPE = Type.EBattleTypeCanyon;
const SCREEN = 'CanyonBattleView';
const CHOICE = 'CanyonSelectBuffView';

/** A run has many fights, so they are faster than others. */
const PACE = 1.5;

/** Seconds from one wave to the next: its rewards fly. Where somebody has fallen, the player has time to send in another one. */
const BREATH = 1.2;
const LONG_BREATH = 6;

/** Leads a run from one step to the next, as long as somebody looks. */
export class CanyonRun {
  private _inDealBattleResultRequest = false;
  /** Until the next wave. */
  private dealTimer = 0;
  /** The fight that was seen to its end last: its settlement may be lost. */
  private seen = '';

  constructor(private readonly canyon: CanyonModule) {}

  follow(): void {
    const { canyon } = this;
    const step = () => this.goOn();
    const goOn = () => canyon.soon(step);
    canyon.listen(canyon, CanyonEventType.StageInfoUpdate, goOn);
    // What kept the next wave away may be gone.
    for (const type of [UIEventType.Close, UIEventType.OpenFail, UIEventType.TweenPlayDone] as const) {
      canyon.listen(UIMgr.Ins, type, goOn);
    }
  }

  clear(): void {
    this._inDealBattleResultRequest = false;
    this.seen = '';
  }

  /** A fight has come. */
  take(uuid: string): void {
    const record = BattleModule.Ins.getBattleByUUID(uuid);
    if (!record) return;
    if (uuid === this.seen) {
      BattleModule.Ins.removeBattle(uuid);
      this.settle(uuid);
      return;
    }
    const wave = CanyonLO.get(this.canyon.stageInfo?.stageId ?? 1);
    record.maxRound = wave?.battleRound ?? 0;
    record.clientKey = BattleModule.Ins.cacheCustomParams({ battleType: TYPE, place: 'canyon' });
    BattleMgr.Ins.sceneOf(TYPE).speed = PACE;
    BattleMgr.Ins.startBattle(TYPE);
    this.canyon.dispatchEvent(CanyonEventType.BattleStart);
  }

  /** Whatever comes of the request, the next fight can be settled. On Sundays and in a new week the server has done it by itself. */
  settle(uuid: string): void {
    if (this._inDealBattleResultRequest) return;
    this._inDealBattleResultRequest = true;
    this.seen = uuid;
    const record = BattleModule.Ins.getBattleByUUID(uuid);
    const from = record && placeOfLastFoe(record);
    const isSunday = weekdayOf(TimerManager.Ins.getServerTime()) === SUNDAY;
    const isClosed = isSunday || this.canyon.stageInfo?.isNewRound === true;
    const onEnd = () => {
      this._inDealBattleResultRequest = false;
    };
    const done = (answer: Partial<Settled>) => {
      if (answer.lastestReward && from) {
        this.canyon.dispatchEvent(CanyonEventType.BattleResultWin, answer.lastestReward, from);
      }
      if (this.canyon.status === Status.Over) this.end();
    };
    if (isClosed) CanyonProxy.Ins.GetCanyonInfoRequest([done], onEnd);
    else CanyonProxy.Ins.DealBattleResultRequest([done], onEnd);
  }

  private end(): void {
    const { canyon } = this;
    const { stageId = 1, totalRewards } = canyon.stageInfo ?? {};
    if (isSeen(SCREEN)) {
      const { entites } = EntityDataLoader.Ins.getRewardList(totalRewards?.rewards ?? []);
      canyon.showResultview(stageId - 1, new List(...entites.map(({ entity }) => entity)));
    }
    canyon.clearHero();
  }

  /** The next step, if nothing else is to be seen. */
  goOn(): void {
    const { canyon } = this;
    canyon.stopTimer(this.dealTimer);
    if (UIMgr.Ins.getTopView(UILayerType.View) || this._inDealBattleResultRequest) return;
    const { status } = canyon;
    const isFighting = BattleModule.Ins.getRuntime(TYPE).isInBattle;
    if (status === Status.SweepTalents && isSeen('CanyonMainView')) this.offerTalents(true);
    else if (!isSeen(SCREEN) || isFighting) return;
    else if (status === Status.Talent) this.offerTalents(false);
    else if (status === Status.NextFight || status === Status.Fight) {
      const breath = canyon.hasToReplace ? LONG_BREATH : BREATH;
      this.dealTimer = canyon.later(breath, () => CanyonProxy.Ins.ChallengeRequest());
    }
  }

  private offerTalents(isShowQuickSelectBtn: boolean): void {
    if (this.canyon.buffPool.length) UIMgr.Ins.openByName(CHOICE, UILayerType.View, { isShowQuickSelectBtn });
    else CanyonProxy.Ins.DealSweepBuffRequest([]);
  }
}

const isSeen = (screen: string): boolean => UIMgr.Ins.getView(screen)?.visible === true;

/** Where whoever fell last has stood on the screen. */
function placeOfLastFoe({ rounds }: BattleVo): Point | undefined {
  const blows = rounds.flatMap(({ actions }) => actions.flatMap(({ results }) => results));
  const last = blows.findLast(({ entityId, baseResVo }) => {
    return BattleUtils.GetCampByID(entityId) === Side.EBattleSideDefence && baseResVo.life <= 0;
  });
  return BattleMgr.Ins.sceneOf(TYPE).onScreen(BattleUtils.GetPosByID(last?.entityId ?? 0, TYPE));
}
