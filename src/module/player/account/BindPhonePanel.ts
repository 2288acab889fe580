/*
 * Checks what the player typed, then asks the binding service either to send a code or to bind the
 * phone. Both requests go through sendRequest, which runs a success callback for code 200 and
 * otherwise shows a reason. A successful binding is passed on to PlayerModule, and the panel
 * closes.
 */
import { ListView } from '#component/list/ListView';
import { ConstLO } from '#config/tables/constant';
import { PopMgr } from '#core/tip/PopMgr';
import { GeneralConfig } from '#core/utils/GeneralConfig';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import { EditBox } from '#engine/form/EditBox';
import { clock } from '#engine/frame/Clock';
import { PlayerModule } from '../PlayerModule';
import { type BindingAnswer, requestPhoneBinding } from '../phoneBinding';

/** Seconds before another code can be requested. */
const RESEND_INTERVAL = 60;
/**
 * Accepts exactly eleven digits starting with 1, with no spaces or country prefix. Callers pass
 * text that getInputText has trimmed.
 */
const isPhoneNumber = (text: string): boolean => /^1\d{10}$/.test(text);

/** Binds the account to a phone number. The player has to enter a code that was sent to this number. */
@RefClass
export class BindPhonePanel extends BasePanel {
  /** Time of the last code request, in epoch milliseconds. */
  static lastSendDt = 0;
  override readonly skinName = 'player/prefabs/bindPhonePanel';

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.onTap('btn_sendCode', this.sendCode);
    this.onTap('btn_bind', this.bind);
  }

  override updateView(): void {
    const rewards = ConstLO.value('BindPhoneRewards');
    this.component('list_rewards', ListView).dataProvider = GeneralConfig.convertRewardList(rewards);
  }

  private getInputText(name: string): string {
    return this.component(name, EditBox).string.trim();
  }

  private sendCode(): void {
    const phone = this.getInputText('et_phone');
    // Rounds up, so 12.3 seconds after the last code 47.7 becomes 48, and from 60 seconds on the
    // result is 0 or less and the request may go out. The time is static, so opening a new panel
    // doesn't restart the wait.
    const secondsLeft = Math.ceil(RESEND_INTERVAL - (clock.now() - BindPhonePanel.lastSendDt) / 1000);
    if (!isPhoneNumber(phone)) PopMgr.Ins.showReason('请输入正确的手机号');
    else if (secondsLeft > 0) PopMgr.Ins.showReason(`请${secondsLeft}秒后再试`);
    else this.sendRequest({ type: 'send_code', phone }, () => this.onCodeSent());
  }

  private onCodeSent(): void {
    // The wait starts only on success, so a refused request can be repeated at once.
    BindPhonePanel.lastSendDt = clock.now();
    PopMgr.Ins.show('验证码已发送');
  }

  private bind(): void {
    const close = this.whileShown(this.close);
    // The field names must keep the order of the destructured variables.
    const [name, phone, code] = ['et_name', 'et_phone', 'et_code'].map((field) => this.getInputText(field));
    if (!name) PopMgr.Ins.showReason('请输入姓名');
    else if (!isPhoneNumber(phone)) PopMgr.Ins.showReason('请输入正确的手机号');
    else if (!code) PopMgr.Ins.showReason('请输入验证码');
    else this.sendRequest({ type: 'bind', name, phone, code }, () => this.onBound(close));
  }

  private onBound(close: () => void): void {
    // The setter also dispatches BindPhoneStatusUpdate, which tells listeners about the binding
    // before the panel closes.
    PlayerModule.Ins.hasBindPhone = true;
    PopMgr.Ins.show('绑定成功，奖励将通过邮件发放');
    close();
  }

  private sendRequest(params: Record<string, string>, onSuccess: () => void): void {
    requestPhoneBinding(({ code, msg }: Partial<BindingAnswer>) => {
      // `||` also replaces an empty msg, so the player never sees a blank reason.
      if (code === 200) onSuccess();
      else PopMgr.Ins.showReason(msg || '操作失败，请稍后再试');
    }, params);
  }
}
