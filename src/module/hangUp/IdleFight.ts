import { HangUpChapterLO, HangUpCreepLO, HangUpLO } from '#config/tables/stage';
import { ReportType } from '#core/sdk/ReportType';
import { SDKMgr } from '#core/sdk/SDKMgr';
import { Dictionary } from '#extension/collection/Dictionary';
import { EnumUtils } from '#extension/collection/EnumUtils';
import { Json } from '#extension/collection/Json';
import { Vec3 } from '#extension/pool/PosUtils';
import { RequestFailure } from '#extension/socket/ProtoInfo';
import type { MessageOut } from '#extension/socket/ProtoModule';
import type { BattleEntity_BattleDef_S2C } from '#proxy/BattleDefProto';
import { EBattleResult_Battle_Enum as Result, EBattleType_Battle_Enum as Type } from '#proxy/BattleProto';
import type { DealBattleResult_HangUpSystem_C2S } from '#proxy/HangUpSystemProto';
import { AI_TORCH_ENTITY_ID, BattleAIMode, BattleUserCmdType } from '#rules/battle/BattleClientDef';
import { BattleUserCmdMgr } from '#rules/battle/BattleUserCmdMgr';
import { BattleUtils } from '#rules/battle/BattleUtils';
import type { BattleVo } from '#rules/battle/BattleVo';
import { foeOf } from '#rules/battle/fighters';
import { BATTLE_TORCH_GUIDE_POS } from '#rules/battle/places';
import { BattleMgr } from '../battle/BattleMgr';
import { BattleModule } from '../battle/BattleModule';
import { SummonerModule } from '../summoner/SummonerModule';
import { celebrate } from './celebrate';
import { type HangUpModule, HangUpModuleEventType } from './HangUpModule';
import { HangUpSystemProxy } from './HangUpSystemProxy';
import { getRoundType, ROUND_LOOKS, RoundType } from './rounds';
import { createTorch, standAt } from './torch/createTorch';

/** Seconds without a fight after which the campaign asks for one. */
const PATIENCE = 8;
/** Seconds without a tap after which the player counts as idle. */
const CLICK_IDLE_TIME = 2;
/** Milliseconds between two taps that the game makes by itself. */
const AUTO_TAP = 0.1;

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
  /** Where the torch stands. */
  readonly rolePos = new Vec3();
  /** For developers: a finished fight plays again, and nobody hears of it. */
  debugReplay = false;
  /** The player's taps in this fight. */
  #clickNum = 0;
  #idleTime = CLICK_IDLE_TIME;
  #autoTapper = 0;
  /** A win that the server may not know yet. */
  #openReport: Report | null = null;
  /** Whether the home screen has stood: fights begin with it. */
  #hasBegun = false;
  /** The wave that came last: whoever tries it again knows who waits there. */
  #lastWave = '';

  constructor(private readonly campaign: HangUpModule) {}

  begin(): void {
    if (this.#hasBegun) return;
    this.#hasBegun = true;
    this.challenge();
  }

  /** The line stands again. A win that was reported into a cut one is told first; the server counts it once. */
  resume(): void {
    if (!this.#hasBegun) return;
    if (this.#openReport) this.report(this.#openReport);
    this.challenge();
  }

  clear(): void {
    this.battleData.reset();
    this.#openReport = null;
    this.#hasBegun = false;
    this.#clickNum = 0;
    this.#idleTime = CLICK_IDLE_TIME;
    this.#autoTapper = 0;
  }

  /** Asks for the fight against the present wave; it comes as a battle record. */
  challenge(): void {
    HangUpSystemProxy.Ins.ChallengeRequest();
  }

  /** Sets a fight up and has it played. */
  battleRecived(_type: Type, [uuid]: [uuid: string]): void {
    const record = BattleModule.Ins.getBattleByUUID(uuid);
    if (!record) return;
    this.giveWay(record);
    const { sectionId = 0, round = 0 } = this.campaign.challengeInfo ?? {};
    notePoint(`Challenge${sectionId}_${round}`);
    this.campaign.dispatchEvent(HangUpModuleEventType.BattleRecived);
    this.campaign.checkTorchItems();
    const stage = HangUpLO.get(sectionId);
    record.aiMode = modeOf(record, stage?.sectionType);
    record.maxRound = HangUpCreepLO.get(stage?.round?.[round - 1] ?? 0)?.battleRound ?? 0;
    const torch = createTorch(this.campaign.torchState);
    record.aiEntitys.clear();
    if (torch) record.aiEntitys.add(torch);
    const isAlone = record.aiMode === BattleAIMode.GUIDE;
    if (isAlone) this.rolePos.set(...BATTLE_TORCH_GUIDE_POS, 0);
    else BattleUtils.GetPosByID(AI_TORCH_ENTITY_ID, record.battleType, this.rolePos);
    if (torch) standAt(torch, this.rolePos, isAlone);
    this.present(record, sectionId, round, stage?.sectionType);
    BattleMgr.Ins.startBattle(record.battleType);
    this.battleData.uuid = uuid;
    this.battleData.timeout = 0;
    this.campaign.dispatchEvent(HangUpModuleEventType.BattleStart);
    BattleMgr.Ins.sceneOf(record.battleType).expect(foesAfter(sectionId, round));
  }

  /** Reports how a fight ended. Gives false: the fight is over with it. */
  openResultView(uuid: string): boolean {
    const record = BattleModule.Ins.getBattleByUUID(uuid);
    if (record && this.debugReplay) {
      BattleMgr.Ins.replayBattle(uuid);
      return true;
    }
    const { sectionId = 0, round = 0 } = BattleModule.Ins.getCustomParamsByBattleUUID(uuid)?.args ?? {};
    const clickNum = this.#clickNum;
    this.#clickNum = 0;
    if (this.battleData.uuid === uuid) this.battleData.reset();
    if (record?.result === Result.EBattleResultWin) {
      notePoint(`Challenge${sectionId}_${round}Succ`);
      if (getRoundType(sectionId, round) === RoundType.Boss) celebrate(record, sectionId, round);
      this.report({ result: record.result, clickNum, battleUuid: uuid, livesList: livesOf(record) });
    } else if (record) HangUpSystemProxy.Ins.DealBattleResultRequest({ result: record.result, clickNum });
    this.campaign.dispatchEvent(HangUpModuleEventType.BattleEnd);
    return false;
  }

  /** The player taps on the field. */
  tap(pos: { x: number; y: number; z: number }): void {
    if (this.#clickNum === 0) notePoint('ClickAttackFirst');
    this.#clickNum++;
    this.#idleTime = 0;
    BattleUserCmdMgr.Ins.push({ type: BattleUserCmdType.TORCH_ATTACK, args: { pos } });
  }

  isClickTimeout(): boolean {
    return this.#idleTime >= CLICK_IDLE_TIME;
  }

  /** Taps go on by themselves, or no longer. */
  autoTorch(): void {
    const { campaign } = this;
    const strike = () =>
      BattleUserCmdMgr.Ins.push({ type: BattleUserCmdType.TORCH_ATTACK, args: { pos: { x: 0, y: 0, z: 0 } } });
    if (this.#autoTapper) campaign.stopTimer(this.#autoTapper);
    this.#autoTapper = this.#autoTapper ? 0 : campaign.every(AUTO_TAP, strike);
  }

  /** A fight that plays hears of a stronger summoner, of another turret, and whether the player has one to light. */
  sendBattleTorchCmd(): void {
    BattleUserCmdMgr.Ins.push({
      type: BattleUserCmdType.TORCH_ATTACK_CHANGED,
      args: {
        entityID: AI_TORCH_ENTITY_ID,
        attack: SummonerModule.Ins.clickAttack,
        ...this.campaign.torchState,
      },
    });
  }

  onUpdate(dt: number): void {
    const wasIdle = this.isClickTimeout();
    this.#idleTime += dt;
    if (!wasIdle && this.isClickTimeout()) this.campaign.dispatchEvent(HangUpModuleEventType.TipClickTimeout);
    if (!this.#hasBegun || BattleModule.Ins.getRuntime(Type.EBattleTypeHangUpSystem).isInBattle) return;
    this.battleData.timeout += dt;
    if (this.battleData.timeout <= PATIENCE) return;
    this.battleData.reset();
    this.challenge();
  }

  private report(report: Report): void {
    this.#openReport = report;
    HangUpSystemProxy.Ins.DealBattleResultRequest(report, [], (failure) => {
      const isAnswered = failure === undefined || failure === RequestFailure.Refused;
      if (isAnswered && this.#openReport === report) this.#openReport = null;
    });
  }

  /** After an absence the server is at another fight than the one that still plays. */
  private giveWay({ uuid, battleType }: BattleVo): void {
    const { uuid: playing } = BattleModule.Ins.getRuntime(battleType);
    if (playing && playing !== uuid) BattleModule.Ins.removeBattle(playing);
  }

  private present(record: BattleVo, sectionId: number, round: number, sectionType = 0): void {
    const type = getRoundType(sectionId, round);
    const { delayEnd, ...look } = ROUND_LOOKS[type];
    const [ours, theirs] = record.teams;
    // Heroes go on at once; the player alone has nowhere to go.
    const isAlone = type === RoundType.Normal && !ours?.entities.length;
    const wave = `${sectionId}_${round}`;
    const isKnown = wave === this.#lastWave;
    this.#lastWave = wave;
    record.clientKey = BattleModule.Ins.cacheCustomParams({
      battleType: record.battleType,
      place: HangUpChapterLO.get(HangUpLO.get(sectionId)?.chapterID ?? 0)?.background,
      ...look,
      bossTips: isKnown ? undefined : look.bossTips,
      bossDescCode: type === RoundType.Boss && !isKnown ? (theirs?.entities.get(0)?.code ?? 0) : 0,
      args: { sectionType, sectionId, round, delayEnd: isAlone ? 0 : delayEnd },
    });
  }
}

function modeOf({ teams }: BattleVo, sectionType: number | undefined): BattleAIMode {
  if (sectionType === 0) return BattleAIMode.ONLY_TORCH;
  return teams[0]?.entities.length ? BattleAIMode.NORMAL : BattleAIMode.GUIDE;
}

/** What each of the attackers has left. */
function livesOf({ entityLifeResult }: BattleVo): Dictionary<number, number> {
  const lives = new Dictionary<number, number>();
  entityLifeResult.foreach((entityId, life) => {
    if (BattleUtils.GetCampByID(entityId) === 1) lives.add(entityId, life);
  });
  return lives;
}

/** The foes of the next wave, for their looks. */
function foesAfter(sectionId: number, round: number): BattleEntity_BattleDef_S2C[] {
  const next = HangUpLO.get(sectionId)?.round?.[round] ?? HangUpLO.get(sectionId + 1)?.round?.[0];
  const wave = HangUpCreepLO.get(next ?? 0);
  if (!wave) return [];
  return [wave.creep1, wave.creep2, wave.creep3, wave.creep4, wave.creep5].flatMap((creep) => {
    const place = Json.parse(creep);
    return (place && foeOf(0, place)) ?? [];
  });
}

/** Some of the first fights are points on the player's way. */
function notePoint(name: string): void {
  const point = EnumUtils.getDic(ReportType).getValue(name);
  if (point !== undefined) SDKMgr.Ins.nodeRecord(point);
}
