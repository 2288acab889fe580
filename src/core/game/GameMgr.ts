import { dayOf, midnightBefore } from '#define/days';
import { ClassUtils, RefClass } from '#engine/base/ClassUtils';
import { clock } from '#engine/frame/Clock';
import { Prefab } from '#engine/layout/Prefab';
import { singleton } from '#extension/base/singleton';
import { keepLoaded, sourceOf } from '#extension/component/AssetSlot';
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

/** Milliseconds from one heartbeat to the next, and between two looks at the opening hours of entrances. */
const PING_INTERVAL = 10_000;
const ENTRANCE_INTERVAL = 30_000;

/** Seconds. */
const REFRESH_SPREAD = 5;

/** Seconds after midnight for which the client waits for the state of the new day. */
const NEW_DAY_PATIENCE = 30;

/** Why the game has no connection any more. */
export interface LossReason {
  /** Nothing was lost: the client itself had gone. */
  manualConnect?: boolean;
  /** What the server ended it for. */
  errorCode?: number;
}

/** The running game: its heartbeat, its days, and its start from anew. */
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
  /** The day whose state the client has. */
  private loadedDay = 0;

  /** Seconds since the epoch. */
  get serverTime(): number {
    return TimerManager.Ins.getServerTime();
  }

  /** Shortly after midnight screens still show yesterday's tries and prices: what is sold daily has to wait. */
  get isDayChanging(): boolean {
    const now = this.serverTime;
    return this.loadedDay !== dayOf(now) && now - midnightBefore(now) < NEW_DAY_PATIENCE;
  }

  get inGame(): boolean {
    return this._inGame;
  }

  /** The player is in the game from now on. */
  gameStrat(): void {
    this._inGame = true;
    this.loadedDay = dayOf(this.serverTime);
    this.listen(AgentMgr.Ins, AgentEventType.LoginGameSuccess, this.connectGameServerSuccessHandler);
    this.listen(AgentMgr.Ins, AgentEventType.LoginGameError, this.connectGameServerErrorHandler);
    this.listen(ResourceManager.sInstance, ResourceEventType.ResLoadError, this._onResLoadError);
    this.startPingSche();
    this.keepReconnection();
  }

  exitGame(): void {
    this._inGame = false;
    this.stopPingSche();
    this.cleanUp();
  }

  /** A client that comes back to the foreground looks at once whether its line still stands. */
  setGameFocus(inFocus: boolean): void {
    if (this._inFocus === inFocus) return;
    this._inFocus = inFocus;
    if (inFocus && this.pingSche) this.ping();
  }

  connectGameServerSuccessHandler(): void {
    this.startPingSche();
  }

  connectGameServerErrorHandler(_type: AgentEventType, [reason]: [LossReason]): void {
    this.stopPingSche();
    if (this._inGame) this.openReconnection(reason);
  }

  /** From the panel the player gets back into the game. One that is at work already is left alone. */
  openReconnection(reason: LossReason): void {
    const panel = reconnectionPanel();
    if (!panel || UIMgr.Ins.isOpen(panel)) return;
    AgentMgr.Ins.manualClose();
    UIMgr.Ins.open(panel, UILayerType.Post, reason);
  }

  startPingSche(): void {
    this.stopPingSche();
    this.ping();
    TimerManager.Ins.checkEntranceTime();
    this.pingSche = clock.every(PING_INTERVAL, () => this.ping());
    this.pingTimeOutSche = clock.every(ENTRANCE_INTERVAL, () => this.pingTimeoutFunc());
  }

  stopPingSche(): void {
    if (this.pingSche) clock.cancel(this.pingSche);
    if (this.pingTimeOutSche) clock.cancel(this.pingTimeOutSche);
    this.pingSche = this.pingTimeOutSche = 0;
  }

  pingTimeoutFunc(): void {
    TimerManager.Ins.checkEntranceTime();
    UnlockMgr.Ins.look();
  }

  /** The server has begun a new day. All clients ask it for theirs, so each begins when chance wants it. */
  _onPassDay(): void {
    UnlockMgr.Ins.look();
    this.later(Math.random() * REFRESH_SPREAD, () =>
      this.refresh(ModuleMgr.Ins.updates((module) => UIMgr.Ins.isShown(module))),
    );
  }

  /** One module after another asks, as fast as the server answers. */
  private refresh(updates: (() => void)[]): void {
    while (updates.length > 0 && SocketMgr.Ins.isIdle) updates.shift()!();
    if (updates.length > 0 || !SocketMgr.Ins.isIdle) this.later(0.1, () => this.refresh(updates));
    else this.loadedDay = dayOf(this.serverTime);
  }

  /** Everything begins anew, from the first frame. */
  restart(): void {
    SDKMgr.Ins.sdk.restart();
  }

  /** The panel has to open when nothing can be loaded any more. */
  private keepReconnection(): void {
    const panel = reconnectionPanel();
    if (!panel) return;
    const layout = keepLoaded(sourceOf(Prefab), new panel().skinName);
    this.addCleanup(() => layout.clear());
  }

  /**
   * For requests that name a step and no goal: whether an unanswered one was carried out, only a new connection tells,
   * and until then another press might pay again.
   */
  untilKnown(onEnd: OnEnd): OnEnd {
    return (failure) => {
      onEnd(failure);
      if (failure === RequestFailure.Timeout) this.loseLine();
    };
  }

  private ping(): void {
    // A line that was closed has been announced already.
    this.syncTime((failure) => failure === RequestFailure.Timeout && this.loseLine());
  }

  /** Asks for the server's time. The first to do so is the login: features begin with the right one. */
  syncTime(onEnd?: OnEnd): void {
    const sent = clock.now();
    const done = ({ serverDtMs }: PingR_LoginGame_S2C) => {
      if (!serverDtMs) return;
      const now = clock.now();
      const onTheWay = (now - sent) / 2;
      TimerManager.Ins.serverOffset = (serverDtMs + onTheWay - now) / 1000;
    };
    LoginGameProxy.Ins.PingRequest([done], onEnd);
  }

  /** The server answers no more on a line that nobody has closed. */
  loseLine(): void {
    AgentMgr.Ins.manualClose();
    AgentMgr.Ins.dispatchEvent(AgentEventType.LoginGameError, { errorCode: 0 });
  }

  private _onResLoadError(_type: ResourceEventType, [name, detail]: [string, string]): void {
    SDKMgr.Ins.customReportError(name, detail);
  }
}

const reconnectionPanel = () => ClassUtils.getClass<View<LossReason>>('NetRecontentView');
