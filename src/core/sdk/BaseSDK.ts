import { os2Id } from '#define/Client';
import { BaseLog } from '#extension/event/BaseLog';
import { PopMgr } from '../tip/PopMgr';
import type { ErrorHandler, HostCommand, Invitation } from './PlatformHost';
import type { SDKMgr } from './SDKMgr';
import { findSystem } from './userAgent';

/** What the game asks of its host. This one has no host: the others take over what theirs offers. */
export class BaseSDK extends BaseLog {
  protected context!: SDKMgr;

  init(context: SDKMgr): void {
    this.context = context;
    this.meetHost();
  }

  /** Whoever has to wait for his host answers later. */
  protected meetHost(): void {
    this.context.jscb('initCB', { method: 'initCB' });
  }

  /** What an adapter leaves as it is here, its host doesn't do, so no button leads there. */
  can(deed: 'purchase' | 'share' | 'copyToClipBoard'): boolean {
    return this[deed] !== BaseSDK.prototype[deed];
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

  /** Whether the server has another release by now, so that files of this one may be gone. */
  async isOutdated(): Promise<boolean> {
    return false;
  }

  /** Tells whether the host accepts what the player typed. One that never answers accepts it: the server looks at it too. */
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

  /** Takes what the host says of itself; its `type` tells what to do. */
  callJS(_type: unknown, [command]: unknown[]): void {
    if (isCommand(command)) this.obey(command);
  }

  protected obey({ type, data }: HostCommand): void {
    if (type === 'showMsg') PopMgr.Ins.show(String(data));
  }
}

const isCommand = (value: unknown): value is HostCommand =>
  typeof value === 'object' && value !== null && 'type' in value;
