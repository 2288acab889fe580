import { dayOf, midnightBefore } from '#define/days';
import { ClassUtils, RefClass } from '#engine/base/ClassUtils';
import { clock } from '#engine/frame/Clock';
import { Prefab } from '#engine/layout/Prefab';
import { singleton } from '#extension/base/singleton';
import { assetSourceOf, preloadAsset } from '#extension/component/AssetSlot';
import { BaseLog } from '#extension/event/BaseLog';
import { withCleanup } from '#extension/event/withCleanup';
import { ModuleMgr } from '#extension/module/ModuleMgr';
import { ResourceEventType, ResourceManager } from '#extension/resource/ResourceManager';
import { type OnEnd, RequestFailure } from '#extension/socket/ProtoInfo';
import { SocketMgr } from '#extension/socket/SocketMgr';
import { UILayerType } from '#extension/view/layers';
import type { View } from '#extension/view/View';
import type { PingR_LoginGame_S2C } from '#proxy/LoginGameProto';
import { AgentEventType } from '../agent/AgentEventType';
import { AgentMgr } from '../agent/AgentMgr';
import { LoginGameProxy } from '../agent/LoginGameProxy';
import { UIMgr } from '../manager/UIMgr';
import { SDKMgr } from '../sdk/SDKMgr';
import { TimerManager } from '../time/TimerManager';
import { UnlockMgr } from '../unlock/UnlockMgr';

/** Milliseconds between two heartbeats. */
const PING_INTERVAL = 10_000;
/** Milliseconds between two checks of the modules' opening hours. */
const ENTRANCE_CHECK_INTERVAL = 30_000;

/** Maximum random delay before a client loads the data of a new day, in seconds. */
const MAX_REFRESH_DELAY = 5;

/** Maximum time after midnight that the client waits for the data of the new day, in seconds. */
const NEW_DAY_TIMEOUT = 30;

/** Why the game has lost its connection. */
export interface ConnectionLossReason {
  /** Whether the client reconnects because the player was away, and not because of an error. */
  manualConnect?: boolean;
  /** Error code with which the server ended the connection. */
  errorCode?: number;
}

/** The running game: heartbeat, change of day, reconnection and restart. */
@RefClass
export class GameMgr extends withCleanup(BaseLog) {
  static readonly Timezone_Name = 'UTC+8';
  static readonly Timezone_NumName = '+08';
  static readonly Timezone_Num = 8;

  static get Ins(): GameMgr {
    return singleton(GameMgr);
  }

  static getInstance(): GameMgr {
    return GameMgr.Ins;
  }

  private pingSche = 0;
  private pingTimeOutSche = 0;
  private _inGame = false;
  private _inFocus = true;
  /** Day of the data that the client has loaded. */
  private loadedDay = 0;

  /** Current time of the server in epoch seconds. */
  get serverTime(): number {
    return TimerManager.Ins.getServerTime();
  }

  /**
   * Whether a new day has begun, but its data hasn't arrived. Screens still show yesterday's attempts and prices, so
   * daily offers can't be bought yet.
   */
  get isDayChanging(): boolean {
    const now = this.serverTime;
    return this.loadedDay !== dayOf(now) && now - midnightBefore(now) < NEW_DAY_TIMEOUT;
  }

  get inGame(): boolean {
    return this._inGame;
  }

  /** Called when the player has entered the game. */
  gameStrat(): void {
    this._inGame = true;
    this.loadedDay = dayOf(this.serverTime);
    this.listen(AgentMgr.Ins, AgentEventType.LoginGameSuccess, this.connectGameServerSuccessHandler);
    this.listen(AgentMgr.Ins, AgentEventType.LoginGameError, this.connectGameServerErrorHandler);
    this.listen(ResourceManager.sInstance, ResourceEventType.ResLoadError, this._onResLoadError);
    this.startPingSche();
    this.preloadReconnectionPanel();
  }

  exitGame(): void {
    this._inGame = false;
    this.stopPingSche();
    this.cleanUp();
  }

  /**
   * Must be called when the client enters or leaves the foreground. When the client enters the foreground, the
   * connection is checked at once.
   */
  setGameFocus(inFocus: boolean): void {
    if (this._inFocus === inFocus) return;
    this._inFocus = inFocus;
    if (inFocus && this.pingSche) this.ping();
  }

  connectGameServerSuccessHandler(): void {
    this.startPingSche();
  }

  connectGameServerErrorHandler(_type: AgentEventType, [reason]: [ConnectionLossReason]): void {
    this.stopPingSche();
    if (this._inGame) this.openReconnection(reason);
  }

  /** Opens the panel that reconnects the player, unless it is open already. */
  openReconnection(reason: ConnectionLossReason): void {
    const panel = findReconnectionPanel();
    if (!panel || UIMgr.Ins.isOpen(panel)) return;
    AgentMgr.Ins.manualClose();
    UIMgr.Ins.open(panel, UILayerType.Post, reason);
  }

  startPingSche(): void {
    this.stopPingSche();
    this.ping();
    TimerManager.Ins.checkEntranceTime();
    this.pingSche = clock.every(PING_INTERVAL, () => this.ping());
    this.pingTimeOutSche = clock.every(ENTRANCE_CHECK_INTERVAL, () => this.pingTimeoutFunc());
  }

  stopPingSche(): void {
    if (this.pingSche) clock.cancel(this.pingSche);
    if (this.pingTimeOutSche) clock.cancel(this.pingTimeOutSche);
    this.pingSche = this.pingTimeOutSche = 0;
  }

  pingTimeoutFunc(): void {
    TimerManager.Ins.checkEntranceTime();
    UnlockMgr.Ins.checkTimedUnlocks();
  }

  /**
   * Loads the data of a new day. Each client waits a random time first, so that not all clients send their requests at
   * once.
   */
  _onPassDay(): void {
    UnlockMgr.Ins.checkTimedUnlocks();
    this.runLater(Math.random() * MAX_REFRESH_DELAY, () =>
      this.runUpdates(ModuleMgr.Ins.getDayUpdates((module) => UIMgr.Ins.hasVisibleListener(module))),
    );
  }

  /**
   * Runs the updates of the modules one after another. Each update starts when the server has answered all earlier
   * requests.
   */
  private runUpdates(updates: (() => void)[]): void {
    while (updates.length > 0 && SocketMgr.Ins.isIdle) updates.shift()!();
    if (updates.length > 0 || !SocketMgr.Ins.isIdle) this.runLater(0.1, () => this.runUpdates(updates));
    else this.loadedDay = dayOf(this.serverTime);
  }

  /** Restarts the client from the first frame. */
  restart(): void {
    SDKMgr.Ins.sdk.restart();
  }

  /** Keeps the panel's layout loaded, because the panel must open when nothing can be loaded. */
  private preloadReconnectionPanel(): void {
    const panel = findReconnectionPanel();
    if (!panel) return;
    const layout = preloadAsset(assetSourceOf(Prefab), new panel().skinName);
    this.addCleanup(() => layout.clear());
  }

  /**
   * Wraps the callback of a request that isn't safe to repeat. After a timeout the client reconnects, so that a second
   * tap can't pay twice.
   */
  reconnectOnTimeout(onEnd: OnEnd): OnEnd {
    return (failure) => {
      onEnd(failure);
      if (failure === RequestFailure.Timeout) this.reportConnectionLost();
    };
  }

  private ping(): void {
    // Only a timeout is reported here, because a closed connection has been reported already.
    this.syncTime((failure) => failure === RequestFailure.Timeout && this.reportConnectionLost());
  }

  /**
   * Requests the server's time and adjusts the clock. The login does this first, so that features start with the right
   * time.
   */
  syncTime(onEnd?: OnEnd): void {
    const sentAt = clock.now();
    const done = ({ serverDtMs }: PingR_LoginGame_S2C) => {
      if (!serverDtMs) return;
      const now = clock.now();
      const latency = (now - sentAt) / 2;
      TimerManager.Ins.serverOffset = (serverDtMs + latency - now) / 1000;
    };
    LoginGameProxy.Ins.PingRequest([done], onEnd);
  }

  /** Closes a connection on which the server no longer answers, and reports it as lost. */
  reportConnectionLost(): void {
    AgentMgr.Ins.manualClose();
    AgentMgr.Ins.dispatchEvent(AgentEventType.LoginGameError, { errorCode: 0 });
  }

  private _onResLoadError(_type: ResourceEventType, [name, detail]: [string, string]): void {
    SDKMgr.Ins.customReportError(name, detail);
  }
}

const findReconnectionPanel = () => ClassUtils.getClass<View<ConnectionLossReason>>('NetRecontentView');
