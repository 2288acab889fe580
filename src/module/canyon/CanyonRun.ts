import { CanyonLO } from '#config/tables/challenge';
import { UIMgr } from '#core/manager/UIMgr';
import { TimerManager } from '#core/time/TimerManager';
import { SUNDAY, weekdayOf } from '#define/days';
import type { Point } from '#engine/scene/BaseNode';
import { List } from '#extension/collection/List';
import { RequestFailure } from '#extension/socket/ProtoInfo';
import { UIEventType } from '#extension/view/BaseUIMgr';
import { UILayerType } from '#extension/view/layers';
import {
  EBattleResult_Battle_Enum as Result,
  EBattleSide_Battle_Enum as Side,
  EBattleType_Battle_Enum as Type,
} from '#proxy/BattleProto';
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
  /** Nobody is in the canyon, a sweep owes talents, or there are waves to come. */
  phase: Status.Over | Status.SweepTalents | Status.NextFight = Status.Over;
  private _inDealBattleResultRequest = false;
  /** Until the next wave. */
  private dealTimer = 0;
  /** The fight that was seen to its end, until it is settled: the request may go with the line. */
  private seen: BattleVo | undefined;

  constructor(private readonly canyon: CanyonModule) {}

  /** The step at which it stands, by what has happened here. */
  get step(): Status {
    const { phase, seen } = this;
    const isChoosing = this.canyon.buffPool.length > 0;
    if (phase !== Status.NextFight) return isChoosing ? Status.SweepTalents : phase;
    if (seen || BattleModule.Ins.getRuntime(TYPE).isInBattle) return Status.Fight;
    return isChoosing ? Status.Talent : phase;
  }

  follow(): void {
    const { canyon } = this;
    const step = () => this.goOn();
    const goOn = () => canyon.nextFrame(step);
    canyon.listen(canyon, CanyonEventType.StageInfoUpdate, goOn);
    // What kept the next wave away may be gone.
    for (const type of [UIEventType.Close, UIEventType.OpenFail, UIEventType.TweenPlayDone] as const) {
      canyon.listen(UIMgr.Ins, type, goOn);
    }
  }

  clear(): void {
    this.phase = Status.Over;
    this._inDealBattleResultRequest = false;
    this.seen = undefined;
  }

  /** A fight has come. */
  take(uuid: string): void {
    const record = BattleModule.Ins.getBattleByUUID(uuid);
    if (!record) return;
    this.canyon.stopTimer(this.dealTimer);
    const wave = CanyonLO.get(this.canyon.stageInfo?.stageId ?? 1);
    record.maxRound = wave?.battleRound ?? 0;
    record.clientKey = BattleModule.Ins.cacheCustomParams({ battleType: TYPE, place: 'canyon' });
    BattleMgr.Ins.sceneOf(TYPE).speed = PACE;
    BattleMgr.Ins.startBattle(TYPE);
    this.canyon.dispatchEvent(CanyonEventType.BattleStart);
  }

  settle(uuid: string): void {
    if (this._inDealBattleResultRequest) return;
    this.seen = BattleModule.Ins.getBattleByUUID(uuid);
    this.report();
  }

  /** On Sundays and in a new week the server has settled the fight by itself. */
  private report(): void {
    const { canyon, seen } = this;
    this._inDealBattleResultRequest = true;
    const from = seen && placeOfLastFoe(seen);
    const isSunday = weekdayOf(TimerManager.Ins.getServerTime()) === SUNDAY;
    const isClosed = isSunday || canyon.stageInfo?.isNewRound === true;
    const done = ({ lastestReward }: Partial<Settled>) => {
      // An answer that was late has been asked for again.
      if (this.seen !== seen) return;
      const isLost = seen?.result === Result.EBattleResultLose;
      if (isClosed || isLost || (canyon.stageInfo?.stageId ?? 1) > CanyonLO.store.length) this.phase = Status.Over;
      this.seen = undefined;
      if (lastestReward && from) canyon.dispatchEvent(CanyonEventType.BattleResultWin, lastestReward, from);
      if (canyon.status === Status.Over) this.end();
    };
    const onEnd = (failure?: RequestFailure) => {
      this._inDealBattleResultRequest = false;
      if (failure === RequestFailure.Refused) this.seen = undefined;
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
    BattleMgr.Ins.sceneOf(TYPE).clear();
  }

  /** The next step, if nothing else is to be seen. */
  goOn(): void {
    const { canyon } = this;
    canyon.stopTimer(this.dealTimer);
    if (UIMgr.Ins.getTopView(UILayerType.View) || this._inDealBattleResultRequest) return;
    const { deed } = canyon;
    const isFighting = BattleModule.Ins.getRuntime(TYPE).isInBattle;
    if (this.seen) this.report();
    else if (deed === 'talents' && isSeen('CanyonMainView')) {
      // From now on what is on offer tells.
      this.phase = Status.Over;
      this.offerTalents(true);
    } else if (deed !== 'fight' || !isSeen(SCREEN) || isFighting) return;
    else if (canyon.status === Status.Talent) this.offerTalents(false);
    else {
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
