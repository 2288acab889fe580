import { TimerManager } from '#core/time/TimerManager';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import { tween } from '#engine/tween/Tween';
import { BtnEventType } from '#extension/component/GameButton';
import { CanyonEventType, CanyonModule } from '../CanyonModule';
import { CanyonProxy } from '../CanyonProxy';
import { CanyonBuffItem } from './CanyonBuffItem';

export interface CanyonSelectBuffViewVo {
  /** Whether the player can take all talents at once. Used after a sweep, which pays many of them. */
  readonly isShowQuickSelectBtn?: boolean;
}

const CELL_NAMES = ['item01', 'item02', 'item03'] as const;
const MIDDLE_INDEX = 1;

/** Lets the player choose one of three talents. If they take too long, the server chooses the middle one. */
@RefClass
export class CanyonSelectBuffView extends BasePanel<CanyonSelectBuffViewVo> {
  override readonly skinName = 'canyon/prefabs/view/canyon_select_buff_view';
  override darkAlpha = 0;
  override isClickMaskerToClose = false;
  private chosenIndex = MIDDLE_INDEX;
  /** Ids of the talents that the cells show. */
  private shownIds = '';

  override addEvents(): void {
    this.onTap('comfirm_btn', this.confirm);
    this.onTap('quick_get_btn', () => CanyonProxy.Ins.ChooseBuffByOneKeyRequest([], this.lockButton('quick_get_btn')));
    for (const [i, name] of CELL_NAMES.entries()) {
      this.listen(this.getButton(name), BtnEventType.OnTouchTap, () => this.select(i));
    }
    this.listen(CanyonModule.Ins, CanyonEventType.BuffUpdate, this.showChoices);
    this.runEvery(1, this.updateCountdown);
  }

  override updateView({ isShowQuickSelectBtn = true }: CanyonSelectBuffViewVo = {}): void {
    this.node('quick_get_btn').active = this.node('quick_get_tip_lb').active = isShowQuickSelectBtn;
    this.shownIds = '';
    this.showChoices();
  }

  /** Shows the next offer as soon as a talent has been chosen. Closes the view if there is none. */
  private showChoices(): void {
    const { buffPool } = CanyonModule.Ins;
    const joinedIds = Array.from(buffPool, ({ id }) => id).join();
    if (!joinedIds) this.close();
    if (!joinedIds || joinedIds === this.shownIds) return;
    this.shownIds = joinedIds;
    for (const [i, info] of buffPool.entries()) this.component(CELL_NAMES[i], CanyonBuffItem).data = { info };
    this.select(MIDDLE_INDEX);
    this.updateCountdown();
  }

  private select(index: number): void {
    this.chosenIndex = index;
    for (const [i, name] of CELL_NAMES.entries()) {
      const cell = this.component(name, CanyonBuffItem);
      cell.choose_eff.active = i === index;
      tween(cell.node)
        .to(0.12, { scale: i === index ? 1.08 : 1 }, { easing: 'outBack' })
        .ownedBy(cell.node)
        .start();
    }
  }

  private confirm(): void {
    const { id } = CanyonModule.Ins.buffPool[this.chosenIndex] ?? {};
    CanyonProxy.Ins.ChooseBuffRequest({ id }, [], this.lockButton('comfirm_btn'));
  }

  private updateCountdown(): void {
    const secondsLeft = Math.max(0, Math.ceil(CanyonModule.Ins.choiceDeadline - TimerManager.Ins.getServerTime(false)));
    this.label('auto_select_tip_lb').string = `${secondsLeft}秒后自动选择`;
  }
}
