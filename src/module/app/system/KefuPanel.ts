import { SDKMgr } from '#core/sdk/SDKMgr';
import { PopMgr } from '#core/tip/PopMgr';
import { BasePanel } from '#core/view/BasePanel';
import { PerformType } from '#define/PerformType';
import { RefClass } from '#engine/base/ClassUtils';
import { Label } from '#engine/text/Label';
import type { BtnEventType, GameButton } from '#extension/component/GameButton';

/**
 * Contacts of the customer service. Each row consists of a remote setting, whose text is "name,info", and a button that
 * copies the info.
 */
const CONTACT_ROWS = [
  [PerformType.KefuInfo0, 'btn_copy'],
  [PerformType.KefuInfo1, 'btn_copy2'],
] as const;

/** Shows how to contact the customer service. */
@RefClass
export class KefuPanel extends BasePanel {
  override readonly skinName = 'player/prefabs/KefuPanel';

  override initRunData(): void {
    CONTACT_ROWS.forEach(([type, button], row) => {
      const [name, info = ''] = String(SDKMgr.Ins.getPerformConfig(type, '')).split(',');
      this.label(`lb_name${row}`).string = name;
      this.label(`lb_info${row}`).string = info;
      const { node } = this.getButton(button);
      node.active = SDKMgr.Ins.sdk.supports('copyToClipBoard');
      node.find('text')!.getComponent(Label)!.string = `复制${name}`;
    });
  }

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    for (const [, button] of CONTACT_ROWS) this.onTap(button, this.copyContact);
  }

  private copyContact(_type: BtnEventType, [{ node }]: [GameButton]): void {
    const row = CONTACT_ROWS.findIndex(([, button]) => button === node.name);
    SDKMgr.Ins.sdk.copyToClipBoard(this.label(`lb_info${row}`).string, (isCopied) =>
      PopMgr.Ins.show(isCopied ? '复制成功' : '复制失败'),
    );
  }
}
