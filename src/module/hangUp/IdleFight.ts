import { UIMgr } from '#core/manager/UIMgr';
import { Dictionary } from '#extension/collection/Dictionary';
import { RequestFailure } from '#extension/socket/ProtoInfo';
import type { MessageOut } from '#extension/socket/ProtoModule';
import { UILayerType } from '#extension/view/layers';
import { EBattleResult_Battle_Enum as Result, EBattleType_Battle_Enum as Type } from '#proxy/BattleProto';
import type { DealBattleResult_HangUpSystem_C2S } from '#proxy/HangUpSystemProto';
import { BattleUtils } from '#rules/battle/BattleUtils';
import type { BattleVo } from '#rules/battle/BattleVo';
import { BattleMgr } from '../battle/BattleMgr';
import { BattleModule } from '../battle/BattleModule';
import { HomeNotifications } from '../common/HomeNotifications';
import { HangupCacheVo } from './campaignCaches';
import { type HangUpModule, HangUpModuleEventType } from './HangUpModule';
import { HangUpSystemProxy } from './HangUpSystemProxy';
import { prepareFight } from './prepareFight';
import { reportMilestone, reportWaveWon } from './reportMilestone';
import { getEnemiesAfterWave, getRoundType, presentationOf, RoundType } from './rounds';
import { showStageCleared } from './showStageCleared';
import { TapAttacks } from './TapAttacks';

/** Seconds that the campaign waits for a fight before it requests one. */
const FIGHT_TIMEOUT = 8;
/**
 * Seconds that the campaign waits for the next fight after the server has answered the last report. Then the campaign
 * requests the fight.
 */
const FIGHT_TIMEOUT_AFTER_ANSWER = 1;

/** Id of the prologue, a story that is told once, before a fight that the player watches. */
export const PROLOGUE_STORY_ID = 10001;
/** First and last stage of the campaign in which the prologue can be told. */
const PROLOGUE_STAGES = [4, 12] as const;

type ResultReport = MessageOut<typeof DealBattleResult_HangUpSystem_C2S>;

/**
 * State of the idle fights. `uuid` is the id of the current fight, and `timeout` counts the seconds without a fight.
 */
class HangupBattleData {
  uuid = '';
  timeout = 0;

  reset(): void {
    this.uuid = '';
    this.timeout = 0;
  }
}

/** Fights of the idle campaign: the server sends them, the client simulates them and reports their results. */
export class IdleFight {
  readonly battleData = new HangupBattleData();
  readonly tapAttacks: TapAttacks;
  /** For developers: replays a finished fight and doesn't report it. */
  debugReplay = false;
  /** Whether the fights have begun. They begin when the home screen is first shown. */
  private hasStarted = false;
  /** Last reported result. It is kept until the server has confirmed it, because the report may have to be repeated. */
  private unconfirmedReport: ResultReport | null = null;
  /**
   * Id of a fight that the server sent before the player's new progress. The fight starts once the progress has
   * arrived, because the setup of the fight depends on the progress.
   */
  private waitingFightId = '';

  constructor(private readonly campaign: HangUpModule) {
    this.tapAttacks = new TapAttacks(campaign);
  }

  startFights(): void {
    if (this.hasStarted) return;
    this.hasStarted = true;
    this.challenge();
  }

  /**
   * Requests the next fight. First repeats the report of a win that the server may not have received; the server counts
   * it once.
   */
  resume(): void {
    if (!this.hasStarted) return;
    if (this.unconfirmedReport) this.sendReport(this.unconfirmedReport);
    this.challenge();
  }

  /** Requests the fight against the current wave. It arrives as a battle record. */
  challenge(): void {
    HangUpSystemProxy.Ins.ChallengeRequest();
  }

  /** Sets up a fight that the server has sent, and starts it. */
  startReceivedFight(uuid: string): void {
    this.waitingFightId = this.unconfirmedReport ? uuid : '';
    if (this.waitingFightId) return;
    const { campaign } = this;
    const record = BattleModule.Ins.getBattleByUUID(uuid);
    if (!record) return;
    removeOutdatedFight(record);
    const { sectionId = 0, round = 0 } = campaign.challengeInfo ?? {};
    reportMilestone(`Challenge${sectionId}_${round}`);
    campaign.dispatchEvent(HangUpModuleEventType.BattleRecived);
    campaign.checkTorchItems();
    prepareFight(record, campaign);
    this.addPresentation(record, sectionId, round);
    BattleMgr.Ins.startBattle(record.battleType);
    this.battleData.uuid = uuid;
    this.battleData.timeout = 0;
    campaign.dispatchEvent(HangUpModuleEventType.BattleStart);
    BattleMgr.Ins.sceneOf(record.battleType).preloadFighters(getEnemiesAfterWave(sectionId, round));
  }

  /** Called when the last hit of a fight has landed. */
  onFightEnd(uuid: string): void {
    const record = BattleModule.Ins.getBattleByUUID(uuid);
    if (record?.battleType !== Type.EBattleTypeHangUpSystem) return;
    this.saveAnnouncements(uuid);
    this.campaign.dispatchEvent(HangUpModuleEventType.BattleEnd, record);
  }

  /** Reports the result of a fight, or replays the fight for a developer. Returns true only for a replay. */
  reportFight(uuid: string): boolean {
    const record = BattleModule.Ins.getBattleByUUID(uuid);
    if (!record) return false;
    if (this.debugReplay) {
      BattleMgr.Ins.replayBattle(uuid);
      return true;
    }
    // Uses the fight's own stage and wave, because the campaign may have moved on.
    const { sectionId = 0, round = 0 } = BattleModule.Ins.getCustomParamsByBattleUUID(uuid)?.args ?? {};
    const { result } = record;
    const clickNum = this.tapAttacks.takeTapCount();
    if (this.battleData.uuid === uuid) this.battleData.reset();
    if (result === Result.EBattleResultWin) {
      reportWaveWon(sectionId, round);
      if (getRoundType(sectionId, round) === RoundType.Boss) showStageCleared(record, sectionId, round);
      this.sendReport({ result, clickNum, battleUuid: uuid, livesList: attackerLivesOf(record) });
    } else this.sendReport({ result, clickNum });
    HomeNotifications.Ins.endFightProtection();
    return false;
  }

  onUpdate(dt: number): void {
    this.tapAttacks.onUpdate(dt);
    if (!this.hasStarted || BattleModule.Ins.getRuntime(Type.EBattleTypeHangUpSystem).isInBattle) return;
    this.battleData.timeout += dt;
    if (this.battleData.timeout <= FIGHT_TIMEOUT) return;
    this.battleData.reset();
    this.resume();
  }

  clear(): void {
    this.battleData.reset();
    this.tapAttacks.clear();
    this.unconfirmedReport = null;
    this.waitingFightId = '';
    this.hasStarted = false;
  }

  /**
   * Adds an announcement and a story to a fight. A wave is only announced the first time that the player watches it.
   * Announcements never interrupt other notifications.
   */
  private addPresentation(record: BattleVo, sectionId: number, round: number): void {
    const wave = `${sectionId}_${round}`;
    const cache = HangupCacheVo.load();
    const isWatched = BattleMgr.Ins.sceneOf(record.battleType).hasScreen && !UIMgr.Ins.getTopView(UILayerType.View);
    const isNew = isWatched && !HomeNotifications.Ins.isAfterFight && cache.metWave !== wave;
    const presentation = presentationOf(record, sectionId, round, isNew);
    const [firstStage, lastStage] = PROLOGUE_STAGES;
    if (isNew && sectionId >= firstStage && sectionId <= lastStage && !cache.hasHeardStory)
      presentation.storyID = PROLOGUE_STORY_ID;
    record.clientKey = BattleModule.Ins.cacheCustomParams(presentation);
    if (presentation.bossTips) this.campaign.dispatchEvent(HangUpModuleEventType.BossTips);
  }

  /**
   * Saves what was announced. Only called at the end of the fight, because the page can be closed in the middle of a
   * story.
   */
  private saveAnnouncements(uuid: string): void {
    const { bossTips, storyID, args } = BattleModule.Ins.getCustomParamsByBattleUUID(uuid) ?? {};
    if (!bossTips && !storyID) return;
    const cache = HangupCacheVo.load();
    if (bossTips) cache.metWave = `${args?.sectionId}_${args?.round}`;
    if (storyID) cache.hasHeardStory = true;
    cache.save();
  }

  private sendReport(report: ResultReport): void {
    this.unconfirmedReport = report;
    HangUpSystemProxy.Ins.DealBattleResultRequest(report, [], (failure) => {
      const isAnswerMissing = failure === RequestFailure.Timeout || failure === RequestFailure.Lost;
      // Keeps the report of a win if the answer is missing, so that the report can be repeated. Other reports don't
      // contain the id of their fight, so they can't be repeated.
      if (this.unconfirmedReport !== report || (isAnswerMissing && report.battleUuid)) return;
      this.unconfirmedReport = null;
      if (!failure) this.battleData.timeout = FIGHT_TIMEOUT - FIGHT_TIMEOUT_AFTER_ANSWER;
      if (this.waitingFightId) this.startReceivedFight(this.waitingFightId);
    });
  }
}

/**
 * Removes the running fight if the server has sent another one. This happens when the player returns after an absence.
 */
function removeOutdatedFight({ uuid, battleType }: BattleVo): void {
  const { uuid: runningUuid } = BattleModule.Ins.getRuntime(battleType);
  if (runningUuid && runningUuid !== uuid) BattleModule.Ins.removeBattle(runningUuid);
}

/** Returns the remaining life of each attacker. */
function attackerLivesOf({ entityLifeResult }: BattleVo): Dictionary<number, number> {
  const lives = new Dictionary<number, number>();
  entityLifeResult.foreach((entityId, life) => {
    if (BattleUtils.GetCampByID(entityId) === 1) lives.add(entityId, life);
  });
  return lives;
}
