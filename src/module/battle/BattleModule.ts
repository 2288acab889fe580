import { GameHooks } from '#core/agent/GameHooks';
import type { AudioConfig } from '#define/AudioConfig';
import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import { Dictionary } from '#extension/collection/Dictionary';
import { List } from '#extension/collection/List';
import type { Events } from '#extension/event/withEvents';
import { BaseModule } from '#extension/module/BaseModule';
import { MVCRegister } from '#extension/module/ModuleMgr';
import { PosUtils } from '#extension/pool/PosUtils';
import { EBattleType_Battle_Enum, type SBattleInfoP_Battle_S2C } from '#proxy/BattleProto';
import { type BattleCustomParamsVo, BattleVo } from '#rules/battle/BattleVo';
import { BattleMgr } from './BattleMgr';
import { BattleRuntimeData } from './BattleRuntimeData';
import { BattleEffectPool } from './effects/BattleEffectPool';
import { holdReward } from './payReward';
import { SkillBTDataLoader } from './SkillBTDataLoader';

export enum BattleModuleEventType {
  ReceiveNewBattle = 0,
  ReciveRepoetRes = 1,
  BattleViewOpen = 2,
  /** The player has seen the result. */
  BattleViewClose = 3,
  /** The feature shows the result itself. */
  CustomResultView = 4,
  BossDescViewClose = 5,
  /** The result went to the view that all fights share. */
  OneBattleOver = 6,
}

interface Args {
  [BattleModuleEventType.ReceiveNewBattle]: [uuid: string];
  [BattleModuleEventType.BattleViewClose]: [record: BattleVo];
  [BattleModuleEventType.CustomResultView]: [uuid: string];
  [BattleModuleEventType.OneBattleOver]: [uuid: string];
}

/** What a feature says about its kind of fights. */
export interface BattleModuleConfig {
  name: string;
  isModal?: boolean;
  /** Its fights are seen on a screen of the feature, or not at all. */
  hasOwnScreen?: boolean;
  /** The view that comes for its fights, a `BattleFrame`; without it the common one. */
  frame?: string;
  /** What is heard as the first round begins: a fanfare, unless it says otherwise; nothing where it is empty. */
  startSound?: AudioConfig | '';
  jumpFun?: () => void;
  /** Takes over the end of each fight; true keeps the fight from ending. */
  openResultView?: (uuid: string) => boolean | undefined;
}

/** The records of all fights until their results were seen. */
@MVCRegister
@RefClass
export class BattleModule extends BaseModule<Events<BattleModuleEventType, Args>> {
  static get Ins(): BattleModule {
    return singleton(BattleModule);
  }

  /** Of the fights on the common screen, as the player likes it. */
  speed = 1;
  private readonly records = new List<BattleVo>();
  private readonly runtimes = new Dictionary<EBattleType_Battle_Enum, BattleRuntimeData>();
  private readonly configs = new Dictionary<EBattleType_Battle_Enum, BattleModuleConfig>();
  /** Kinds of fights whose features show the results themselves. */
  private readonly customResults = new Dictionary<EBattleType_Battle_Enum, boolean>();
  private readonly params = new Map<number, BattleCustomParamsVo>();
  /** Fights whose results wait for the view that all share. */
  private readonly results = new List<string>();

  override onLoad(): void {
    GameHooks.Ins.loadSkillData = (path) => SkillBTDataLoader.Ins.loadConfig(path);
  }

  /** Replays belong to no feature. */
  override onEnterGame(): void {
    const { EBattleTypeBattleBack: type } = EBattleType_Battle_Enum;
    this.addCleanup(this.setConfig(type, { name: '战斗录像', isModal: true }));
    this.listen(BattleMgr.Ins, type, () => BattleMgr.Ins.startBattle(type));
  }

  override onExitGame(): void {
    SkillBTDataLoader.Ins.clear();
    this.runtimes.foreach((_, { scene }) => scene?.node.destroy());
    this.runtimes.clear();
    this.records.clear();
    this.configs.clear();
    this.params.clear();
    this.results.clear();
    this.speed = 1;
    BattleEffectPool.Ins.clear();
    PosUtils.Ins.clear();
  }

  addNewBattle(info: SBattleInfoP_Battle_S2C): void {
    this.log('接收战报:addNewBattle', info);
    const record = new BattleVo(info);
    const { uuid, waiting } = this.getRuntime(record.battleType);
    // A fight can be sent again, as after a lost line: it goes on where it still plays, and else begins anew.
    if (uuid === record.uuid || waiting.includes(record.uuid)) return;
    this.removeBattle(record.uuid);
    this.records.add(record);
    holdReward(record, info.clientReward);
    this.dispatchEvent(BattleModuleEventType.ReceiveNewBattle, record.uuid);
  }

  getBattleByUUID(uuid: string): BattleVo | undefined {
    return this.records.find((record) => record.uuid === uuid);
  }

  /** Fights of a kind whose results the player hasn't closed. */
  getUnseen(type: EBattleType_Battle_Enum): readonly BattleVo[] {
    return this.records.filter(({ battleType }) => battleType === type);
  }

  removeBattle(uuid: string): void {
    const record = this.getBattleByUUID(uuid);
    if (!record) return;
    this.records.remove(record);
    if (record.clientKey !== undefined) this.params.delete(record.clientKey);
  }

  /** Made when somebody first asks, which screens may do before any fight. */
  getRuntime(type: EBattleType_Battle_Enum): BattleRuntimeData {
    const known = this.runtimes.getValue(type);
    if (known) return known;
    const runtime = new BattleRuntimeData();
    this.runtimes.add(type, runtime);
    return runtime;
  }

  /** The server has told how a fight ends, and the player hasn't closed its result: nothing else may give that away. */
  get isEndSecret(): boolean {
    return this.runtimes.getValues().some(({ uuid }) => {
      const record = this.getBattleByUUID(uuid);
      return record !== undefined && record.aiMode === undefined;
    });
  }

  getConfig(type: EBattleType_Battle_Enum): BattleModuleConfig | undefined {
    return this.configs.getValue(type);
  }

  /** The result ends it. */
  setConfig(type: EBattleType_Battle_Enum, config: BattleModuleConfig): () => void {
    this.configs.overlay(type, config);
    return () => this.removeConfig(type);
  }

  removeConfig(type: EBattleType_Battle_Enum): void {
    this.configs.remove(type);
  }

  setDefaultResultView(type: EBattleType_Battle_Enum, isCustom: boolean): void {
    this.customResults.overlay(type, isCustom);
  }

  checkIsUseCustomResultViewByBattleType(type: EBattleType_Battle_Enum): boolean {
    return this.customResults.getValue(type) ?? false;
  }

  /** Gives the key that goes into the record's `clientKey`. */
  cacheCustomParams(params: BattleCustomParamsVo): number {
    let key = 1;
    while (this.params.has(key)) key++;
    this.params.set(key, params);
    return key;
  }

  getCustomParamsByBattleUUID(uuid: string): BattleCustomParamsVo | undefined {
    const key = this.getBattleByUUID(uuid)?.clientKey;
    return key === undefined ? undefined : this.params.get(key);
  }

  cacheShowResult(uuid: string): void {
    this.results.add(uuid);
  }

  peekFormResultCache(): string | undefined {
    return this.results.get(0);
  }

  removeFormResultCache(uuid: string): void {
    this.results.remove(uuid);
  }
}
