import { type ConcreteClass, RefClass } from '#engine/base/ClassUtils';
import { singleton } from '../base/singleton';
import { Dictionary } from '../collection/Dictionary';
import { Listener } from '../event/Listener';
import { PoolMgr } from '../pool/PoolMgr';
import { BinaryReader } from '../stream/BinaryReader';
import { QuickLZ } from '../stream/QuickLZ';
import { TimeMgr } from '../time/TimeMgr';
import { BufferUtils } from './BufferUtils';
import { type Connection, type ConnectionEvents, errorCodeOf, type OpenConnection } from './Connection';
import { type Frame, readFrame, writeSignedFrame } from './Frame';
import { withoutSecrets } from './masking';
import { type CacheArgs, type OnEnd, ProtoCache, type ProtoInfo, RequestFailure } from './ProtoInfo';
import { type SocketEvents, SocketEventType } from './SocketStatus';
import { WebSocketConnection } from './WebSocketConnection';

const CONNECT_TIMEOUT_SECONDS = 3;
const ANSWER_TIMEOUT_SECONDS = 5;

/** Creates all proxies, which register all messages. */
export interface IProxyLauncher {
  init(): void;
}

/** Shows the player why the server refused a request. */
export interface IErrorParser {
  error(module: number, command: number, code: number): void;
}

/**
 * Functions of the host platform that `SocketMgr` needs. They are set from outside, because their implementation
 * belongs to a higher layer.
 */
export interface SocketHost {
  /** Returns the key that requests are signed with; empty if the host has switched off signing. */
  getSignKey(): string;
  customReportError(title: string, text: string): void;
}

/** The only connection to the game's servers: first to the login server, then to the game server. */
@RefClass
export class SocketMgr extends Listener<SocketEvents> implements ConnectionEvents {
  /** Number of consecutive requests without an answer after which the connection counts as lost. */
  static readonly MAX_MESSAGE_TIMEOUT_COUNT = 5;

  static get Ins(): SocketMgr {
    return singleton(SocketMgr);
  }

  openConnection: OpenConnection = WebSocketConnection.open;
  host: SocketHost = { getSignKey: () => '', customReportError: () => {} };

  private readonly moduleNames = new Dictionary<number, string>();
  private readonly protos = new Dictionary<number, Dictionary<number, ProtoInfo>>();
  private readonly pendingRequests = new Dictionary<number, ProtoCache>();
  private readonly reader = new BinaryReader();
  private launcher: IProxyLauncher | undefined;
  private errorParser: IErrorParser | undefined;
  private address = '';
  private signKey = '';
  private connection: Connection | null = null;
  private isOpen = false;
  private connectTimer = 0;
  private lastSequence = 0;
  private consecutiveTimeouts = 0;
  /** Number of requests that have timed out. Their answers are still handled if they arrive. */
  private timedOutRequestCount = 0;

  /** Prepares a connection to the address, and closes the previous one. */
  init(address: string, launcher?: ConcreteClass<IProxyLauncher>, errorParser?: ConcreteClass<IErrorParser>): void {
    if (!this.launcher) {
      if (!launcher) {
        this.logError('首次初始化时必须传入消息代理');
        return;
      }
      this.launcher = new launcher();
      this.launcher.init();
    }
    if (errorParser) this.errorParser ??= new errorParser();
    this.close();
    this.address = address;
    this.signKey = this.host.getSignKey();
  }

  connect(): void {
    this.dropConnection();
    this.connectTimer = TimeMgr.Ins.callLater(CONNECT_TIMEOUT_SECONDS, () => this.onError('timeout'));
    try {
      this.connection = this.openConnection(this.address);
      this.connection.events = this;
    } catch (error) {
      // An invalid address throws an error. It is only logged here, because the connection timeout reports the failure.
      this.logError(`Can't connect to ${this.address}:`, error);
    }
  }

  /** Closes the connection without raising `Close`. */
  close(): void {
    this.dropConnection();
    this.clearMessageCache();
  }

  /** Number of requests whose answers are still expected. */
  get waitingRequestCount(): number {
    return this.pendingRequests.length - this.timedOutRequestCount;
  }

  /** Whether the connection is open and the server has answered all requests. */
  get isIdle(): boolean {
    return this.isOpen && this.waitingRequestCount === 0;
  }

  registerModuleName(module: number, name: string): void {
    this.moduleNames.setValue(module, name);
  }

  register(module: number, command: number, info: ProtoInfo): void {
    const commands = this.protos.getValue(module);
    const previous = commands?.getValue(command);
    if (previous && previous.classInfo !== info.classInfo) {
      this.logError(
        `${info.name} replaces ${previous.name}: both have the command ${command} of ${this.getModuleName(module)}`,
      );
    }
    if (commands) commands.setValue(command, info);
    else {
      this.protos.add(module, new Dictionary());
      this.register(module, command, info);
    }
  }

  getProtoInfo(module: number, command: number): ProtoInfo | undefined {
    return this.protos.getValue(module)?.getValue(command);
  }

  getModuleName(module: number): string {
    return this.moduleNames.getValue(module) ?? String(module);
  }

  getCmdName(module: number, command: number): string {
    return this.getProtoInfo(module, command)?.name ?? String(command);
  }

  /**
   * Sends a request. `message` is null if the request has no fields. The handler of the answer receives the request and
   * the cache arguments. `onEnd` is called once, when the request has succeeded or failed. A request fails if it isn't
   * answered within five seconds.
   */
  send(module: number, command: number, message: object | null, cache: CacheArgs = [], onEnd?: OnEnd): void {
    const sequence = ++this.lastSequence;
    const isSent = this.transmit(sequence, module, command, message);
    if (isSent && !this.getProtoInfo(module, command)?.hasAnswer) {
      this.callOnEnd(onEnd);
      return;
    }

    const request = PoolMgr.Ins.impl(ProtoCache);
    request.message = message ?? {};
    request.args = cache;
    request.onEnd = onEnd;
    request.timer = isSent
      ? TimeMgr.Ins.callLater(ANSWER_TIMEOUT_SECONDS, () => this.onTimeout(sequence))
      : TimeMgr.Ins.callLater(0, () => this.callOnEnd(this.removeRequest(sequence).onEnd, RequestFailure.Lost));
    this.pendingRequests.add(sequence, request);
  }

  /**
   * Decodes a received message and calls its handler. If the server refused the request, the error parser receives the
   * error code instead.
   */
  parserS2C(
    size: number,
    sequence: number,
    module: number,
    command: number,
    compressed: boolean,
    payload: Uint8Array,
  ): void {
    const info = this.getProtoInfo(module, command);
    const commandLabel = `【module:${this.getModuleName(module)}】 【cmd:${this.getCmdName(module, command)}】`;
    if (!info) {
      this.logError(`接收到消息返回，但没有找到对应的解析器 【size:, ${size}】 ${commandLabel}`);
      return;
    }
    const { message: request, args, onEnd } = this.removeRequest(sequence);
    let message: { err?: unknown };
    try {
      message = BufferUtils.decode(info.classInfo, compressed ? QuickLZ.decompress(payload) : payload);
    } catch (error) {
      this.logError(`协议解析发生错误 【size:, ${size}】 ${commandLabel}`, error);
      this.callOnEnd(onEnd, RequestFailure.Lost);
      return;
    }
    this.log(
      `协议解析 【module: ${this.getModuleName(module)}, cmd: ${info.name}, size: ${size}】`,
      withoutSecrets(info.classInfo, message),
    );
    if (typeof message.err === 'number' && message.err > 0 && !info.classInfo.receiveErr) {
      this.showError(module, command, message.err);
      this.callOnEnd(onEnd, RequestFailure.Refused);
    } else {
      const handle = () => {
        this.catchErrors(() => info.response?.(message, args, request));
        this.callOnEnd(onEnd);
        this.dispatchEvent(SocketEventType.Handled);
      };
      const { complete } = info;
      if (complete) this.catchErrors(() => complete(message, request, handle));
      else handle();
    }
  }

  showError(module: number, command: number, code: number): void {
    this.catchErrors(() => this.errorParser?.error(module, command, code));
  }

  /** Reports all waiting requests as lost, oldest first. */
  clearMessageCache(): void {
    // All requests are removed before the first callback runs. Otherwise, new requests that a callback sends would also
    // be reported as lost.
    const callbacks = this.pendingRequests.getKeys().map((sequence) => this.removeRequest(sequence).onEnd);
    for (const onEnd of callbacks) this.callOnEnd(onEnd, RequestFailure.Lost);
  }

  onOpen(): void {
    this.stopConnectTimer();
    this.isOpen = true;
    this.consecutiveTimeouts = 0;
    this.dispatchEvent(SocketEventType.Connected);
  }

  onMessage(bytes: Uint8Array): void {
    this.consecutiveTimeouts = 0;
    let frame: Frame;
    try {
      frame = readFrame(this.reader, bytes);
    } catch (error) {
      this.logError('A damaged frame was ignored:', error);
      return;
    }
    this.parserS2C(bytes.length, frame.sequence, frame.module, frame.command, frame.compressed, frame.payload);
  }

  onError(type: string): void {
    this.dropConnection();
    this.host.customReportError('socket error', `link:${this.address} event:${type}`);
    this.logError(`${this.address} Is Error And Close!`);
    this.dispatchEvent(SocketEventType.ConnectFail);
    const hasNewAttempt = this.connectTimer !== 0;
    if (!hasNewAttempt) this.onClose();
  }

  onClose(code?: number, reason?: string): void {
    this.dropConnection();
    this.log(`${this.address} Is Close!`);
    this.clearMessageCache();
    this.host.customReportError('socket close', `code: ${code} reson: ${reason} link:${this.address}`);
    this.dispatchEvent(SocketEventType.Close, errorCodeOf(code));
  }

  private transmit(sequence: number, module: number, command: number, message: object | null): boolean {
    if (!this.connection || !this.isOpen) return false;
    try {
      const info = this.getProtoInfo(module, command);
      const payload = info && message ? BufferUtils.encode(info.classInfo, message) : new Uint8Array();
      this.connection.send(writeSignedFrame({ sequence, module, command, compressed: false, payload }, this.signKey));
      return true;
    } catch (error) {
      this.logError(`${this.getModuleName(module)} can't send ${this.getCmdName(module, command)}:`, error);
      return false;
    }
  }

  /**
   * Handles the timeout of a request. The request stays in `pendingRequests`, so that a late answer can still be
   * handled.
   */
  private onTimeout(sequence: number): void {
    const request = this.pendingRequests.getValue(sequence);
    if (!request) return;
    const { args, onEnd } = request;
    request.onEnd = undefined;
    request.timer = 0;
    this.timedOutRequestCount++;
    this.consecutiveTimeouts++;
    this.dispatchEvent(SocketEventType.MsgTimeout, ...args);
    this.callOnEnd(onEnd, RequestFailure.Timeout);
    if (this.consecutiveTimeouts >= SocketMgr.MAX_MESSAGE_TIMEOUT_COUNT && this.isOpen) this.onClose();
  }

  /** Removes a waiting request and returns its data. Returns empty data for a push, which has no request. */
  private removeRequest(sequence: number): Pick<ProtoCache, 'message' | 'args' | 'onEnd'> {
    const request = this.pendingRequests.remove(sequence);
    if (!request) return { message: {}, args: [], onEnd: undefined };
    const { message, args, onEnd, timer } = request;
    if (timer) TimeMgr.Ins.remove(timer);
    else this.timedOutRequestCount--;
    PoolMgr.Ins.recover(request);
    return { message, args, onEnd };
  }

  private callOnEnd(onEnd: OnEnd | undefined, failure?: RequestFailure): void {
    this.catchErrors(() => onEnd?.(failure));
  }

  private catchErrors(run: () => void): void {
    try {
      run();
    } catch (error) {
      this.logError('The handler of an answer failed:', error);
    }
  }

  /** Closes the connection and ignores its further events. */
  private dropConnection(): void {
    this.stopConnectTimer();
    this.isOpen = false;
    const { connection } = this;
    this.connection = null;
    if (!connection) return;
    connection.events = null;
    connection.close();
  }

  private stopConnectTimer(): void {
    TimeMgr.Ins.remove(this.connectTimer);
    this.connectTimer = 0;
  }
}
