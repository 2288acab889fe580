import { AgentEventType } from '#core/agent/AgentEventType';
import { AgentMgr } from '#core/agent/AgentMgr';
import { PopMgr } from '#core/tip/PopMgr';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import { EditBox } from '#engine/form/EditBox';

/** Signs in with an account that the player types. A new name makes a new account. */
@RefClass
export class UserCenterView extends BasePanel {
  override skinName = 'login/prefabs/view/login/userCenterView';

  override initRunData(): void {
    this.part('eb_account', EditBox).string = AgentMgr.Ins.getLastLoginAccount();
    this.part('eb_password', EditBox).string = '';
  }

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.onTap('btn_login', this.login);
    this.listen(AgentMgr.Ins, AgentEventType.LoginPhpSuccess, this.close);
  }

  private login(): void {
    const account = this.part('eb_account', EditBox).string.trim();
    const password = this.part('eb_password', EditBox).string;
    if (!account) PopMgr.Ins.show('请输入账号');
    else if (password) AgentMgr.Ins.login(account, { password });
    // Nobody has ever seen the password of an account that this device made.
    else if (AgentMgr.Ins.isKnown(account)) AgentMgr.Ins.login(account);
    else PopMgr.Ins.show('请输入密码');
  }
}
