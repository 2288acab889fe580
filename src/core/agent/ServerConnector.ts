/*
 * Opens a socket to one server at a time, signs the account in there and turns the outcome into
 * login stages and agent events. The login server has to come first, because its answer leaves
 * `loginR` in the agent, and the login to the game server sends the session key from it. The
 * methods share `target`: socket events and request failures count only while it is set, and
 * `close` clears it. Only attempts that never got a connection are repeated here; after a reported
 * error, the caller has to connect again.
 */
import { HttpMgr } from '#extension/http/HttpMgr';
import { RequestFailure } from '#extension/socket/ProtoInfo';
import type { MessageClass } from '#extension/socket/ProtoModule';
import { SocketMgr } from '#extension/socket/SocketMgr';
import { SocketEventType, SocketStatusType } from '#extension/socket/SocketStatus';
import { TimeMgr } from '#extension/time/TimeMgr';
import { LoginGameR_LoginGame_S2C } from '#proxy/LoginGameProto';
import { LoginR_Login_S2C } from '#proxy/LoginProto';
import { ReportType } from '../sdk/ReportType';
import { SDKMgr } from '../sdk/SDKMgr';
import { TimerManager } from '../time/TimerManager';
import { AgentEventType } from './AgentEventType';
import type { AgentMgr } from './AgentMgr';
import { buildSettings } from './buildSettings';
import { GameHooks } from './GameHooks';
import { LoginGameProxy } from './LoginGameProxy';
import { LoginProxy } from './LoginProxy';
import { LoginStageType } from './LoginStageType';
import { ProxyErrorParser } from './ProxyErrorParser';

/**
 * Includes the first attempt: the counter drops to 2, 1 and 0 as the attempts start, and a failure
 * at 0 is reported.
 */
const MAX_TRIES = 3;
/** Seconds between attempts to connect. A server that is restarting may be ready for the last attempt. */
const RETRY_DELAY = 1;
const CODE_VERSION = '1.0.0.0';

/** The login server or the game server, with the login stages, events and reports for connecting to it. */
interface ConnectionTarget {
  readonly path: string;
  readonly startStage: LoginStageType;
  readonly connectFailedStage: LoginStageType;
  readonly connectionLostStage: LoginStageType;
  readonly timeoutStage: LoginStageType;
  readonly refusedStage: LoginStageType;
  readonly errorEvent: AgentEventType;
  readonly answerType: MessageClass;
  readonly connectingReport: ReportType;
  readonly connectedReport: ReportType;
}

const LOGIN_SERVER: ConnectionTarget = {
  path: '/login',
  startStage: LoginStageType.CollectLoginServer,
  connectFailedStage: LoginStageType.CollectLoginSocketFaild,
  connectionLostStage: LoginStageType.CollectLoginSocketErr,
  timeoutStage: LoginStageType.CollectLoginTimeout,
  refusedStage: LoginStageType.CollectLoginServerFaild,
  errorEvent: AgentEventType.LoginLoginError,
  answerType: LoginR_Login_S2C,
  connectingReport: ReportType.RequireConnectLoginServer,
  connectedReport: ReportType.ConnectLoginServerSucc,
};

const GAME_SERVER: ConnectionTarget = {
  path: '/game',
  startStage: LoginStageType.CollectGameServer,
  connectFailedStage: LoginStageType.CollectGameSocketFaild,
  connectionLostStage: LoginStageType.CollectGameSocketErr,
  timeoutStage: LoginStageType.CollectGameTimeout,
  refusedStage: LoginStageType.CollectGameServerFaild,
  errorEvent: AgentEventType.LoginGameError,
  answerType: LoginGameR_LoginGame_S2C,
  connectingReport: ReportType.RequireConnectGameServer,
  connectedReport: ReportType.ConnectGameServerSucc,
};

/** Connects a signed-in account to the login server and then to the game server, with a separate login for each. */
export class ServerConnector {
  /** The server that the client should be connected to; null if there is none. */
  private target: ConnectionTarget | null = null;
  /**
   * Tells a connection that was lost from one that never opened, as both arrive as a `Close`
   * event. Only the latter is tried again.
   */
  private isConnected = false;
  /**
   * Set once the game server has accepted the login. From then on, a lost connection sends the
   * error event without changing the login stage.
   */
  private isInGame = false;
  private _connectSockectTryTimes = MAX_TRIES;
  private retryTimer = 0;

  /**
   * The listeners stay registered between connections, so the handlers check `target` to ignore
   * events while no server is wanted.
   */
  constructor(private readonly agent: AgentMgr) {
    SocketMgr.Ins.addListener(SocketEventType.Connected, this.onConnected, this);
    SocketMgr.Ins.addListener(SocketEventType.Close, this.onClose, this);
  }

  connectLoginServer(): void {
    this.connectTo(LOGIN_SERVER);
  }

  connectGameServer(): void {
    this.connectTo(GAME_SERVER);
  }

  /**
   * Clears `target` before closing the socket, so a `Close` event caused by this call isn't taken
   * for a failure. Removing the timer keeps a waiting retry from connecting later.
   */
  close(): void {
    this.target = null;
    this.isInGame = false;
    TimeMgr.Ins.remove(this.retryTimer);
    SocketMgr.Ins.close();
  }

  private connectTo(target: ConnectionTarget): void {
    this.close();
    GameHooks.Ins.setLoginStage(target.startStage);
    SDKMgr.Ins.nodeRecord(target.connectingReport);
    const address = HttpMgr.resolveAddress(`${this.agent.selectServer?.EntryUrl ?? ''}${target.path}`);
    SocketMgr.Ins.init(address.replace(/^http/, 'ws'), GameHooks.Ins.proxyLauncher, ProxyErrorParser);
    // Has to follow `close`, which clears the field, and precede `connect`, whose events would be
    // ignored without it.
    this.target = target;
    this._connectSockectTryTimes = MAX_TRIES;
    this.connect();
  }

  private connect(): void {
    this.isConnected = false;
    this._connectSockectTryTimes--;
    SocketMgr.Ins.connect();
  }

  private onConnected(): void {
    if (!this.target) return;
    this.isConnected = true;
    SDKMgr.Ins.nodeRecord(this.target.connectedReport);
    if (this.target === LOGIN_SERVER) this.loginLoginServer();
    else this.loginGameServerSuccess();
  }

  private onClose(_type: SocketEventType, [errorCode]: [number]): void {
    const { target } = this;
    if (!target) return;
    // Checked first, because `isConnected` is still true in the game.
    if (this.isInGame) {
      this.closeWithError(target, errorCode);
    } else if (this.isConnected) {
      this.fail(target.connectionLostStage, errorCode);
    } else if (this._connectSockectTryTimes > 0) {
      this.retryTimer = TimeMgr.Ins.callLater(RETRY_DELAY, () => this.connect());
    } else {
      this.fail(target.connectFailedStage);
    }
  }

  private loginLoginServer(): void {
    const { account, osCode, platform, tokenFromPhp, selectServer, loginExtData } = this.agent;
    const message = {
      username: account,
      osCode: Number(osCode),
      platform,
      clientPasswd: buildSettings.clientPasswd,
      token: tokenFromPhp,
      codeVersion: CODE_VERSION,
      deviceId: '',
      serverId: Number(selectServer?.area),
      unitServerId: String(selectServer?.s_id),
      userAgent: JSON.stringify({ userAgent: 'test' }),
      subPlatform: '',
      recommendId: 0,
      recommendPlatform: '',
      ext: loginExtData,
    };
    const done = (answer: LoginR_Login_S2C) => this.loginServerSuccessHandler(answer);
    LoginProxy.Ins.LoginRequest(message, [done, 'LoginRequestTimeout'], this.onRequestEnd);
  }

  private loginServerSuccessHandler(answer: LoginR_Login_S2C): void {
    const { agent } = this;
    if (answer.err) {
      agent.log('登录登录服异常');
      agent.loginStatus = SocketStatusType.Error;
      this.fail(LOGIN_SERVER.refusedStage, answer.err);
      return;
    }
    agent.log('登录登录服成功');
    // Stored before the event below, because a listener may connect to the game server at once and
    // then needs the session key.
    agent.loginR = answer;
    // Never reset here, so the login of an existing role leaves the flag as it was.
    if (answer.newRole) agent.newRole = true;
    agent.loginStatus = SocketStatusType.LOGIN_LOGIN_SUCCESS;
    agent.loginTime = TimerManager.Ins.getServerTime();
    agent.dispatchEvent(AgentEventType.LoginLoginSuccess, agent.loginStatus);
  }

  /**
   * Sends the login request once the socket is open; `onGameAnswer` handles the result. Without a
   * role in the login server's answer, the session key, player ID and name are undefined.
   */
  private loginGameServerSuccess(): void {
    SDKMgr.Ins.nodeRecord(ReportType.RequireLogin);
    const { account, loginR } = this.agent;
    const { sessionkey, playerId, name } = loginR?.role ?? {};
    const message = { name: account, sessionkey, deviceId: '', playerId, username: name, codeVersion: CODE_VERSION };
    const done = (answer: LoginGameR_LoginGame_S2C) => this.onGameAnswer(answer);
    LoginGameProxy.Ins.LoginGameRequest(message, [done, 'LoginGameRequestMsgTimeout'], this.onRequestEnd);
  }

  private onGameAnswer(answer: LoginGameR_LoginGame_S2C): void {
    if (answer.err) {
      SDKMgr.Ins.nodeRecord(ReportType.LoginFail);
      this.fail(GAME_SERVER.refusedStage, answer.err);
      return;
    }
    SDKMgr.Ins.nodeRecord(ReportType.LoginSucc);
    this.isInGame = true;
    this.agent.loginGameR = answer;
    this.agent.dispatchEvent(AgentEventType.LoginGameSuccess, answer);
  }

  /**
   * An arrow function, because it is passed on without its object. If a lost connection reaches
   * both this function and `onClose`, the first one clears `target`, and the second reports
   * nothing.
   */
  private readonly onRequestEnd = (failure?: RequestFailure): void => {
    if (this.target && failure)
      this.fail(failure === RequestFailure.Timeout ? this.target.timeoutStage : this.target.connectionLostStage);
  };

  private fail(stage: LoginStageType, errorCode = 0): void {
    if (!this.target) return;
    GameHooks.Ins.setLoginStage(stage);
    this.closeWithError(this.target, errorCode);
  }

  /**
   * Takes the target as an argument because `close` clears the field. The event comes last, so a
   * listener can start a new connection that this method doesn't close again.
   */
  private closeWithError(target: ConnectionTarget, errorCode: number): void {
    this.close();
    // Code 0 marks a failure without an error code from the server, such as a timeout, and shows
    // no message.
    if (errorCode) SocketMgr.Ins.showError(target.answerType.module.id, target.answerType.command, errorCode);
    this.agent.dispatchEvent(target.errorEvent, { errorCode });
  }
}
