import { UIMgr } from '#core/manager/UIMgr';
import { RefClass } from '#engine/base/ClassUtils';
import { Node } from '#engine/scene/Node';
import { singleton } from '#extension/base/singleton';
import { Listener } from '#extension/event/Listener';
import { LogMgr } from '#extension/event/LogMgr';
import { TimeMgr } from '#extension/time/TimeMgr';
import { UIEventType } from '#extension/view/BaseUIMgr';
import { UILayerType } from '#extension/view/layers';
import type { EBattleType_Battle_Enum } from '#proxy/BattleProto';
import type { BattleVo } from '#rules/battle/BattleVo';
import { BattleMain } from './BattleMain';
import { BattleModule, BattleModuleEventType } from './BattleModule';
import type { BattleRuntimeData } from './BattleRuntimeData';
import { FrameAhead } from './frame/FrameAhead';
import { payReward } from './payReward';
import { BattleResultView } from './result/BattleResultView';

/** Numbers from 1 on are kinds of fights. */
export enum BattleMgrEventType {
  BattleStart = 0,
  /** The last blow has landed, and the record tells how it went. The result follows when that was seen. */
  BattleEnd = -1,
}

/** Under a kind of fights: one of them has arrived, and its feature prepares and starts it. */
type BattleMgrEvents = { readonly [type in EBattleType_Battle_Enum | BattleMgrEventType]: [uuid: string] };

/** The screen that comes for a kind of fights, unless their feature shows them itself. */
const frameOf = (type: EBattleType_Battle_Enum): string => BattleModule.Ins.getConfig(type)?.frame ?? 'BattleFrame';

/** Leads each fight from its arrival to its result. */
@RefClass
export class BattleMgr extends Listener<BattleMgrEvents> {
  static get Ins(): BattleMgr {
    return singleton(BattleMgr);
  }

  /** The fight whose result the common view shows, or is about to. */
  private shownResult = '';
  /** Holds the scenes. Fights can arrive before it has its place. */
  private readonly liveRoot = new Node('battles');
  /** The screen that came for a fight, and whose fights are on it. */
  private framed: { readonly view: string; readonly scene: BattleMain } | null = null;
  private readonly frameAhead = new FrameAhead();

  constructor() {
    super();
    BattleModule.Ins.addListener(BattleModuleEventType.ReceiveNewBattle, this.announce, this);
    UIMgr.Ins.addListener(UIEventType.OpenFail, this.playUnseen, this);
    // However the view goes, by a tap, for another screen or because it can't load, its fight is over.
    UIMgr.Ins.addListener(UIEventType.Close, this.onViewGone, this);
    UIMgr.Ins.addListener(UIEventType.OpenFail, this.onViewGone, this);
  }

  /** A screen has come for a fight, and stays until its result was seen. */
  get isFramed(): boolean {
    return this.framed !== null;
  }

  init(node: Node): void {
    node.addChild(this.liveRoot);
  }

  /** The player has come to a screen that leads to such fights. */
  onViewShow(type: EBattleType_Battle_Enum): void {
    this.frameAhead.add(type, frameOf(type));
  }

  onViewHide(type: EBattleType_Battle_Enum): void {
    this.frameAhead.remove(type);
  }

  /** Plays the fight that was just announced, as soon as those of its kind before it are over. */
  startBattle(type: EBattleType_Battle_Enum): void {
    const runtime = BattleModule.Ins.getRuntime(type);
    if (runtime.announced) runtime.waiting.push(runtime.announced);
    runtime.announced = '';
    this.playNext(runtime);
  }

  /** What plays the fights of that kind. Screens may ask before there is one. */
  sceneOf(type: EBattleType_Battle_Enum): BattleMain {
    const runtime = BattleModule.Ins.getRuntime(type);
    if (runtime.scene) return runtime.scene;
    const node = new Node('battle');
    this.liveRoot.addChild(node);
    const scene = node.addComponent(BattleMain);
    scene.runtime = runtime;
    runtime.scene = scene;
    return scene;
  }

  /** A fight that is played again from its result is over only after that. */
  replayBattle(uuid: string): void {
    const record = BattleModule.Ins.getBattleByUUID(uuid);
    if (!record) return;
    if (uuid === this.shownResult) {
      this.shownResult = '';
      BattleModule.Ins.removeFormResultCache(uuid);
    }
    this.play(BattleModule.Ins.getRuntime(record.battleType), uuid);
  }

  /** The fight's result has been seen. */
  endBattle(uuid: string): void {
    const record = BattleModule.Ins.getBattleByUUID(uuid);
    if (!record) return;
    payReward(record);
    BattleModule.Ins.removeBattle(uuid);
    const runtime = BattleModule.Ins.getRuntime(record.battleType);
    if (runtime.uuid === uuid) this.release(runtime);
  }

  /** The scene is free for the next fight. */
  release(runtime: BattleRuntimeData): void {
    runtime.uuid = '';
    this.playNext(runtime);
    if (runtime.isInBattle || !this.framed || runtime.scene !== this.framed.scene) return;
    const { view } = this.framed;
    this.framed = null;
    UIMgr.Ins.close(view);
  }

  /** A fight has been played to its end. */
  showBattleResulet(uuid: string): void {
    const record = BattleModule.Ins.getBattleByUUID(uuid);
    if (!record) return;
    payReward(record);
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
    if (uuid) this.openResult(uuid);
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

  /** The screen won't come: its fight has to end all the same. */
  private playUnseen(_type: UIEventType, [viewName]: [string]): void {
    if (viewName === this.framed?.view) this.framed.scene.begin();
  }

  private playNext(runtime: BattleRuntimeData): void {
    while (!runtime.isInBattle && runtime.waiting.length > 0) this.play(runtime, runtime.waiting.shift()!);
  }

  private play(runtime: BattleRuntimeData, uuid: string): void {
    const record = BattleModule.Ins.getBattleByUUID(uuid);
    if (!record) return;
    runtime.uuid = uuid;
    const scene = this.sceneOf(record.battleType);
    scene.setBattleUUID(uuid);
    if (!this.isFrameComing(record.battleType, scene)) scene.begin();
    this.dispatchEvent(BattleMgrEventType.BattleStart, uuid);
  }

  /** Whoever has no screen of its own gets one; the fight begins when that is there. */
  private isFrameComing(type: EBattleType_Battle_Enum, scene: BattleMain): boolean {
    if (scene.isSeen || BattleModule.Ins.getConfig(type)?.hasOwnScreen) return false;
    const before = this.framed;
    const view = frameOf(type);
    this.framed = { view, scene };
    // It may have waited for a screen that now comes for another fight.
    if (before && before.scene !== scene) before.scene.begin();
    if (before && before.view !== view) UIMgr.Ins.close(before.view);
    return UIMgr.Ins.openByName(view, UILayerType.View, type);
  }

  private showCommonResult({ uuid }: BattleVo): void {
    if (this.shownResult) {
      LogMgr.log('战斗6：加入了结算缓存', uuid);
      BattleModule.Ins.cacheShowResult(uuid);
    } else this.openResult(uuid);
    BattleModule.Ins.dispatchEvent(BattleModuleEventType.OneBattleOver, uuid);
  }

  private openResult(uuid: string): void {
    this.shownResult = uuid;
    UIMgr.Ins.open(BattleResultView, UILayerType.View, { uuid });
  }

  private onViewGone(_type: UIEventType, [viewName]: [viewName: string]): void {
    if (viewName !== BattleResultView.name) return;
    const uuid = this.shownResult;
    this.shownResult = '';
    const record = BattleModule.Ins.getBattleByUUID(uuid);
    if (record) this.closeResult(record);
    else BattleModule.Ins.removeFormResultCache(uuid);
    // Whoever left for another screen is there by then; opened at once, the next result would go with this one.
    TimeMgr.Ins.callFew(() => {
      if (!this.shownResult) this.showNextBattleResulet();
    });
  }
}
