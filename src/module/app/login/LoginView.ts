import { AgentConfig } from '#core/agent/AgentConfig';
import { AgentEventType } from '#core/agent/AgentEventType';
import { AgentMgr } from '#core/agent/AgentMgr';
import { LoginStageType } from '#core/agent/LoginStageType';
import { readUrlAccount } from '#core/agent/urlAccount';
import { LoginMgr } from '#core/login/LoginMgr';
import { LoginMgrEventType } from '#core/login/LoginMgrEventType';
import { UIMgr } from '#core/manager/UIMgr';
import { ReportType } from '#core/sdk/ReportType';
import { SDKMgr } from '#core/sdk/SDKMgr';
import { BaseView } from '#core/view/BaseView';
import { PerformType } from '#define/PerformType';
import { RefClass } from '#engine/base/ClassUtils';
import { TouchEvent } from '#engine/input/Touch';
import { Prefab } from '#engine/layout/Prefab';
import type { Node } from '#engine/scene/Node';
import { type Tween, tween } from '#engine/tween/Tween';
import { ResourceManager } from '#extension/resource/ResourceManager';
import { type ILateUpdate, UpdateMgr } from '#extension/time/UpdateMgr';
import { UIEventType } from '#extension/view/BaseUIMgr';
import { UILayerType } from '#extension/view/layers';
import { hasAgreed } from './agreement';
import { askForAgreement } from './enterServer';
import { applyHostBranding } from './hostBranding';
import { LoginOptView } from './LoginOptView';
import { LoginServersPanel } from './LoginServersPanel';
import { advanceProgress, failureTextOf, tipOf } from './loginStages';
import { NoticeBoardPanel, NoticeContentType } from './NoticeBoardPanel';

/** Seconds for which the full bar is shown before the view closes. */
const FULL_BAR_DURATION = 0.5;
/** Progress added to the bar in each frame once the game has started, as a ratio of the full bar. */
const FINAL_PROGRESS_PER_FRAME = 0.1;
const OPTIONS_PREFAB_PATH = 'login/prefabs/view/login/loginOptObj';

/**
 * First screen of the game. Shows the progress of login and loading, and continues after a tap if the player has to
 * act.
 */
@RefClass
export class LoginView extends BaseView implements ILateUpdate {
  override readonly skinName = 'login/prefabs/view/login/loginView';
  override isPlayDefaultCloseSound = false;
  override ignoreWidgetTopAdjust = true;
  override ignoreWidgetBottomAdjust = true;
  override useDefaultAnimation = false;

  private barWidth = 0;
  private progress = 0;
  private isPreConfigParsed = false;
  private hasTriedUrlAccount = false;
  private hasGameStarted = false;
  private fullBarTime = 0;
  /** Whether the login waits for a tap. */
  private isWaitingForTap = false;
  private optionsView: LoginOptView | null = null;
  private optionsPrefab: Prefab | null = null;
  private optionsLoadId = -1;
  private backgroundTween: Tween | null = null;

  constructor() {
    super();
    UIMgr.Ins.addCloseExclude(LoginView);
  }

  private get isAutoLogin(): boolean {
    return !SDKMgr.Ins.isSwitchOn(PerformType.CloseAutoLogin);
  }

  override init(root: Node): void {
    super.init(root);
    this.barWidth = this.node('bar').width;
  }

  override initRunData(): void {
    // Moves this view to the back, because a dialog may have opened while the view was loading.
    this.root!.siblingIndex = 0;
    this.label('lb_version').string = this.label('cur_version_lb').string = '';
    this.updateProcessBar(0);
    applyHostBranding(this);
    for (const dog of this.node('pack').children) dog.active = false;
    this._updateAutoLoginState();
    if (!this.isPreConfigParsed) void LoginMgr.Ins.LoadPreloadConifg(() => this._onParsePreConfigSucc());
  }

  override addEvents(): void {
    const login = LoginMgr.Ins;
    this.listen(AgentMgr.Ins, AgentEventType.AgentConfigAllLoadDone, this.onAgentConfigLoaded);
    this.listen(AgentMgr.Ins, AgentEventType.GetServerListFaild, () => this.waitForRetry('获取服务器列表失败'));
    this.listen(login, LoginMgrEventType.StageChanged, this.onStageChanged);
    this.listen(login, LoginMgrEventType.GetServerListSucceed, this.onServerChosen);
    this.listen(login, LoginMgrEventType.AgreeProtocol, this.onAgreed);
    this.listen(login, LoginMgrEventType.unselectedServer, this.onNoSuitableServer);
    this.listen(login, LoginMgrEventType.Maintained, this.onServerUnderMaintenance);
    this.listen(login, LoginMgrEventType.StartGame, this.onStartGame);
    this.listen(UIMgr.Ins, UIEventType.Close, (_type, [name]) => name === 'NoticeBoardPanel' && this.askForAgreement());
    this.onTap('btn_16age', () =>
      UIMgr.Ins.open(NoticeBoardPanel, UILayerType.View, { type: NoticeContentType.Age16 }),
    );
    this.listen(this.root!, TouchEvent.Tap, this.resumeLogin);
    this.runEvery(0.1, this.showNextDog);
  }

  /** Shows the current login stage, which may have changed while the view was loading. */
  override updateView(): void {
    this.onStageChanged();
    this.askForAgreement();
  }

  override onOpenAnimationCompleted(): void {
    SDKMgr.Ins.nodeRecord(ReportType.LoadLoginViewDone);
  }

  override onClose(): void {
    this.stopProgress();
    this.optionsView?.dispose();
    this.optionsView = null;
    UIMgr.Ins.removeCloseExcude(LoginView);
    this.isPreConfigParsed = false;
    ResourceManager.sInstance.stopLoad(this.optionsLoadId);
    if (this.optionsPrefab) ResourceManager.sInstance.uncacheAsset(this.optionsPrefab);
    this.optionsPrefab = null;
  }

  /** Signs in once the texts and launch settings have loaded. */
  doLogin(): void {
    if (!this.isPreConfigParsed || !AgentConfig.Ins.loadAgentSucc) return;
    if (this.isAutoLogin) this.startProgress();
    const login = () => {
      if (!this._tryParseHref()) LoginMgr.Ins.doLogin();
    };
    if (globalThis.loadMain) globalThis.loadMain(login);
    else login();
  }

  /** `value` is the completed ratio, from 0 to 1. */
  updateProcessBar(value: number): void {
    this.progress = Math.min(1, value);
    const bar = this.node('bar');
    bar.width = this.progress * this.barWidth;
    this.label('percentText').string = `${Math.floor(100 * this.progress)}%`;
    this.node('move').setPosition(bar.x + bar.width, 14);
  }

  startProgress(): void {
    UpdateMgr.Ins.addLateUpdateHandler(this);
    this.startBg();
  }

  stopProgress(): void {
    UpdateMgr.Ins.removeLateUpdateHandler(this);
    this.stopBg();
  }

  onLateUpdate(dt: number): void {
    if (!this.hasGameStarted) {
      this.updateProcessBar(advanceProgress(this.progress, LoginMgr.Ins.loginStageType, dt));
      return;
    }
    this.updateProcessBar(this.progress + FINAL_PROGRESS_PER_FRAME);
    if (this.progress === 1) this.fullBarTime += dt;
    if (this.fullBarTime >= FULL_BAR_DURATION) this.close(true);
  }

  startBg(): void {
    const group = this.node('gp_bg');
    this.stopBg();
    this.backgroundTween = tween(group)
      .repeatForever(tween(group).by(3, { x: -2000 }).set({ x: 630 }))
      .start();
  }

  stopBg(): void {
    this.backgroundTween?.stop();
  }

  /**
   * Shows another dog if nothing else is loading, so that the dogs don't delay the login. Those in front come first,
   * because the home screen needs them, too.
   */
  private showNextDog(): void {
    const isLoginPending = AgentConfig.Ins.agent && LoginMgr.Ins.loginStageType === LoginStageType.InitGame;
    if (isLoginPending || ResourceManager.sInstance.pendingCount > 0) return;
    const nextDog = this.node('pack').children.findLast(({ active }) => !active);
    if (nextDog) nextDog.active = true;
  }

  private showProgressGroup(isShown: boolean): void {
    this.node('loadingBarInfo').active = isShown;
    // The running dog doesn't fit the background of a host platform.
    this.node('move').active = !this.node('bg_use').active;
  }

  private _updateAutoLoginState(): void {
    this.showProgressGroup(true);
    if (this.isAutoLogin) {
      LoginMgr.Ins.isGuideDisabled = SDKMgr.Ins.isSwitchOn(PerformType.CloseGuide);
      this.node('gp_opt').active = false;
    } else {
      this.showLoginOptObjView();
    }
  }

  private showLoginOptObjView(): void {
    if (!this.optionsPrefab) {
      this.loadOptionsPrefab();
      return;
    }
    this.showProgressGroup(false);
    const optionsParent = this.node('gp_opt');
    optionsParent.active = true;
    if (this.optionsView) {
      this.optionsView.hide();
    } else {
      const root = this.optionsPrefab.instantiate();
      optionsParent.addChild(root);
      this.optionsView = new LoginOptView();
      this.optionsView.init(root);
    }
    this.optionsView.show();
  }

  private loadOptionsPrefab(): void {
    if (this.optionsLoadId > 0) return;
    this.optionsLoadId = ResourceManager.sInstance.load(OPTIONS_PREFAB_PATH, Prefab, (_, layout) => {
      this.optionsLoadId = -1;
      if (!layout) return;
      ResourceManager.sInstance.cacheAsset(layout);
      this.optionsPrefab = layout;
      this.showLoginOptObjView();
    });
  }

  private _onParsePreConfigSucc(): void {
    this.isPreConfigParsed = true;
    this.doLogin();
  }

  private onAgentConfigLoaded(): void {
    applyHostBranding(this);
    this._updateAutoLoginState();
    this.askForAgreement();
    this.doLogin();
  }

  /** Asks for the agreement while the account signs in. */
  private askForAgreement(): void {
    if (AgentConfig.Ins.loadAgentSucc) askForAgreement();
  }

  private onStageChanged(): void {
    const stage = LoginMgr.Ins.loginStageType;
    const failure = failureTextOf(stage);
    this.isWaitingForTap = false;
    this.updateProcessTip();
    if (stage === LoginStageType.CollectLoginServer) this.onEnterGame();
    else if (stage === LoginStageType.StartLogin) this.isWaitingForTap = true;
    else if (failure) this.waitForRetry(failure);
  }

  /** Shows why the login has stopped, and lets the player continue it with a tap. */
  private waitForRetry(reason: string): void {
    this.isWaitingForTap = true;
    this.stopProgress();
    this._updateAutoLoginState();
    this.label('tipText').string = `${reason}，点击屏幕重试`;
  }

  private resumeLogin(): void {
    if (!this.isWaitingForTap) return;
    this.isWaitingForTap = false;
    LoginMgr.Ins.continueLogin();
  }

  private onServerChosen(): void {
    if (this.isAutoLogin && hasAgreed()) LoginMgr.Ins.doConnectServer();
  }

  private onAgreed(): void {
    const { selectServer, _allServerData } = AgentMgr.Ins;
    const areServersKnown = selectServer !== undefined || _allServerData.length > 0;
    if (LoginMgr.Ins.loginStageType === LoginStageType.DoLoginSucc && areServersKnown) this.onServerChosen();
    // Retries a step that has failed while the agreement was open.
    else this.resumeLogin();
  }

  /** Lets the player choose a server, as none of the listed ones is meant for new players. */
  private onNoSuitableServer(): void {
    this.showLoginOptObjView();
    UIMgr.Ins.open(LoginServersPanel, UILayerType.View);
  }

  /** Requests the server list again: the maintenance may be over, and other servers may be open. */
  private onServerUnderMaintenance(): void {
    this.showLoginOptObjView();
    AgentMgr.Ins.getServerList();
  }

  private onEnterGame(): void {
    this.showProgressGroup(true);
    this.node('gp_opt').active = false;
    this.startProgress();
    const { packageVer, resourceVer } = AgentConfig.Ins;
    this.label('lb_version').string = packageVer && `版本 ${packageVer}`;
    this.label('cur_version_lb').string = resourceVer && `资源 ${resourceVer}`;
  }

  private onStartGame(): void {
    this.hasGameStarted = true;
    this.startProgress();
  }

  private updateProcessTip(): void {
    this.label('tipText').string = tipOf(LoginMgr.Ins.loginStageType);
  }

  /** Signs in with the account in the page's URL. Tries it only once, as an expired token would fail each time. */
  private _tryParseHref(): boolean {
    const urlAccount = this.hasTriedUrlAccount ? undefined : readUrlAccount();
    if (!urlAccount) return false;
    this.hasTriedUrlAccount = true;
    AgentMgr.Ins.login(urlAccount.account, { token: urlAccount.token });
    return true;
  }
}
