import { os2Id } from '#define/Client';
import { BaseLog } from '#extension/event/BaseLog';
import { PopMgr } from '../tip/PopMgr';
import type { ErrorHandler, HostCommand, Invitation } from './PlatformHost';
import type { SDKMgr } from './SDKMgr';
import { findSystem } from './userAgent';

/**
 * Functions that the game needs from its host. This class is used if there is no host. Each subclass overrides the
 * functions that its host supports.
 */
export class BaseSDK extends BaseLog {
  protected context!: SDKMgr;

  init(context: SDKMgr): void {
    this.context = context;
    this.connectHost();
  }

  /** Initializes the host and calls `initCB`. Subclasses that have to wait for their host call `initCB` later. */
  protected connectHost(): void {
    this.context.jscb('initCB', { method: 'initCB' });
  }

  /**
   * Whether the host supports an action. This is the case if the subclass for the host overrides the method with this
   * name. Buttons for unsupported actions aren't shown.
   */
  supports(action: 'purchase' | 'share' | 'copyToClipBoard'): boolean {
    return this[action] !== BaseSDK.prototype[action];
  }

  login(): void {}
  loginOut(): void {}
  purchase(_order: string): void {}
  gameReport(_report: object): void {}
  share(_invitation: Invitation): void {}
  copyToClipBoard(_text: string, _done: (isCopied: boolean) => void): void {}
  addShortcut(_shortcut: object): void {}
  cmd(_command: HostCommand, _done?: (answer: unknown) => void): void {}
  openURL(_url: string): void {}
  switchAccount(): void {}
  restart(): void {}
  exitGame(): void {}
  minGame(_params: unknown): void {}
  vibrateShort(): void {}
  onShow(): void {}
  onHide(): void {}

  /** Whether the server has a newer release. If so, files of the running release may no longer exist. */
  async isOutdated(): Promise<boolean> {
    return false;
  }

  /**
   * Asks the host whether it accepts a text that the player typed. If the host has no check, every text is accepted,
   * because the game server also checks it.
   */
  checkText(_text: string, done: (isAccepted: boolean) => void): void {
    done(true);
  }

  getOsCode(): number {
    return os2Id[findSystem()] ?? 0;
  }

  getDeviceId(): string {
    return 'not_unique';
  }

  startWatchError(handler: ErrorHandler): void {
    globalThis.addEventListener?.('error', ({ message, filename, lineno, colno, error }: ErrorEvent) =>
      handler(String(message), filename, lineno, colno, String(error?.stack ?? '')),
    );
    globalThis.addEventListener?.('unhandledrejection', ({ reason }: PromiseRejectionEvent) =>
      handler(String(reason), '', 0, 0, String(reason?.stack ?? '')),
    );
  }

  /** Handles a command of the host. Its `type` says what to do. */
  callJS(_type: unknown, [command]: unknown[]): void {
    if (isCommand(command)) this.handleCommand(command);
  }

  protected handleCommand({ type, data }: HostCommand): void {
    if (type === 'showMsg') PopMgr.Ins.show(String(data));
  }
}

const isCommand = (value: unknown): value is HostCommand =>
  typeof value === 'object' && value !== null && 'type' in value;
