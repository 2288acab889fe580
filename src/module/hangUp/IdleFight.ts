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
import { HomeNews } from '../common/HomeNews';
import { HangupCacheVo } from './campaignCaches';
import { celebrate } from './celebrate';
import { type HangUpModule, HangUpModuleEventType } from './HangUpModule';
import { HangUpSystemProxy } from './HangUpSystemProxy';
import { notePoint, noteWin } from './notePoint';
import { foesAfter, getRoundType, presentationOf, RoundType } from './rounds';
import { setUpFight } from './setUpFight';
import { Taps } from './Taps';

/** Seconds without a fight after which the campaign requests one. */
const PATIENCE = 8;
/** The same, once the server has answered the result of the last fight. */
const PATIENCE_AFTER_ANSWER = 1;

/** How it all began. The first boss brings it, or the first fight after him that the player sees coming on these stages. */
export const PROLOGUE = 10001;
const BEGINNING = [4, 12] as const;

type Report = MessageOut<typeof DealBattleResult_HangUpSystem_C2S>;

/** The fight that was taken, and how long the campaign has waited for one. */
class HangupBattleData {
  uuid = '';
  timeout = 0;

  reset(): void {
    this.uuid = '';
    this.timeout = 0;
  }
}

/** The fights of the idle campaign: the server sends them, the client decides them and reports how they ended. */
export class IdleFight {
  readonly battleData = new HangupBattleData();
  readonly taps: Taps;
  /** For developers: a finished fight plays again, and nobody hears of it. */
  debugReplay = false;
  /** Whether the home screen has stood: fights begin with it. */
  private hasBegun = false;
  /** The last result, until the progress that follows it is known. */
  private openReport: Report | null = null;
  /** A fight that has arrived before this progress. It waits, because the progress says how it is set up. */
  private earlyFight = '';

  constructor(private readonly campaign: HangUpModule) {
    this.taps = new Taps(campaign);
  }

  begin(): void {
    if (this.hasBegun) return;
    this.hasBegun = true;
    this.challenge();
  }

  /** Requests the next fight, after reporting a win again that the server may not know. The server counts it once. */
  resume(): void {
    if (!this.hasBegun) return;
    if (this.openReport) this.report(this.openReport);
    this.challenge();
  }

  /** Asks for the fight against the present wave; it comes as a battle record. */
  challenge(): void {
    HangUpSystemProxy.Ins.ChallengeRequest();
  }

  /** Sets a fight up and has it played. */
  battleRecived(_type: Type, [uuid]: [uuid: string]): void {
    this.earlyFight = this.openReport ? uuid : '';
    if (this.earlyFight) return;
    const { campaign } = this;
    const record = BattleModule.Ins.getBattleByUUID(uuid);
    if (!record) return;
    giveWay(record);
    const { sectionId = 0, round = 0 } = campaign.challengeInfo ?? {};
    notePoint(`Challenge${sectionId}_${round}`);
    campaign.dispatchEvent(HangUpModuleEventType.BattleRecived);
    campaign.checkTorchItems();
    setUpFight(record, campaign);
    this.present(record, sectionId, round);
    BattleMgr.Ins.startBattle(record.battleType);
    this.battleData.uuid = uuid;
    this.battleData.timeout = 0;
    campaign.dispatchEvent(HangUpModuleEventType.BattleStart);
    BattleMgr.Ins.sceneOf(record.battleType).expect(foesAfter(sectionId, round));
  }

  /** The last blow has landed. */
  onOver(uuid: string): void {
    const record = BattleModule.Ins.getBattleByUUID(uuid);
    if (record?.battleType !== Type.EBattleTypeHangUpSystem) return;
    this.remember(uuid);
    this.campaign.dispatchEvent(HangUpModuleEventType.BattleEnd, record);
  }

  /** Reports how a fight ended. Gives false: the fight is over with it. */
  openResultView(uuid: string): boolean {
    const record = BattleModule.Ins.getBattleByUUID(uuid);
    if (!record) return false;
    if (this.debugReplay) {
      BattleMgr.Ins.replayBattle(uuid);
      return true;
    }
    // By now the campaign may be at another wave.
    const { sectionId = 0, round = 0 } = BattleModule.Ins.getCustomParamsByBattleUUID(uuid)?.args ?? {};
    const { result } = record;
    const clickNum = this.taps.takeCount();
    if (this.battleData.uuid === uuid) this.battleData.reset();
    if (result === Result.EBattleResultWin) {
      noteWin(sectionId, round);
      if (getRoundType(sectionId, round) === RoundType.Boss) celebrate(record, sectionId, round);
      this.report({ result, clickNum, battleUuid: uuid, livesList: livesOf(record) });
    } else this.report({ result, clickNum });
    HomeNews.Ins.freeField();
    return false;
  }

  onUpdate(dt: number): void {
    this.taps.onUpdate(dt);
    if (!this.hasBegun || BattleModule.Ins.getRuntime(Type.EBattleTypeHangUpSystem).isInBattle) return;
    this.battleData.timeout += dt;
    if (this.battleData.timeout <= PATIENCE) return;
    this.battleData.reset();
    this.resume();
  }

  clear(): void {
    this.battleData.reset();
    this.taps.clear();
    this.openReport = null;
    this.earlyFight = '';
    this.hasBegun = false;
  }

  /** Whoever tries a wave again knows who waits there, unless he was looking at something else. Nobody comes into other news. */
  private present(record: BattleVo, sectionId: number, round: number): void {
    const wave = `${sectionId}_${round}`;
    const cache = HangupCacheVo.load();
    const isWatched = BattleMgr.Ins.sceneOf(record.battleType).isSeen && !UIMgr.Ins.getTopView(UILayerType.View);
    const isNew = isWatched && !HomeNews.Ins.isAfterFight && cache.metWave !== wave;
    const look = presentationOf(record, sectionId, round, isNew);
    const [from, until] = BEGINNING;
    if (isNew && sectionId >= from && sectionId <= until && !cache.hasHeardStory) look.storyID = PROLOGUE;
    record.clientKey = BattleModule.Ins.cacheCustomParams(look);
    if (look.bossTips) this.campaign.dispatchEvent(HangUpModuleEventType.BossTips);
  }

  /** What was announced counts once its fight is over: a page can close in the middle of a story. */
  private remember(uuid: string): void {
    const { bossTips, storyID, args } = BattleModule.Ins.getCustomParamsByBattleUUID(uuid) ?? {};
    if (!bossTips && !storyID) return;
    const cache = HangupCacheVo.load();
    if (bossTips) cache.metWave = `${args?.sectionId}_${args?.round}`;
    if (storyID) cache.hasHeardStory = true;
    cache.save();
  }

  private report(report: Report): void {
    this.openReport = report;
    HangUpSystemProxy.Ins.DealBattleResultRequest(report, [], (failure) => {
      const isUnknown = failure === RequestFailure.Timeout || failure === RequestFailure.Lost;
      // Only a win names its fight, so nothing else can be reported again.
      if (this.openReport !== report || (isUnknown && report.battleUuid)) return;
      this.openReport = null;
      if (!failure) this.battleData.timeout = PATIENCE - PATIENCE_AFTER_ANSWER;
      if (this.earlyFight) this.battleRecived(Type.EBattleTypeHangUpSystem, [this.earlyFight]);
    });
  }
}

/** After an absence the server is at another fight than the one that still plays. */
function giveWay({ uuid, battleType }: BattleVo): void {
  const { uuid: playing } = BattleModule.Ins.getRuntime(battleType);
  if (playing && playing !== uuid) BattleModule.Ins.removeBattle(playing);
}

/** What each of the attackers has left. */
function livesOf({ entityLifeResult }: BattleVo): Dictionary<number, number> {
  const lives = new Dictionary<number, number>();
  entityLifeResult.foreach((entityId, life) => {
    if (BattleUtils.GetCampByID(entityId) === 1) lives.add(entityId, life);
  });
  return lives;
}
