import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import { type Tween, tween } from '#engine/tween/Tween';
import { BaseComponent } from '#extension/component/BaseComponent';
import { HangUpModule, HangUpModuleEventType } from '../HangUpModule';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    CoinPanel: CoinPanel;
  }
}

/** Shows the reward of a won wave below the player's currencies. */
@RefClass
export class CoinPanel extends BaseComponent {
  gp_addPanel: Node | null = null;
  lb_addcoin: Label | null = null;
  private animation: Tween | null = null;

  override onEnable(): void {
    this.listen(HangUpModule.Ins, HangUpModuleEventType.CollectCoin, this.onCollectCoinEvent);
    this.resetAddCoinPanel();
  }

  private onCollectCoinEvent(_type: HangUpModuleEventType, [flag, amount = 0]: [flag: number, amount?: number]): void {
    if (flag === 1) this.openAddPanel(amount);
    else this.closeAddPanel();
  }

  private openAddPanel(amount: number): void {
    if (this.lb_addcoin) this.lb_addcoin.string = `+${NumberFormatUtils.formatNumStyle1(amount)}`;
    this.scaleTo(0.4, 1, 0.18);
  }

  private closeAddPanel(): void {
    if (this.gp_addPanel?.active) this.scaleTo(1, 0, 0.12);
  }

  private resetAddCoinPanel(): void {
    this.animation?.stop();
    if (this.gp_addPanel) this.gp_addPanel.active = false;
  }

  private scaleTo(from: number, to: number, seconds: number): void {
    const { gp_addPanel: panel } = this;
    if (!panel) return;
    this.animation?.stop();
    panel.active = true;
    panel.scale = from;
    this.animation = tween(panel)
      .to(seconds, { scale: to }, { easing: to > from ? 'outBack' : 'inQuad' })
      .call(() => {
        panel.active = to > 0;
      })
      .ownedBy(this)
      .start();
  }
}
