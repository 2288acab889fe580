import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';

interface TipsData {
  tipStr: string;
  comfirmCB: () => void;
  cancelCB?: () => void;
  isClickMaskerToClose?: boolean;
}

/** Question dialog during the login. Closes before it calls the chosen callback. */
@RefClass
export class MaintainedTipsDialogView extends BasePanel<TipsData> {
  override readonly skinName = 'login/prefabs/view/login/maintainedTipsDialogView';
  private data: TipsData | undefined;

  override initRunData(data: TipsData): void {
    this.data = data;
    this.label('lb_tip').string = data.tipStr;
    this.isClickMaskerToClose = data.isClickMaskerToClose ?? false;
  }

  override addEvents(): void {
    this.onTap('btn_confirm', () => this.closeAndCall(this.data?.comfirmCB));
    this.onTap('btn_cancel', () => this.closeAndCall(this.data?.cancelCB));
  }

  private closeAndCall(callback?: () => void): void {
    this.close();
    callback?.();
  }
}
