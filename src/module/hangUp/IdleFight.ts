import { HangUpChapterLO, HangUpCreepLO, HangUpLO } from '#config/tables/stage';
import { ReportType } from '#core/sdk/ReportType';
import { SDKMgr } from '#core/sdk/SDKMgr';
import { Dictionary } from '#extension/collection/Dictionary';
import { EnumUtils } from '#extension/collection/EnumUtils';
import { Vec3 } from '#extension/pool/PosUtils';
import type { IUpdate } from '#extension/time/UpdateMgr';
import { EBattleResult_Battle_Enum as Result, EBattleType_Battle_Enum as Type } from '#proxy/BattleProto';
import { AI_TORCH_ENTITY_ID, BattleAIMode, BattleUserCmdType } from '#rules/battle/BattleClientDef';
import { BattleUserCmdMgr } from '#rules/battle/BattleUserCmdMgr';
import { BattleUtils } from '#rules/battle/BattleUtils';
import type { BattleVo } from '#rules/battle/BattleVo';
import { BATTLE_TORCH_GUIDE_POS } from '#rules/battle/places';
import { BattleMgr } from '../battle/BattleMgr';
import { BattleModule } from '../battle/BattleModule';
import type { HangUpModule } from './HangUpModule';
import { HangUpSystemProxy } from './HangUpSystemProxy';
import { getRoundType, ROUND_LOOKS, RoundType } from './rounds';
import { createTorch, standAt } from './torch';

/** Seconds without a fight after which the campaign asks for one. */
const PATIENCE = 8;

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
export class IdleFight implements IUpdate {
  readonly battleData = new HangupBattleData();
  /** Where the torch stands. */
  readonly rolePos = new Vec3();
  /** The player's taps in this fight. */
  #clickNum = 0;
  /** The wave that came last: whoever tries it again knows who waits there. */
  #lastWave = '';

  constructor(private readonly campaign: HangUpModule) {}

  /** Sets a fight up and has it played. */
  battleRecived(_type: Type, [uuid]: [uuid: string]): void {
    const record = BattleModule.Ins.getBattleByUUID(uuid);
    if (!record) return;
    const { sectionId = 0, round = 0 } = this.campaign.challengeInfo ?? {};
    report(`Challenge${sectionId}_${round}`);
    const stage = HangUpLO.get(sectionId);
    record.aiMode = modeOf(record, stage?.sectionType);
    record.maxRound = HangUpCreepLO.get(stage?.round?.[round - 1] ?? 0)?.battleRound ?? 0;
    const torch = createTorch(this.campaign.torochEnableCode, this.campaign.challengeInfo?.turretList?.endDt ?? 0);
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
  }

  /** Reports how a fight ended. Gives false: the fight is over with it. */
  openResultView(uuid: string): boolean {
    const record = BattleModule.Ins.getBattleByUUID(uuid);
    const { sectionId = 0, round = 0 } = BattleModule.Ins.getCustomParamsByBattleUUID(uuid)?.args ?? {};
    const clickNum = this.#clickNum;
    this.#clickNum = 0;
    if (this.battleData.uuid === uuid) this.battleData.reset();
    if (record?.result === Result.EBattleResultWin) {
      report(`Challenge${sectionId}_${round}Succ`);
      const livesList = livesOf(record);
      HangUpSystemProxy.Ins.DealBattleResultRequest({ result: record.result, clickNum, battleUuid: uuid, livesList });
    } else if (record) HangUpSystemProxy.Ins.DealBattleResultRequest({ result: record.result, clickNum });
    return false;
  }

  /** The player taps on the field. */
  tap(pos: { x: number; y: number; z: number }): void {
    this.#clickNum++;
    BattleUserCmdMgr.Ins.push({ type: BattleUserCmdType.TORCH_ATTACK, args: { pos } });
  }

  onUpdate(dt: number): void {
    if (BattleModule.Ins.getRuntime(Type.EBattleTypeHangUpSystem).isInBattle) return;
    this.battleData.timeout += dt;
    if (this.battleData.timeout <= PATIENCE) return;
    this.battleData.reset();
    this.campaign.challenge();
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

/** Some of the first fights are points on the player's way. */
function report(name: string): void {
  const point = EnumUtils.getDic(ReportType).getValue(name);
  if (point !== undefined) SDKMgr.Ins.nodeRecord(point);
}
