import { CLIENT_TYPE } from '#define/Client';
import { NativeCaller, NativeCallerEventType } from '#extension/native/NativeCaller';
import { BaseSDK } from './BaseSDK';
import type { HostCommand } from './PlatformHost';

/** Adapter for the native app as host of the game. Both send each other JSON records that name a `method`. */
export class NativeSdk extends BaseSDK {
  protected override connectHost(): void {
    this.log('初始化NativeSDK');
    NativeCaller.Ins.addListener(NativeCallerEventType.Received, this.callJS, this);
    this.call('goInit');
  }

  override login(): void {
    this.call('goLogin');
  }

  override switchAccount(): void {
    this.call('goSwitchUser');
  }

  override purchase(order: string): void {
    NativeCaller.Ins.call(order);
  }

  override gameReport(report: object): void {
    this.call('invokeLog', { data: report });
  }

  /** The app doesn't report whether copying worked. */
  override copyToClipBoard(text: string): void {
    this.call('copyToClipBoard', { content: text });
  }

  override cmd(command: HostCommand): void {
    NativeCaller.Ins.call(JSON.stringify(command));
  }

  override openURL(url: string): void {
    this.call('openURL', { url });
  }

  override restart(): void {
    this.call('restart');
  }

  override minGame(params: unknown): void {
    this.call('minGame', { params });
  }

  override exitGame(): void {
    this.call('exitGame');
  }

  override getOsCode(): number {
    return CLIENT_TYPE.Android;
  }

  override callJS(_type: unknown, [text]: unknown[]): void {
    let record: { method?: unknown } | null;
    try {
      record = JSON.parse(String(text));
    } catch {
      this.logError('The native app sent something other than JSON.');
      return;
    }
    const method = String(record?.method);
    // The rest of the record isn't logged, because it may contain the user's token.
    this.log('收到了sdk回调', method);
    this.context.jscb(method, record ?? {});
  }

  private call(method: string, fields?: object): void {
    NativeCaller.Ins.call(JSON.stringify({ method, ...fields }));
  }
}
