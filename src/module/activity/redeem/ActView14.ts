import { AgentMgr } from '#core/agent/AgentMgr';
import { GameHttp } from '#core/agent/GameHttp';
import { HostType } from '#core/agent/HostType';
import { parseJsonAnswer } from '#core/agent/parseJsonAnswer';
import { MsgUtils } from '#core/tip/MsgUtils';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import { EditBox } from '#engine/form/EditBox';
import { toParams } from '#extension/http/HttpMgr';
import { PlayerModule } from '../../player/PlayerModule';

/** Minimum seconds between two requests. */
const REQUEST_INTERVAL = 5;

interface CodeAnswer {
  readonly success: number;
  readonly msg: string;
}

/** Redeems gift codes. Their rewards come by mail. */
@RefClass
export class ActView14 extends BasePanel {
  override readonly skinName = 'activity/prefabs/views/ActView14';
  private lockTimer = 0;

  private get editBox(): EditBox {
    return this.component('editBox', EditBox);
  }

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.onTap('btn_ope', this.onbtnTap);
  }

  override removeEvents(): void {
    super.removeEvents();
    this._unlockBtn();
  }

  onbtnTap(): void {
    const text = this.editBox.string;
    if (this.lockTimer) MsgUtils.Ins.addMidMsg('请求中，请稍后再试');
    else if (!text) MsgUtils.Ins.addMidMsg('请输入内容');
    else this.redeem(text.replace(' ', ''));
  }

  private redeem(code: string): void {
    this._lockBtn();
    const params = toParams({
      action: 'get_code',
      player_id: PlayerModule.Ins.playerInfo?.playerId ?? '',
      code_id: code,
      platform: AgentMgr.Ins.platform,
      area: AgentMgr.Ins.selectServer?.s_id ?? '',
    });
    const clear = this.whileShown(() => {
      this.editBox.string = '';
    });
    GameHttp.get(HostType.ExchangeCode, params, (error, text) => {
      const answer = error ? undefined : parseJsonAnswer<CodeAnswer>(text);
      MsgUtils.Ins.addMidMsg(messageFor(answer));
      // Keeps the code in the field if the answer was lost, so that the player can try again.
      if (answer) clear();
    });
  }

  _lockBtn(): void {
    this._unlockBtn();
    this.lockTimer = this.runLater(REQUEST_INTERVAL, () => {
      this.lockTimer = 0;
    });
  }

  _unlockBtn(): void {
    if (this.lockTimer) this.stopTimer(this.lockTimer);
    this.lockTimer = 0;
  }
}

function messageFor(answer: Partial<CodeAnswer> | undefined): string {
  if (!answer) return '网络异常，请稍后再试';
  return answer.success === 1 ? '兑换成功' : (answer.msg ?? '兑换失败');
}
