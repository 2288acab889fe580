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
import { FightScreenPreloader } from './frame/FightScreenPreloader';
import { payReward } from './payReward';
import { BattleResultView } from './result/BattleResultView';

/** Event numbers. Those above 0 are types of fights. */
export enum BattleMgrEventType {
  BattleStart = 0,
  /** The last hit has landed, and the record contains the outcome. The result is shown afterwards. */
  BattleEnd = -1,
}

/**
 * Arguments of each event. An event whose number is a type of fight announces a fight of that type, so that the
 * responsible feature can start it.
 */
type BattleMgrEvents = { readonly [type in EBattleType_Battle_Enum | BattleMgrEventType]: [uuid: string] };

/**
 * Returns the name of the screen that opens for fights of this type. Not used for features that show their fights on a
 * screen of their own.
 */
const screenNameOf = (type: EBattleType_Battle_Enum): string =>
  BattleModule.Ins.getConfig(type)?.frame ?? 'BattleFrame';

/** Manages each fight from its arrival until its result is closed. */
@RefClass
export class BattleMgr extends Listener<BattleMgrEvents> {
  static get Ins(): BattleMgr {
    return singleton(BattleMgr);
  }

  /** Id of the fight whose result the common view shows or is opening. */
  private shownResultUuid = '';
  /** Parent node of the battle scenes. `init` adds this node to the scene tree, but fights can arrive earlier. */
  private readonly liveRoot = new Node('battles');
  /** The screen that was opened for a fight, and the scene that it shows. */
  private openedScreen: { readonly view: string; readonly scene: BattleMain } | null = null;
  private readonly screenPreloader = new FightScreenPreloader();

  constructor() {
    super();
    BattleModule.Ins.addListener(BattleModuleEventType.ReceiveNewBattle, this.onNewBattle, this);
    UIMgr.Ins.addListener(UIEventType.OpenFail, this.onScreenFailed, this);
    // A fight is over when its result view closes for any reason, or when the view can't be loaded.
    UIMgr.Ins.addListener(UIEventType.Close, this.onResultViewClosed, this);
    UIMgr.Ins.addListener(UIEventType.OpenFail, this.onResultViewClosed, this);
  }

  /** Whether a screen was opened for a fight. It stays open until the result is closed. */
  get hasOpenedScreen(): boolean {
    return this.openedScreen !== null;
  }

  init(node: Node): void {
    node.addChild(this.liveRoot);
  }

  /** Preloads the screen for fights of this type. Called when the player opens a view that leads to such fights. */
  onViewShow(type: EBattleType_Battle_Enum): void {
    this.screenPreloader.add(type, screenNameOf(type));
  }

  onViewHide(type: EBattleType_Battle_Enum): void {
    this.screenPreloader.remove(type);
  }

  /** Starts the fight that was just announced, once the earlier fights of its type are over. */
  startBattle(type: EBattleType_Battle_Enum): void {
    const runtime = BattleModule.Ins.getRuntime(type);
    if (runtime.announcedUuid) runtime.waitingUuids.push(runtime.announcedUuid);
    runtime.announcedUuid = '';
    this.playNext(runtime);
  }

  /**
   * Returns the scene that plays fights of this type. Creates it if needed, as screens may request it before the first
   * fight.
   */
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

  /** Plays a fight again from its result. The fight is over only after the replay. */
  replayBattle(uuid: string): void {
    const record = BattleModule.Ins.getBattleByUUID(uuid);
    if (!record) return;
    if (uuid === this.shownResultUuid) {
      this.shownResultUuid = '';
      BattleModule.Ins.removeFormResultCache(uuid);
    }
    this.playBattle(BattleModule.Ins.getRuntime(record.battleType), uuid);
  }

  /** Removes a fight whose result has been closed. */
  endBattle(uuid: string): void {
    const record = BattleModule.Ins.getBattleByUUID(uuid);
    if (!record) return;
    payReward(record);
    BattleModule.Ins.removeBattle(uuid);
    const runtime = BattleModule.Ins.getRuntime(record.battleType);
    if (runtime.uuid === uuid) this.playNextOrCloseScreen(runtime);
  }

  /** Starts the next fight of this type. If none is waiting, closes the screen that was opened for the fights. */
  playNextOrCloseScreen(runtime: BattleRuntimeData): void {
    runtime.uuid = '';
    this.playNext(runtime);
    if (runtime.isInBattle || !this.openedScreen || runtime.scene !== this.openedScreen.scene) return;
    const { view } = this.openedScreen;
    this.openedScreen = null;
    UIMgr.Ins.close(view);
  }

  /** Shows the result of a fight that has been played to its end. */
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

  /** Ends a fight. Called when the player has closed its result. */
  closeResult(record: BattleVo): void {
    BattleModule.Ins.dispatchEvent(BattleModuleEventType.BattleViewClose, record);
    BattleModule.Ins.removeFormResultCache(record.uuid);
    this.endBattle(record.uuid);
  }

  private onNewBattle(_type: BattleModuleEventType, [uuid]: [uuid: string]): void {
    const record = BattleModule.Ins.getBattleByUUID(uuid);
    if (!record) return;
    BattleModule.Ins.getRuntime(record.battleType).announcedUuid = uuid;
    this.dispatchEvent(record.battleType, uuid);
  }

  /** Starts the fight without a screen if the screen can't be opened. */
  private onScreenFailed(_type: UIEventType, [viewName]: [string]): void {
    if (viewName === this.openedScreen?.view) this.openedScreen.scene.begin();
  }

  private playNext(runtime: BattleRuntimeData): void {
    while (!runtime.isInBattle && runtime.waitingUuids.length > 0)
      this.playBattle(runtime, runtime.waitingUuids.shift()!);
  }

  private playBattle(runtime: BattleRuntimeData, uuid: string): void {
    const record = BattleModule.Ins.getBattleByUUID(uuid);
    if (!record) return;
    runtime.uuid = uuid;
    const scene = this.sceneOf(record.battleType);
    scene.setBattleUUID(uuid);
    if (!this.openScreenIfNeeded(record.battleType, scene)) scene.begin();
    this.dispatchEvent(BattleMgrEventType.BattleStart, uuid);
  }

  /** Opens a screen unless the fight already has one. Returns whether the fight has to wait for it. */
  private openScreenIfNeeded(type: EBattleType_Battle_Enum, scene: BattleMain): boolean {
    if (scene.hasScreen || BattleModule.Ins.getConfig(type)?.hasOwnScreen) return false;
    const previousScreen = this.openedScreen;
    const view = screenNameOf(type);
    this.openedScreen = { view, scene };
    // If another fight is still waiting for the previous screen, that fight begins without a screen.
    if (previousScreen && previousScreen.scene !== scene) previousScreen.scene.begin();
    if (previousScreen && previousScreen.view !== view) UIMgr.Ins.close(previousScreen.view);
    return UIMgr.Ins.openByName(view, UILayerType.View, type);
  }

  private showCommonResult({ uuid }: BattleVo): void {
    if (this.shownResultUuid) {
      LogMgr.log('战斗6：加入了结算缓存', uuid);
      BattleModule.Ins.cacheShowResult(uuid);
    } else this.openResult(uuid);
    BattleModule.Ins.dispatchEvent(BattleModuleEventType.OneBattleOver, uuid);
  }

  private openResult(uuid: string): void {
    this.shownResultUuid = uuid;
    UIMgr.Ins.open(BattleResultView, UILayerType.View, { uuid });
  }

  private onResultViewClosed(_type: UIEventType, [viewName]: [viewName: string]): void {
    if (viewName !== BattleResultView.name) return;
    const uuid = this.shownResultUuid;
    this.shownResultUuid = '';
    const record = BattleModule.Ins.getBattleByUUID(uuid);
    if (record) this.closeResult(record);
    else BattleModule.Ins.removeFormResultCache(uuid);
    // Waits a moment before the next result opens. Otherwise, a player who is just leaving for another screen would
    // close the next result, too.
    TimeMgr.Ins.callFew(() => {
      if (!this.shownResultUuid) this.showNextBattleResulet();
    });
  }
}
