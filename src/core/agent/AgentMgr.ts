import { RefClass } from '#engine/base/ClassUtils';
import { clock } from '#engine/frame/Clock';
import { singleton } from '#extension/base/singleton';
import { Listener } from '#extension/event/Listener';
import { toParams } from '#extension/http/HttpMgr';
import { ignoreOutdatedAnswers } from '#extension/http/ignoreOutdatedAnswers';
import { SocketMgr } from '#extension/socket/SocketMgr';
import { SocketStatusType } from '#extension/socket/SocketStatus';
import type { LoginGameR_LoginGame_S2C } from '#proxy/LoginGameProto';
import type { LoginR_Login_S2C } from '#proxy/LoginProto';
import { DeviceUtils } from '../sdk/DeviceUtils';
import { ReportType } from '../sdk/ReportType';
import { SDKMgr } from '../sdk/SDKMgr';
import { type HostRecord, SDKMgrEvents } from '../sdk/SDKMgrEvents';
import { TimerManager } from '../time/TimerManager';
import { PopMgr } from '../tip/PopMgr';
import { AgentConfig } from './AgentConfig';
import { type AgentEvents, AgentEventType } from './AgentEventType';
import { type AccountAnswer, createAccountParams, isSuccess, isUnknownAccount } from './accountRequest';
import { buildSettings } from './buildSettings';
import { Credentials, createRandomPassword, type LoginSecret } from './Credentials';
import { GameHooks } from './GameHooks';
import { GameHttp } from './GameHttp';
import { HostType } from './HostType';
import { LoginStageType } from './LoginStageType';
import { parseJsonAnswer } from './parseJsonAnswer';
import { takeRestartChoice } from './restartChoices';
import { ServerConnector } from './ServerConnector';
import { groupServers, NEW_SERVERS, OWN_SERVERS, readServers, type ServerGroup, type ServerRecord } from './servers';

/** User data from the host platform's own login. */
export interface HostLogin {
  s_uid?: string | number;
  verify_token?: string;
  ext?: Record<string, unknown> | string;
  cch_id?: string;
  app_id?: string;
  package_id?: string;
}

const MAX_RETRIES = 3;
/** Codes with which the host reports that its user has left the game for good. */
const LOGOUT_CODES = [8, 35];

/** The player's account at the publisher, and the selected game server. */
@RefClass
export class AgentMgr extends Listener<AgentEvents> {
  static get Ins(): AgentMgr {
    return singleton(AgentMgr);
  }

  account = '';
  tokenFromPhp = '';
  session_key = '';
  platform = '';
  subPlatform = '';
  project = '';
  serVer = '100';
  tryRegisterAccount = '';
  tryLoginAccount = '';
  loginStatus = SocketStatusType.Init;
  /** Time at which the login server accepted the player, in epoch seconds. */
  loginTime = 0;
  /** Whether the login server has just created the role. */
  newRole = false;
  loginR: LoginR_Login_S2C | undefined;
  loginGameR: LoginGameR_LoginGame_S2C | undefined;

  // Token from the host platform's own login. The fields below come from the same login.
  sdkToken = '';
  loginExtData: Record<string, unknown> = {};
  cch_id = '';
  app_id = '';
  package_id = '';

  _allServerData: ServerGroup[] = [];
  _recentServerData: ServerRecord[] = [];

  private _selectServer: ServerRecord | undefined;
  private _osCode = '';
  private _loginPhpTryTimes = MAX_RETRIES;
  private _registerTryTimes = MAX_RETRIES;
  private readonly credentials = new Credentials();
  private readonly connector = new ServerConnector(this);
  private readonly ignoreOutdatedAccountAnswers = ignoreOutdatedAnswers();
  private readonly ignoreOutdatedServerLists = ignoreOutdatedAnswers();

  constructor() {
    super();
    SocketMgr.Ins.host = SDKMgr.Ins;
    TimerManager.Ins.readOpenServerTime = () => this.loginGameR?.serverOpenDt;
  }

  /** Key that signs requests to the web services and to the game server. */
  get loginKey(): string {
    return buildSettings.loginKey + this.project;
  }

  get osCode(): string {
    return this._osCode;
  }

  get selectServer(): ServerRecord | undefined {
    return this._selectServer;
  }

  set selectServer(server: ServerRecord | undefined) {
    if (server === this._selectServer) return;
    this._selectServer = server;
    this.dispatchEvent(AgentEventType.SelectServerChanged, server);
  }

  get serverName(): string {
    return this._selectServer?.s_name ?? '';
  }

  init(): boolean {
    this.platform = AgentConfig.Ins.AGENT_CODE;
    this.sdkToken = '';
    this.cch_id = '';
    this.app_id = '';
    this.package_id = '';
    this._osCode = String(DeviceUtils.Ins.getOsCode());
    SDKMgr.Ins.addListener(SDKMgrEvents.LoginCB, this.sdkLoginCallback, this);
    SDKMgr.Ins.addListener(SDKMgrEvents.LogoutCB, this.sdkLogoutCallback, this);
    return false;
  }

  /** The account that last signed in on this device; empty if there is none. */
  getLastLoginAccount(): string {
    return GameHooks.Ins.accountRecords.userStore.at(-1) ?? '';
  }

  /**
   * Accounts that have signed in on this device, latest first, followed by other accounts that were created on this
   * device.
   */
  get deviceAccounts(): string[] {
    const recentAccounts = [...GameHooks.Ins.accountRecords.userStore].reverse();
    return [...new Set([...recentAccounts, ...this.credentials.localAccounts])];
  }

  /** Whether the account can sign in without asking the player for the password. */
  hasCredentials(account: string): boolean {
    return this.credentials.find(account) !== undefined;
  }

  /**
   * Creates an account. Ends with `RegisterSuccess` or `RegisterFaild`. If the player hasn't typed a password,
   * `account` is the current time in milliseconds. If that name is taken, a later time is used.
   */
  register(account: string, typedPassword?: string): void {
    this._registerTryTimes = MAX_RETRIES;
    this.doRegister(account, typedPassword);
  }

  /**
   * Signs in an account. Ends with `LoginPhpSuccess` or `LoginPhpFaild`. `secret` is the password that the player
   * typed, or the token that a host passed.
   */
  login(account: string, secret?: LoginSecret): void {
    if (secret) this.credentials.setSecret(account, secret);
    SDKMgr.Ins.nodeRecord(ReportType.RequirePhpLogin);
    this._loginPhpTryTimes = MAX_RETRIES;
    this.doLogin(account);
  }

  doLogin(account: string): void {
    this.tryLoginAccount = account;
    const done = this.ignoreOutdatedAccountAnswers((error: Error | null, text?: string) =>
      this.loginHandler(error, text),
    );
    GameHttp.get(HostType.Login, createAccountParams('login', account, this.credentials.find(account)), done);
  }

  loginHandler(error: Error | null, text?: string): void {
    const account = this.tryLoginAccount;
    const answer = error ? undefined : parseJsonAnswer<AccountAnswer>(text);
    const password = this.credentials.find(account)?.password;
    if (answer && isSuccess(answer)) {
      this.applyLogin(answer);
    } else if (this._loginPhpTryTimes > 0) {
      this._loginPhpTryTimes--;
      this.log('登录php失败，再次请求登录');
      this.doLogin(account);
    } else if (answer && isUnknownAccount(answer) && password) {
      this.register(account, password);
    } else {
      this.credentials.forgetSecret(account);
      GameHooks.Ins.setLoginStage(LoginStageType.DoLoginFail);
      this.dispatchEvent(AgentEventType.LoginPhpFaild, answer ? (answer.msg ?? '') : 'php登录失败', account);
      SDKMgr.Ins.nodeRecord(ReportType.PhpLoginFail);
    }
  }

  /** Requests all servers and selects one. Ends with `GetServerListSuccess` or `GetServerListFaild`. */
  getServerList(): void {
    this.requestServers((servers) => this.getServerListHandler(servers));
  }

  getServerListHandler(servers: ServerRecord[]): void {
    for (const server of servers) this.log('区服信息', server);
    const groups = groupServers(servers);
    this._allServerData = groups;
    const firstServerOf = (name: string) => groups.find((group) => group.name === name)?.list[0];
    const currentServer = this._selectServer;
    // After a lost connection the server of the running game stays selected, even if the list doesn't contain it.
    const chosen = servers.find(({ s_id }) => s_id === currentServer?.s_id) ?? (this.loginGameR && currentServer);
    this.selectServer = chosen ?? this._recentServerData[0] ?? firstServerOf(OWN_SERVERS) ?? firstServerOf(NEW_SERVERS);
    this.dispatchEvent(AgentEventType.GetServerListSuccess);
  }

  /**
   * Requests the server list and selects a server, if the answer to the login contained none. Prefers a server on which
   * the player has a role, and otherwise takes a new one.
   */
  getPlayerServer(): void {
    this.requestServers((servers) => {
      this.getServerListHandler(servers);
      this.dispatchEvent(AgentEventType.GetLastLoginAccountInfoSuccess);
    });
  }

  /** Connects to the login server and signs in. Ends with `LoginLoginSuccess` or `LoginLoginError`. */
  connectLoginServer(): void {
    this.connector.connectLoginServer();
  }

  /**
   * Connects to the game server and signs in, after the login server. Ends with `LoginGameSuccess` or `LoginGameError`.
   */
  connectGameServer(): void {
    this.connector.connectGameServer();
  }

  /** Closes the connection without reporting it as lost. */
  manualClose(): void {
    this.connector.close();
  }

  clear(): void {
    this.loginR = undefined;
  }

  sdkLoginCallback(_type: SDKMgrEvents, [answer]: [HostLogin]): void {
    const account = String(answer.s_uid ?? '');
    this.account = account;
    this.sdkToken = answer.verify_token ?? '';
    this.loginExtData = typeof answer.ext === 'string' ? (parseJsonAnswer(answer.ext) ?? {}) : (answer.ext ?? {});
    this.cch_id = answer.cch_id ?? '';
    this.app_id = answer.app_id ?? '';
    this.package_id = answer.package_id ?? '';
    this.log('sdk登陆成功', account);
    this.login(account, { token: this.sdkToken });
  }

  sdkLogoutCallback(_type: SDKMgrEvents, [record]: [HostRecord]): void {
    if (LOGOUT_CODES.includes(Number(record.code))) SDKMgr.Ins.sdk.restart();
  }

  private doRegister(account: string, typedPassword?: string): void {
    this.tryRegisterAccount = account;
    const password = typedPassword ?? createRandomPassword();
    const done = this.ignoreOutdatedAccountAnswers((error: Error | null, text?: string) => {
      const answer = error ? undefined : parseJsonAnswer<AccountAnswer>(text);
      if (answer && isSuccess(answer)) {
        const registeredAccount = String(answer.game_uin ?? account);
        if (typedPassword === undefined) this.credentials.savePassword(registeredAccount, password);
        this.dispatchEvent(AgentEventType.RegisterSuccess, registeredAccount);
      } else if (typedPassword === undefined && this._registerTryTimes > 0) {
        this._registerTryTimes--;
        this.doRegister(String(Math.max(clock.now(), Number(account) + 1)));
      } else {
        this.dispatchEvent(AgentEventType.RegisterFaild, answer?.msg ?? '', account);
      }
    });
    GameHttp.get(HostType.Register, createAccountParams('register', account, { password }), done);
  }

  private applyLogin(answer: Partial<AccountAnswer>): void {
    this.loginStatus = SocketStatusType.PHP_LOGIN_SUCCESS;
    this.account = String(answer.game_uin ?? this.tryLoginAccount);
    this.tokenFromPhp = answer.token ?? '';
    this.session_key = answer.session_key ?? '';
    GameHooks.Ins.accountRecords.addAccountRecord(this.account);
    this._recentServerData = readServers(answer.svrListT) ?? [];
    this.selectServer = takeRestartChoice('server') ?? this._recentServerData[0];
    GameHooks.Ins.setLoginStage(LoginStageType.DoLoginSucc);
    this.dispatchEvent(AgentEventType.LoginPhpSuccess, this.account);
  }

  private requestServers(onServers: (servers: ServerRecord[]) => void): void {
    const { account, serVer, _osCode, platform, subPlatform } = this;
    if (!account) {
      PopMgr.Ins.show('无法获取服务器列表，需要先登录');
      return;
    }
    const params = { username: account, serVer, os_code: _osCode, platform, subPlatform };
    const done = this.ignoreOutdatedServerLists((error: Error | null, text?: string) => {
      const servers = error ? undefined : readServers(parseJsonAnswer(text));
      if (servers?.length) onServers(servers);
      else this.dispatchEvent(AgentEventType.GetServerListFaild);
    });
    GameHttp.get(HostType.GetServer, toParams({ action: 'get_AllServerList', ...params }), done);
  }
}
