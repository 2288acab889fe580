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
  /** The player has closed the result. */
  BattleViewClose = 3,
  /** The feature has to show the result itself. */
  CustomResultView = 4,
  BossDescViewClose = 5,
  /** The result was passed to the common result view. */
  OneBattleOver = 6,
}

interface EventArgs {
  [BattleModuleEventType.ReceiveNewBattle]: [uuid: string];
  [BattleModuleEventType.BattleViewClose]: [record: BattleVo];
  [BattleModuleEventType.CustomResultView]: [uuid: string];
  [BattleModuleEventType.OneBattleOver]: [uuid: string];
}

/** A feature's settings for its type of fights. */
export interface BattleModuleConfig {
  name: string;
  isModal?: boolean;
  /**
   * Whether the feature shows its fights on its own screen. While that screen is closed, the fights are played unseen.
   */
  hasOwnScreen?: boolean;
  /** Name of the view that opens for the fights: `BattleFrame` by default, or a subclass of it. */
  frame?: string;
  /** Sound at the start of the first round. Undefined plays a fanfare, an empty text plays nothing. */
  startSound?: AudioConfig | '';
  jumpFun?: () => void;
  /**
   * Called at the end of each fight, instead of opening the common result view. If it returns true, the fight isn't
   * removed until the feature ends it.
   */
  openResultView?: (uuid: string) => boolean | undefined;
}

/** Stores the records of all fights until their results are closed. */
@MVCRegister
@RefClass
export class BattleModule extends BaseModule<Events<BattleModuleEventType, EventArgs>> {
  static get Ins(): BattleModule {
    return singleton(BattleModule);
  }

  /** Playback speed of fights on the common screen, chosen by the player. */
  speed = 1;
  private readonly records = new List<BattleVo>();
  private readonly runtimes = new Dictionary<EBattleType_Battle_Enum, BattleRuntimeData>();
  private readonly configs = new Dictionary<EBattleType_Battle_Enum, BattleModuleConfig>();
  /** Types of fights whose features show the results themselves. */
  private readonly customResults = new Dictionary<EBattleType_Battle_Enum, boolean>();
  private readonly customParams = new Map<number, BattleCustomParamsVo>();
  /** Ids of the fights whose results wait for the common result view. */
  private readonly waitingResults = new List<string>();

  override onLoad(): void {
    GameHooks.Ins.loadSkillData = (path) => SkillBTDataLoader.Ins.loadConfig(path);
  }

  /** Registers the settings for replays here, because no other feature is responsible for replays. */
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
    this.customParams.clear();
    this.waitingResults.clear();
    this.speed = 1;
    BattleEffectPool.Ins.clear();
    PosUtils.Ins.clear();
  }

  addNewBattle(info: SBattleInfoP_Battle_S2C): void {
    this.log('接收战报:addNewBattle', info);
    const record = new BattleVo(info);
    const { uuid, waitingUuids } = this.getRuntime(record.battleType);
    // The server can send a fight again, for example after a reconnect. A fight that is still playing or waiting
    // continues. Any other fight starts again.
    if (uuid === record.uuid || waitingUuids.includes(record.uuid)) return;
    this.removeBattle(record.uuid);
    this.records.add(record);
    holdReward(record, info.clientReward);
    this.dispatchEvent(BattleModuleEventType.ReceiveNewBattle, record.uuid);
  }

  getBattleByUUID(uuid: string): BattleVo | undefined {
    return this.records.find((record) => record.uuid === uuid);
  }

  /** Returns the fights of this type whose results the player hasn't closed. */
  getUnfinishedBattles(type: EBattleType_Battle_Enum): readonly BattleVo[] {
    return this.records.filter(({ battleType }) => battleType === type);
  }

  removeBattle(uuid: string): void {
    const record = this.getBattleByUUID(uuid);
    if (!record) return;
    this.records.remove(record);
    if (record.clientKey !== undefined) this.customParams.delete(record.clientKey);
  }

  /** Returns the state of a type of fights. Creates it if needed, as screens may request it before the first fight. */
  getRuntime(type: EBattleType_Battle_Enum): BattleRuntimeData {
    const existing = this.runtimes.getValue(type);
    if (existing) return existing;
    const runtime = new BattleRuntimeData();
    this.runtimes.add(type, runtime);
    return runtime;
  }

  /**
   * Whether a fight is playing whose outcome the server has already sent. Nothing may reveal the outcome before the
   * player has seen it.
   */
  get isOutcomeHidden(): boolean {
    return this.runtimes.getValues().some(({ uuid }) => {
      const record = this.getBattleByUUID(uuid);
      return record !== undefined && record.aiMode === undefined;
    });
  }

  getConfig(type: EBattleType_Battle_Enum): BattleModuleConfig | undefined {
    return this.configs.getValue(type);
  }

  /** Registers the settings of a type of fights. Call the returned function to remove them. */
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

  /**
   * Stores additional parameters of a fight, and returns a key for them. The caller has to store the key in the
   * record's `clientKey`.
   */
  cacheCustomParams(params: BattleCustomParamsVo): number {
    let key = 1;
    while (this.customParams.has(key)) key++;
    this.customParams.set(key, params);
    return key;
  }

  getCustomParamsByBattleUUID(uuid: string): BattleCustomParamsVo | undefined {
    const key = this.getBattleByUUID(uuid)?.clientKey;
    return key === undefined ? undefined : this.customParams.get(key);
  }

  cacheShowResult(uuid: string): void {
    this.waitingResults.add(uuid);
  }

  peekFormResultCache(): string | undefined {
    return this.waitingResults.get(0);
  }

  removeFormResultCache(uuid: string): void {
    this.waitingResults.remove(uuid);
  }
}
