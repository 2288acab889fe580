import '#component/registerComponents';
import { AgentMgr } from '#core/agent/AgentMgr';
import { GameHooks } from '#core/agent/GameHooks';
import { initDebug } from '#core/agent/initDebug';
import { LoginStageType } from '#core/agent/LoginStageType';
import { GameMgr } from '#core/game/GameMgr';
import { JumpMgr } from '#core/jump/JumpMgr';
import { LoginMgr } from '#core/login/LoginMgr';
import { LoginMgrEventType } from '#core/login/LoginMgrEventType';
import { UIMgr } from '#core/manager/UIMgr';
import { DeviceUtils } from '#core/sdk/DeviceUtils';
import { ReportType } from '#core/sdk/ReportType';
import { SDKMgr } from '#core/sdk/SDKMgr';
import { BasePopView } from '#core/tip/BasePopView';
import { PopMgr } from '#core/tip/PopMgr';
import { TapFeedback } from '#core/tip/TapFeedback';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { PerformType } from '#define/PerformType';
import { Widget } from '#engine/arrange/Widget';
import { assets } from '#engine/assets/AssetStore';
import { retry } from '#engine/assets/retry';
import { ClassUtils, RefClass } from '#engine/base/ClassUtils';
import { DESIGN_WIDTH } from '#engine/frame/designSize';
import { EngineEvent, engine } from '#engine/frame/Engine';
import { Component } from '#engine/scene/Component';
import { Node } from '#engine/scene/Node';
import { AudioMgr } from '#extension/audio/AudioMgr';
import { findSingleton } from '#extension/base/singleton';
import { LogMgr } from '#extension/event/LogMgr';
import { ResourceManager } from '#extension/resource/ResourceManager';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { TimeMgr } from '#extension/time/TimeMgr';
import { UpdateMgr } from '#extension/time/UpdateMgr';
import { UIEventType } from '#extension/view/BaseUIMgr';
import { UILayerType } from '#extension/view/layers';
import { isNoticeSeen, markNoticeSeen } from '#module/app/announcement/notices';
import { HotUpdateMgr } from '#module/app/hotUpdate/HotUpdateMgr';
import { SettingModule } from '#module/app/setting/SettingModule';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import type { GetLoginGameCommonInfoR_LoginGame_S2C } from '#proxy/LoginGameProto';

// Features that the player needs before entering the game. All others are loaded later.
import.meta.glob(['./module/app/{hotUpdate,login,popMsg,setting,system}/*.ts', '!**/*.layout.ts', '!**/*.test.ts'], {
  eager: true,
});

/** Module with everything that the login screen doesn't need. */
export type Features = typeof import('./game');

/** Managers that may be missing in a build. They are therefore found by class name instead of being imported. */
interface OptionalManagers {
  BattleMgr: { init(battleRoot: Node): void };
  GMModule: { checkOpen(): boolean };
  RechargeMgr: { getGoodList(): void };
}

const findManager = <K extends keyof OptionalManagers>(name: K) => findSingleton<OptionalManagers[K]>(name);

const UNUSED_ASSET_SECONDS = 60;
/** Maximum seconds by which the music is delayed. Its file is large, so other downloads come first. */
const MAX_MUSIC_DELAY = 10;

/** Root component of the client: starts it, forwards the frame updates, and starts the features after the login. */
@RefClass
export class Main extends Component {
  /**
   * Component of the start scene that mini-game platforms show first. It is removed when the login screen is visible.
   */
  wxFirstSceneComponent: { onLoginViewOpenDone(): void } | null = null;
  private features: Features | null = null;
  private featuresPromise: Promise<Features> | undefined;

  override onLoad(): void {
    SDKMgr.Ins.nodeRecord(ReportType.InitGame);
    SDKMgr.Ins.startWatchError();
    ResourceManager.sInstance.init(UNUSED_ASSET_SECONDS, 5);
    assets.versionMap = getVersionMapName();
    engine.events.on(EngineEvent.Hide, this._onHide, this);
    engine.events.on(EngineEvent.Show, this._onShow, this);
  }

  override start(): void {
    const viewRoot = new Node('ViewRoot');
    this.node.addChild(viewRoot);
    viewRoot.addComponent(Widget, { top: 0, bottom: 0, left: 0, right: 0 }).updateAlignment();
    UIMgr.Ins.init(viewRoot, ResPathUtils.ViewPrefabPath, DESIGN_WIDTH, viewRoot.height, UNUSED_ASSET_SECONDS);
    TapFeedback.create();
    SettingModule.Ins.loadCacheData();
    GameHooks.Ins.accountRecords = SettingModule.Ins;
    GameHooks.Ins.loadFeatures = (done) => this.loadFeatures(done);
    GameHooks.Ins.startHotUpdate = (resourceVer) => HotUpdateMgr.Ins.start(resourceVer);
    UIMgr.Ins.addListener(UIEventType.OpenAnimationDone, this.onLoginViewOpenDone, this);
    UIMgr.Ins.addListener(UIEventType.LoadFail, this.onLoadFail, this);
    LoginMgr.Ins.addListener(LoginMgrEventType.GetUserInfoSucceed, this.startLogic, this);
    LoginMgr.Ins.start();
  }

  override update(dt: number): void {
    UpdateMgr.Ins.onUpdate(dt);
  }

  override lateUpdate(dt: number): void {
    UpdateMgr.Ins.onLateUpdate(dt);
  }

  protected override dispose(): void {
    SDKMgr.Ins.stopErrorReports();
    engine.events.off(EngineEvent.Hide, this._onHide, this);
    engine.events.off(EngineEvent.Show, this._onShow, this);
  }

  /** Stores the loaded features. The client needs them to connect to a server. */
  addFeatures(features: Features): void {
    this.features = features;
    GameHooks.Ins.proxyLauncher = features.ProxyLauncher;
    initDebug();
  }

  private importFeatures(): Promise<Features> {
    this.featuresPromise ??= retry(() => import('./game'));
    return this.featuresPromise;
  }

  private async loadFeatures(done: () => void): Promise<void> {
    try {
      if (!this.features) this.addFeatures(await this.importFeatures());
    } catch (error) {
      LogMgr.logError("Can't load the game's features:", error);
      LoginMgr.Ins.loginStageType = LoginStageType.PreLoadGameResFaild;
      return;
    }
    done();
  }

  private startLogic(_type: LoginMgrEventType, [data]: [GetLoginGameCommonInfoR_LoginGame_S2C]): void {
    if (!this.features) return;
    findManager('BattleMgr');
    this.features.enterGame(data);
    if (AgentMgr.Ins.newRole) {
      AgentMgr.Ins.newRole = false;
      SDKMgr.Ins.nodeRecord(ReportType.CreateRole);
    }
    SDKMgr.Ins.nodeRecord(ReportType.StartGameLogic);
    this.initUI(this.features);
    this.delayToInit();
  }

  private initUI(features: Features): void {
    const {
      CommonModule,
      MainView,
      PlayerModule,
      PlayerModuleEventType,
      PowerSavePanel,
      preloadScreens,
      loadStageBackground,
    } = features;
    GameMgr.Ins.gameStrat();
    GameMgr.Ins.listen(PlayerModule.Ins, PlayerModuleEventType.OnNewDayPush, GameMgr.Ins._onPassDay);
    const battleRoot = new Node('BattleRoot');
    this.node.addChild(battleRoot);
    findManager('BattleMgr')?.init(battleRoot);
    // Opens the home screen and then preloads other screens. Preloading them earlier would delay the home screen on
    // slow connections.
    const start = () => {
      CommonModule.Ins.startGame();
      GameMgr.Ins.addCleanup(preloadScreens());
    };
    GameMgr.Ins.addCleanup(loadStageBackground(start));
    if (findManager('GMModule')?.checkOpen()) UIMgr.Ins.openByName('GMButton', UILayerType.GM);
    findManager('RechargeMgr')?.getGoodList();
    GameHooks.Ins.loadSkillData(ResPathUtils.getSkillPath('data'));
    UIMgr.Ins.addCloseExclude(MainView);
    this.checkAndOpenAnnouncement();
    if (engine.viewport.hasSideMargins) UIMgr.Ins.openByName('BackGroundView', UILayerType.SideCover);
    UIMgr.Ins.open(PowerSavePanel, UILayerType.SideCover);
  }

  /**
   * Opens the announcements unless the player has read them. If announcements are switched off, they are marked as
   * read.
   */
  private checkAndOpenAnnouncement(): void {
    if (isNoticeSeen()) return;
    const areAnnouncementsOn = SDKMgr.Ins.isSwitchOn(PerformType.CloseAnnouncement, true);
    if (areAnnouncementsOn && UnlockMgr.Ins.checkPass(Module.Notice).allow)
      UIMgr.Ins.openByName('AnnouncementPanel', UILayerType.View);
    else markNoticeSeen();
  }

  /** Starts sound and music after a delay, because the first screens are still opening. */
  private delayToInit(seconds = 1): void {
    TimeMgr.Ins.callLater(seconds, () => {
      const settings = SettingModule.Ins;
      settings.bgmVolume = 0.7;
      settings.voiceVolume = 1;
      settings.soundVolume = 0.9;
      AudioMgr.Ins.init(ResPathUtils.getBgmPath(''), ResPathUtils.getSoundPath(''), {
        bgmEnabled: settings.bgmEnable,
        soundEnabled: settings.soundEnable,
        bgmVolume: settings.bgmVolume,
        soundVolume: settings.soundVolume,
      });
      this.startMusic();
    });
  }

  private startMusic(waitedSeconds = 0): void {
    const isBusy = ResourceManager.sInstance.pendingCount > 0 && waitedSeconds < MAX_MUSIC_DELAY;
    if (isBusy) TimeMgr.Ins.callLater(0.5, () => this.startMusic(waitedSeconds + 0.5));
    else AudioMgr.Ins.playBgm('bgm');
  }

  private onLoginViewOpenDone(): void {
    UIMgr.Ins.removeListener(UIEventType.OpenAnimationDone, this.onLoginViewOpenDone, this);
    this.wxFirstSceneComponent?.onLoginViewOpenDone();
    // Starts to load the features while the player looks at the login screen. Errors are ignored here, because
    // `loadFeatures` tries again and handles them.
    if (!this.features) this.importFeatures().catch(() => {});
  }

  /** Tells the player that a view couldn't be loaded, unless it is the view that shows such messages. */
  private async onLoadFail(_type: UIEventType, [viewName]: [string]): Promise<void> {
    if (ClassUtils.getClass(viewName)?.prototype instanceof BasePopView) return;
    if (viewName !== 'ForceUpdateView' && (await SDKMgr.Ins.checkRelease())) return;
    if (ClassUtils.getClass(viewName)) {
      PopMgr.Ins.show('加载失败，请稍后再试！');
      return;
    }
    // Offers a restart of the game, because Firefox never requests a script again after its download has failed once.
    const tipStr = '部分内容加载失败，要重新进入游戏吗？';
    JumpMgr.Ins.jumpTo('MaintainedTipsDialogView', { tipStr, comfirmCB: () => GameMgr.Ins.restart() });
  }

  private _onHide(): void {
    SDKMgr.Ins.sdk.onHide();
    GameMgr.Ins.setGameFocus(false);
  }

  private _onShow(): void {
    SDKMgr.Ins.sdk.onShow();
    GameMgr.Ins.setGameFocus(true);
  }
}

/**
 * Returns the name of the version map, a file that maps paths to hashed file names. It depends on the host platform and
 * the client's version.
 */
function getVersionMapName(): string {
  const { remoAgent } = globalThis;
  const version = (typeof remoAgent === 'object' && remoAgent.data?.JSVer) || '';
  if (DeviceUtils.Ins.IsNative) return `version_${HotUpdateMgr.Ins.curJsVer}.json`;
  return DeviceUtils.Ins.IsXyx || version ? `version.${version}.json` : 'version.json';
}
