import { RefClass } from '#engine/base/ClassUtils';
import { clock } from '#engine/frame/Clock';
import { Prefab } from '#engine/layout/Prefab';
import { singleton } from '#extension/base/singleton';
import { Listener } from '#extension/event/Listener';
import { withCleanup } from '#extension/event/withCleanup';
import { toParams } from '#extension/http/HttpMgr';
import { ResourceManager } from '#extension/resource/ResourceManager';
import { RequestFailure } from '#extension/socket/ProtoInfo';
import { SocketStatusType } from '#extension/socket/SocketStatus';
import { TimeMgr } from '#extension/time/TimeMgr';
import { UIEventType } from '#extension/view/BaseUIMgr';
import type { GetLoginGameCommonInfoR_LoginGame_S2C } from '#proxy/LoginGameProto';
import { AgentConfig } from '../agent/AgentConfig';
import { AgentEventType } from '../agent/AgentEventType';
import { AgentMgr } from '../agent/AgentMgr';
import { GameHooks } from '../agent/GameHooks';
import { GameHttp } from '../agent/GameHttp';
import { HostType } from '../agent/HostType';
import { LoginGameProxy } from '../agent/LoginGameProxy';
import { LoginStageType } from '../agent/LoginStageType';
import { parseJsonAnswer } from '../agent/parseJsonAnswer';
import { takeRestartChoice } from '../agent/restartChoices';
import { isUnderMaintenance } from '../agent/servers';
import { loadMainTables, loadPreloadTables, prepareMainTables } from '../agent/tableAssets';
import { UserCacheMgr } from '../cache/UserCacheMgr';
import { GameMgr } from '../game/GameMgr';
import { JumpMgr } from '../jump/JumpMgr';
import { UIMgr } from '../manager/UIMgr';
import { ReportType } from '../sdk/ReportType';
import { SDKMgr } from '../sdk/SDKMgr';
import { DateUtils } from '../time/DateUtils';
import { PopMgr } from '../tip/PopMgr';
import { type LoginMgrEvents, LoginMgrEventType } from './LoginMgrEventType';

const MAX_RETRIES = 3;
/** Seconds from the end of the first screens' opening animation until the game counts as started. */
const START_DELAY = 1;
/** Prefabs of the first screens in the game. They load before the tables. */
const FIRST_SCREENS = {
  HangUpView: 'hangup/prefabs/view/hangUpView',
  MainView: 'resources/prefabs/view/main/mainView',
};

/** Controls the login from the first frame into the game: host, account, server, tables and player data. */
@RefClass
export class LoginMgr extends withCleanup(Listener) {
  declare readonly events: LoginMgrEvents;

  static get Ins(): LoginMgr {
    return singleton(LoginMgr);
  }

  /** Whether the host or the player has turned off the guide for beginners. */
  isGuideDisabled = false;
  private _loginStage = LoginStageType.InitGame;
  private _getLoginGameCommonInfoRetryTime = 0;
  /**
   * Whether the player data has arrived. A second answer is ignored. It can arrive if the first one was late and the
   * request was repeated.
   */
  private hasGameData = false;

  constructor() {
    super();
    GameHooks.Ins.setLoginStage = (stage) => {
      this.loginStageType = stage;
    };
  }

  get loginStageType(): LoginStageType {
    return this._loginStage;
  }

  set loginStageType(stage: LoginStageType) {
    this._loginStage = stage;
    this.dispatchEvent(LoginMgrEventType.StageChanged);
  }

  /** Starts the login, or restarts it. */
  start(): void {
    this.addEvent();
    SDKMgr.Ins.clearCache();
    SDKMgr.Ins.sdkInit(() => this._onSDKInited());
    SDKMgr.Ins.nodeRecord(ReportType.LoadLoginView);
    JumpMgr.Ins.jumpTo('LoginView');
    JumpMgr.Ins.jumpTo('LoginEmptyView');
    // Starts to load the first screens early. A later step of the login waits for them.
    loadFirstScreens(() => {});
  }

  addEvent(): void {
    const agent = AgentMgr.Ins;
    this.listen(agent, AgentEventType.LoginPhpSuccess, this.phpLoginSuccessHandler);
    this.listen(agent, AgentEventType.LoginPhpFaild, this.phpLoginFailedHandler);
    this.listen(agent, AgentEventType.GetLastLoginAccountInfoSuccess, this.getServerListSuccessHandler);
    this.listen(agent, AgentEventType.RegisterSuccess, this.registerSuccessHandler);
    this.listen(agent, AgentEventType.RegisterFaild, this.registerFailedHandler);
    this.listen(agent, AgentEventType.GetServerListFaild, this.getServerFailHandler);
    this.listen(agent, AgentEventType.LoginLoginSuccess, this.loginloginSuccessHandler);
    this.listen(agent, AgentEventType.LoginGameSuccess, this.connectGameServerSuccessHandler);
    this.listen(UIMgr.Ins, UIEventType.OpenAnimationDone, this._onViewOpenAnimationDoneHandler);
  }

  removeEvent(): void {
    this.cleanUp();
  }

  /** Loads the tables with the texts of the login view. */
  async LoadPreloadConifg(callback: () => void): Promise<void> {
    if (await loadPreloadTables()) callback();
  }

  /**
   * Signs in with the account that this device knows, or creates an account if there is none. Asks the player if it
   * isn't clear which account to use.
   */
  doLogin(): void {
    if (!AgentConfig.Ins.loadAgentSucc) return;
    // Starts to load the main tables while the player signs in. A later step of the login waits for them.
    void prepareMainTables();
    const agent = AgentMgr.Ins;
    const { deviceAccounts } = agent;
    // The record of the last account may be damaged. If the device knows only one account, that account is used.
    const account = agent.getLastLoginAccount() || (deviceAccounts.length === 1 && deviceAccounts[0]);
    if (AgentConfig.Ins.useThirdSystem) {
      this.loginStageType = LoginStageType.DoLogin;
      SDKMgr.Ins.sdk.login();
    } else if (deviceAccounts.length === 0) {
      this.loginStageType = LoginStageType.DoRegister;
      agent.register(String(clock.now()));
    } else if (account && agent.hasCredentials(account) && !takeRestartChoice('asksForAccount')) {
      this.loginStageType = LoginStageType.DoLogin;
      agent.login(account);
    } else {
      // Asks for the account, because its password isn't stored, the player wants to switch accounts, or the last
      // account is unknown.
      if (!account) PopMgr.Ins.show('登录记录已损坏，请选择要进入的账号');
      this.askForAccount();
    }
  }

  /** Enters the selected server. */
  doConnectServer(): void {
    const server = AgentMgr.Ins.selectServer;
    if (!server) {
      PopMgr.Ins.show('缺少有效的服务器信息！');
      this.dispatchEvent(LoginMgrEventType.unselectedServer);
    } else if (isUnderMaintenance(server)) {
      this.showMaintenance();
    } else {
      // Shows this stage at once, even if the rest of the client still has to load.
      this.loginStageType = LoginStageType.CollectLoginServer;
      GameHooks.Ins.loadFeatures(() => AgentMgr.Ins.connectLoginServer());
    }
  }

  /** Continues the login from the stage at which it stopped. */
  continueLogin(): void {
    const { loginStatus, selectServer } = AgentMgr.Ins;
    const needsRestart = [
      LoginStageType.LoadPreLoadConfigFaild,
      LoginStageType.PreLoadGameResFaild,
      LoginStageType.LoadConfigFaild,
    ];
    if (needsRestart.includes(this._loginStage)) GameMgr.Ins.restart();
    else if (this._loginStage === LoginStageType.StartLogin) this.askForAccount();
    else if (loginStatus < SocketStatusType.PHP_LOGIN_SUCCESS) this.start();
    else if (!selectServer) AgentMgr.Ins.getPlayerServer();
    else this.doConnectServer();
  }

  private askForAccount(): void {
    this.loginStageType = LoginStageType.StartLogin;
    JumpMgr.Ins.jumpTo('UserCenterView');
  }

  private _onSDKInited(): void {
    this.loginStageType = LoginStageType.InitGame;
    AgentMgr.Ins.loginStatus = SocketStatusType.Init;
    AgentConfig.Ins.init();
    AgentMgr.Ins.init();
  }

  private registerSuccessHandler(_type: AgentEventType, [account]: [string]): void {
    this.loginStageType = LoginStageType.DoLogin;
    AgentMgr.Ins.login(account);
  }

  private registerFailedHandler(_type: AgentEventType, [message]: [string, string]): void {
    if (message) PopMgr.Ins.show(message);
    this.loginStageType = LoginStageType.DoLoginFail;
  }

  private phpLoginSuccessHandler(): void {
    PopMgr.Ins.showAtTop(
      UserCacheMgr.Ins.isStorageFailing ? '浏览器无法保存数据，下次打开时将找不到这个账号' : '登录成功，欢迎回来',
    );
    SDKMgr.Ins.nodeRecord(ReportType.PhpLoginSucc);
    if (AgentMgr.Ins.selectServer) this.dispatchEvent(LoginMgrEventType.GetServerListSucceed);
    else AgentMgr.Ins.getPlayerServer();
  }

  private phpLoginFailedHandler(_type: AgentEventType, [message]: [string, string]): void {
    if (message) PopMgr.Ins.show(message);
  }

  private getServerListSuccessHandler(): void {
    this.dispatchEvent(LoginMgrEventType.GetServerListSucceed);
  }

  private getServerFailHandler(): void {
    const text = '获取服务器列表失败，请检查网络！';
    PopMgr.Ins.show(text);
    this.logError(text);
  }

  private showMaintenance(): void {
    const params = toParams({ action: 'game_notice', game_notice: 0, language: 'cn' });
    GameHttp.get(HostType.Center, params, (_, text) => {
      const answer = parseJsonAnswer<{ status: number; notice: string }>(text);
      const tipStr = (answer?.status === 1 && answer.notice) || '正在维护中！！！';
      JumpMgr.Ins.jumpTo('MaintainedTipsDialogView', { tipStr, comfirmCB: () => GameMgr.Ins.restart() });
      this.dispatchEvent(LoginMgrEventType.Maintained);
    });
  }

  private loginloginSuccessHandler(): void {
    AgentMgr.Ins.connectGameServer();
  }

  private connectGameServerSuccessHandler(): void {
    this.dispatchEvent(LoginMgrEventType.LoginGameServerSucceed);
    this.loginStageType = LoginStageType.PreLoadGameRes;
    loadFirstScreens((error) => {
      if (error) this.loginStageType = LoginStageType.PreLoadGameResFaild;
      else void this.LoadConifg();
    });
  }

  private async LoadConifg(): Promise<void> {
    if (await loadMainTables()) this.parserConfigDoneHandler();
  }

  private parserConfigDoneHandler(): void {
    this.log('解析config结束', DateUtils.getNowDateString());
    SDKMgr.Ins.nodeRecord(ReportType.ParseConfigDone);
    this.loginStageType = LoginStageType.GetGameData;
    this.hasGameData = false;
    GameMgr.Ins.syncTime();
    this._getLoginGameCommonInfoRetryTime = MAX_RETRIES;
    this.getLoginGameCommonInfo();
  }

  private getLoginGameCommonInfo(): void {
    this._getLoginGameCommonInfoRetryTime--;
    LoginGameProxy.Ins.GetLoginGameCommonInfoRequest(
      [(answer: GetLoginGameCommonInfoR_LoginGame_S2C) => this.handleGameData(answer)],
      (failure) => {
        if (!failure || this.hasGameData) return;
        if (failure === RequestFailure.Lost) this.loginStageType = LoginStageType.GetGameDataSocketFaild;
        else if (this._getLoginGameCommonInfoRetryTime > 0) this.getLoginGameCommonInfo();
        else this.loginStageType = LoginStageType.GetGameDataTimeout;
      },
    );
  }

  private handleGameData(answer: GetLoginGameCommonInfoR_LoginGame_S2C): void {
    if (this.hasGameData) return;
    if (answer.err) {
      this.loginStageType = LoginStageType.GetGameDataFaild;
      return;
    }
    this.hasGameData = true;
    // From here on the running game handles the connection, not the login.
    this.unlisten(AgentMgr.Ins, AgentEventType.LoginLoginSuccess, this.loginloginSuccessHandler);
    this.unlisten(AgentMgr.Ins, AgentEventType.LoginGameSuccess, this.connectGameServerSuccessHandler);
    this.dispatchEvent(LoginMgrEventType.GetUserInfoSucceed, answer);
  }

  /**
   * Called when the opening animation of a view is done. The game has started when the home screen and the menu are
   * open.
   */
  private _onViewOpenAnimationDoneHandler(_type: UIEventType, [viewName]: [string]): void {
    if (viewName === 'LoginView' || !Object.keys(FIRST_SCREENS).every((name) => UIMgr.Ins.isOpen(name))) return;
    this.unlisten(UIMgr.Ins, UIEventType.OpenAnimationDone, this._onViewOpenAnimationDoneHandler);
    TimeMgr.Ins.callLater(START_DELAY, () => {
      this.loginStageType = LoginStageType.StartGame;
      this.dispatchEvent(LoginMgrEventType.StartGame);
      UIMgr.Ins.close('LoginEmptyView', true);
      this.removeEvent();
    });
  }
}

function loadFirstScreens(done: (error: Error | null) => void): void {
  ResourceManager.sInstance.loadList(Object.values(FIRST_SCREENS), Prefab, done);
}
