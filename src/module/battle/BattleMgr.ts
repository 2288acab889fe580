import { UIMgr } from '#core/manager/UIMgr';
import { RefClass } from '#engine/base/ClassUtils';
import { Node } from '#engine/scene/Node';
import { singleton } from '#extension/base/singleton';
import { Listener } from '#extension/event/Listener';
import { LogMgr } from '#extension/event/LogMgr';
import { UILayerType } from '#extension/view/layers';
import type { EBattleType_Battle_Enum } from '#proxy/BattleProto';
import type { BattleVo } from '#rules/battle/BattleVo';
import { BattleMain } from './BattleMain';
import { BattleModule, BattleModuleEventType } from './BattleModule';
import type { BattleRuntimeData } from './BattleRuntimeData';
import type { BattleHUD } from './scene/BattleHUD';

export enum BattleMgrEventType {
  BattleStart = 0,
}

/** Under a kind of fights: one of them has arrived, and its feature prepares and starts it. */
type BattleMgrEvents = { readonly [type in EBattleType_Battle_Enum | BattleMgrEventType]: [uuid: string] };

/** Shows how fights ended that have no view of their own for it. */
const RESULT_VIEW = 'BattleResultView';

/** Leads each fight from its arrival to its result. */
@RefClass
export class BattleMgr extends Listener<BattleMgrEvents> {
  static get Ins(): BattleMgr {
    return singleton(BattleMgr);
  }

  /** Holds the scenes. Fights can arrive before it has its place. */
  private readonly liveRoot = new Node('battles');

  constructor() {
    super();
    BattleModule.Ins.addListener(BattleModuleEventType.ReceiveNewBattle, this.announce, this);
  }

  init(node: Node): void {
    node.addChild(this.liveRoot);
  }

  /** Plays the fight that was just announced, as soon as those of its kind before it are over. */
  startBattle(type: EBattleType_Battle_Enum): void {
    const runtime = BattleModule.Ins.getRuntime(type);
    if (runtime.announced) runtime.waiting.push(runtime.announced);
    runtime.announced = '';
    this.playNext(runtime);
  }

  /** Fights of that kind are to be seen there; nowhere with null, but they go on. */
  showFights(type: EBattleType_Battle_Enum, hud: BattleHUD | null): void {
    this.sceneOf(BattleModule.Ins.getRuntime(type)).showOn(hud);
  }

  replayBattle(uuid: string): void {
    const record = BattleModule.Ins.getBattleByUUID(uuid);
    if (record) this.play(BattleModule.Ins.getRuntime(record.battleType), uuid);
  }

  /** The fight's result has been seen. */
  endBattle(uuid: string): void {
    const record = BattleModule.Ins.getBattleByUUID(uuid);
    if (!record) return;
    BattleModule.Ins.removeBattle(uuid);
    const runtime = BattleModule.Ins.getRuntime(record.battleType);
    if (runtime.uuid === uuid) this.release(runtime);
  }

  /** The scene is free for the next fight. */
  release(runtime: BattleRuntimeData): void {
    runtime.uuid = '';
    this.playNext(runtime);
  }

  /** A fight has been played to its end. */
  showBattleResulet(uuid: string): void {
    const record = BattleModule.Ins.getBattleByUUID(uuid);
    if (!record) return;
    const config = BattleModule.Ins.getConfig(record.battleType);
    if (config?.openResultView) {
      if (!config.openResultView(uuid)) this.closeResult(record);
    } else if (BattleModule.Ins.checkIsUseCustomResultViewByBattleType(record.battleType)) {
      BattleModule.Ins.dispatchEvent(BattleModuleEventType.CustomResultView, uuid);
    } else this.showCommonResult(record);
  }

  showNextBattleResulet(): void {
    const uuid = BattleModule.Ins.peekFormResultCache();
    LogMgr.log('战斗7：发起下一个uuid', uuid);
    if (uuid) UIMgr.Ins.openByName(RESULT_VIEW, UILayerType.View, { uuid });
  }

  /** Whoever showed a result calls it when the player has seen it. */
  closeResult(record: BattleVo): void {
    BattleModule.Ins.dispatchEvent(BattleModuleEventType.BattleViewClose, record);
    BattleModule.Ins.removeFormResultCache(record.uuid);
    this.endBattle(record.uuid);
  }

  private announce(_type: BattleModuleEventType, [uuid]: [uuid: string]): void {
    const record = BattleModule.Ins.getBattleByUUID(uuid);
    if (!record) return;
    BattleModule.Ins.getRuntime(record.battleType).announced = uuid;
    this.dispatchEvent(record.battleType, uuid);
  }

  private playNext(runtime: BattleRuntimeData): void {
    while (!runtime.isInBattle && runtime.waiting.length > 0) this.play(runtime, runtime.waiting.shift()!);
  }

  private play(runtime: BattleRuntimeData, uuid: string): void {
    const record = BattleModule.Ins.getBattleByUUID(uuid);
    if (!record) return;
    runtime.uuid = uuid;
    this.sceneOf(runtime).setBattleUUID(uuid);
    this.dispatchEvent(BattleMgrEventType.BattleStart, uuid);
  }

  private sceneOf(runtime: BattleRuntimeData): BattleMain {
    if (runtime.scene) return runtime.scene;
    const node = new Node('battle');
    this.liveRoot.addChild(node);
    const scene = node.addComponent(BattleMain);
    scene.runtime = runtime;
    runtime.scene = scene;
    return scene;
  }

  private showCommonResult(record: BattleVo): void {
    const { uuid } = record;
    if (UIMgr.Ins.isOpen(RESULT_VIEW)) {
      LogMgr.log('战斗6：加入了结算缓存', uuid);
      BattleModule.Ins.cacheShowResult(uuid);
    } else if (!UIMgr.Ins.openByName(RESULT_VIEW, UILayerType.View, { uuid })) this.closeResult(record);
    BattleModule.Ins.dispatchEvent(BattleModuleEventType.OneBattleOver, uuid);
  }
}
