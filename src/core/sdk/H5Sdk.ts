import { CMD_RESULT } from '#define/Client';
import { clock } from '#engine/frame/Clock';
import { engine } from '#engine/frame/Engine';
import { HttpMgr } from '#extension/http/HttpMgr';
import { PopMgr } from '../tip/PopMgr';
import { BaseSDK } from './BaseSDK';
import { takeShareQuery } from './createShareQuery';
import { type HostCommand, type Invitation, noHost, type PlatformHost } from './PlatformHost';
import { openPageFrame } from './pageFrame';
import { CmdType } from './SDKMgrEvents';

const RELOAD_RETRY_INTERVAL = 3000;
/** Picture for invitations, in the same folder as the page. */
const INVITATION_PICTURE = 'share.jpg';

/** Adapter for a web page as host of the game. */
export class H5Sdk extends BaseSDK {
  protected readonly host: PlatformHost;
  private isRestarting = false;

  constructor(host = globalThis._h5_platform) {
    super();
    if (!host) this.log('No host platform found. Features that need it are unavailable.');
    this.host = host ?? noHost;
  }

  protected override connectHost(): void {
    const link = takeShareQuery();
    if (link) this.context.onShowQuery[link.kind] = { friendId: link.friendId };
    super.connectHost();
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
    const record = JSON.parse(order);
    if (this.host.purchase) this.host.purchase(record);
    else openPageFrame(HttpMgr.resolveAddress(record.sdkExt.url));
  }

  override gameReport(report: object): void {
    this.host.gameReport(report, () => {});
  }

  /** Sends an invitation. Without a host the link is copied, and the player sends it. */
  override share(invitation: Invitation): void {
    if (this.host.share) {
      this.host.share({ ...invitation, imageUrl: new URL(INVITATION_PICTURE, location.href).href }, () => {});
      return;
    }
    // Leaves out the rest of the page's address, because it may contain the player's token.
    const link = new URL(`?${invitation.query}`, location.origin + location.pathname);
    this.copyToClipBoard(link.href, (isCopied) =>
      PopMgr.Ins.show(isCopied ? '链接已复制，快发给好友吧！' : '链接复制失败'),
    );
  }

  override cmd(command: HostCommand, done: (answer: unknown) => void = () => {}): void {
    this.host.cmd(command, done);
  }

  override checkText(text: string, done: (isAccepted: boolean) => void): void {
    if (this.host === noHost) super.checkText(text, done);
    else
      this.cmd({ type: CmdType.CheckText, data: text }, (answer) =>
        done((answer as { result?: unknown } | undefined)?.result === CMD_RESULT.Success),
      );
  }

  override copyToClipBoard(text: string, done: (isCopied: boolean) => void): void {
    done(this.copyWithDomInput(text));
  }

  override restart(): void {
    if (this.isRestarting) return;
    this.isRestarting = true;
    void this.reloadWhenOnline();
  }

  /** Whether the page on the server no longer contains the stamp of the running release. */
  override async isOutdated(): Promise<boolean> {
    const releaseStamp = document.querySelector<HTMLMetaElement>('meta[name=release]')?.content;
    const page = await fetchPage();
    return Boolean(releaseStamp && page && !page.includes(releaseStamp));
  }

  override exitGame(): void {
    engine.stop();
  }

  /** Waits for the network before reloading. Otherwise the browser would replace the game with an error page. */
  private async reloadWhenOnline(): Promise<void> {
    while (!(await fetchPage())) {
      PopMgr.Ins.show('网络连接失败，正在重试');
      await new Promise<void>((done) => clock.after(RELOAD_RETRY_INTERVAL, done));
    }
    location.reload();
  }

  private copyWithDomInput(text: string): boolean {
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

/** Returns the page that the server delivers now; null if it can't be reached. */
const fetchPage = (): Promise<string | null> =>
  fetch(location.href, { cache: 'no-store' }).then(
    (answer) => (answer.ok ? answer.text() : null),
    () => null,
  );
