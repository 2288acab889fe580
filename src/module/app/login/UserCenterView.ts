import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { AgentEventType } from '#core/agent/AgentEventType';
import { AgentMgr } from '#core/agent/AgentMgr';
import type { LoginSecret } from '#core/agent/Credentials';
import { removeUrlAccount } from '#core/agent/urlAccount';
import { PopMgr } from '#core/tip/PopMgr';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import { EditBox } from '#engine/form/EditBox';
import type { AccountEntry } from './AccountItem';

/** Signs in with a typed account, or with one of this device. A new name creates a new account. */
@RefClass
export class UserCenterView extends BasePanel {
  override readonly skinName = 'login/prefabs/view/login/userCenterView';

  private get accountList(): ScrollerListComponent {
    return this.component('list_accounts', ScrollerListComponent);
  }

  override initRunData(): void {
    const agent = AgentMgr.Ins;
    const entries = agent.deviceAccounts.map(
      (name): AccountEntry => ({ name, canLoginDirectly: agent.hasCredentials(name) }),
    );
    const [lastAccount] = entries;
    // Only a name that the player has typed is filled in, not one that the client has generated.
    this.component('eb_account', EditBox).string = lastAccount && !lastAccount.canLoginDirectly ? lastAccount.name : '';
    this.component('eb_password', EditBox).string = '';
    this.accountList.dataProvider = entries;
    this.node('gp_accounts').active = entries.length > 0;
  }

  override addEvents(): void {
    this.onRowTap('list_accounts', this.selectAccount);
    this.onTap('btn_close', this.close);
    this.onTap('btn_login', this.loginWithInput);
    this.listen(AgentMgr.Ins, AgentEventType.LoginPhpSuccess, this.close);
  }

  private selectAccount({ name, canLoginDirectly }: AccountEntry): void {
    if (canLoginDirectly) this.login(name);
    else this.component('eb_account', EditBox).string = name;
  }

  private loginWithInput(): void {
    const account = this.component('eb_account', EditBox).string.trim();
    const password = this.component('eb_password', EditBox).string;
    if (!account) PopMgr.Ins.showReason('请输入账号');
    else if (password) this.login(account, { password });
    else if (AgentMgr.Ins.hasCredentials(account)) this.login(account);
    else PopMgr.Ins.showReason('请输入密码');
  }

  private login(account: string, proof?: LoginSecret): void {
    removeUrlAccount();
    AgentMgr.Ins.login(account, proof);
  }
}
