import { engine } from '#engine/frame/Engine';
import { BaseSDK } from './BaseSDK';
import { type HostCommand, noHost, type PlatformHost } from './PlatformHost';
import type { SDKMgr } from './SDKMgr';

/** The host is the web page around the game. */
export class H5Sdk extends BaseSDK {
  protected readonly host: PlatformHost;

  constructor(host = globalThis._h5_platform) {
    super();
    if (!host) this.log('There is no host platform: what only it can do is refused.');
    this.host = host ?? noHost;
  }

  override init(context: SDKMgr): void {
    super.init(context);
    context.jscb('initCB', { method: 'initCB' });
  }

  override login(): void {
    this.host.login((answer) => {
      const { err, openid, token, ext, isBlockRecharge, getOrderExt } = answer;
      if (isBlockRecharge) this.context.blockRechargeFromThirdSdk = true;
      if (getOrderExt) this.context.getOrderExt = getOrderExt;
      this.context.jscb('loginCB', { err, s_uid: openid, verify_token: token, ext });
    });
  }

  override loginOut(): void {
    this.host.loginOut?.();
  }

  override purchase(order: string): void {
    this.host.purchase(JSON.parse(order));
  }

  override gameReport(report: object): void {
    this.host.gameReport(report, () => {});
  }

  override share(content: object): void {
    this.host.share(content, () => {});
  }

  override cmd(command: HostCommand, done: (answer: unknown) => void = () => {}): void {
    this.host.cmd(command, done);
  }

  override copyToClipBoard(text: string, done?: (isCopied: boolean) => void): void {
    done?.(this.copyThroughPage(text));
  }

  override restart(): void {
    location.reload();
  }

  override exitGame(): void {
    engine.stop();
  }

  private copyThroughPage(text: string): boolean {
    try {
      const input = document.createElement('input');
      input.readOnly = true;
      input.value = text;
      document.body.appendChild(input);
      input.select();
      const isCopied = document.execCommand('copy');
      input.remove();
      return isCopied;
    } catch (error) {
      this.logWarning('[H5Sdk]', 'Copying failed:', error);
      return false;
    }
  }
}
