import { ColorCostBtnComponent } from '#component/widget/ColorCostBtnComponent';
import { BTN_COLOR } from '#define/Button';
import type { OnEnd } from '#extension/socket/ProtoInfo';
import { CommonModule } from '../../common/CommonModule';
import { EntityDataLoader, EntityGetWayType } from '../../entity/EntityDataLoader';
import { watchAmount } from '../../entity/entityStores';
import { type Costume, CostumeState } from './Costume';
import { CostumePanel } from './CostumePanel';
import { hasSeenCostume, markCostumesSeen } from './seenCostumes';

const { weared, actived, canActive } = CostumeState;

/** Lets the player look at the costumes of a hero or the leader, buy them and put them on. */
export abstract class WardrobePanel<D = unknown> extends CostumePanel<D> {
  protected abstract activateCostume(code: number, onEnd: OnEnd): void;
  /** Puts on a costume. `code` 0 is the initial look. */
  protected abstract wearCostume(code: number, onEnd: OnEnd): void;
  /** Called when the player has seen new costumes, so that red dots can go out. */
  protected abstract onCostumesSeen(): void;

  override addEvents(): void {
    super.addEvents();
    this.onTap('operateBtn', this._onOperateBtnClick);
    const prices = this.costumes.flatMap(({ costs }) => costs);
    for (const [type, code] of prices)
      this.addCleanup(watchAmount(type, code, () => this.runOnNextFrame(this.refreshCostumes)));
  }

  override show(): void {
    super.show();
    const newCostumes = this.costumes.filter(({ code, state }) => state === canActive && !hasSeenCostume(code));
    if (newCostumes.length === 0) return;
    markCostumesSeen(newCostumes.map(({ code }) => code));
    this.onCostumesSeen();
  }

  protected override showCostume(costume: Costume): void {
    super.showCostume(costume);
    this.updateBtnState(costume);
  }

  protected updateBtnState({ state, costs: [price] }: Costume): void {
    const button = this.component('operateBtn', ColorCostBtnComponent);
    const isOwned = state === weared || state === actived;
    button.cost = isOwned || !price ? null : { type: price[0], code: price[1], num: price[2] };
    if (state === weared) button.setData({ color: BTN_COLOR.GRAY, label: '已穿戴' });
    else if (state === actived) button.setData({ color: BTN_COLOR.YELLOW, label: '穿戴' });
    else button.setData({ color: state === canActive ? BTN_COLOR.BLUE : BTN_COLOR.GRAY, label: '激活' });
  }

  private _onOperateBtnClick(): void {
    const { code, state, costs, isClassic } = this.costumes[this.chosenIndex];
    if (state === weared) return;
    if (state === actived) this.wearCostume(isClassic ? 0 : code, this.lockButton('operateBtn'));
    else if (EntityDataLoader.Ins.checkEnough(costs, true, EntityGetWayType.Panel)) {
      // Asks for confirmation, because many costumes cost all that a player has saved.
      CommonModule.Ins.showCommonTip({
        cost: costs,
        costTips: '，激活这身新装？',
        clickCB: ({ type }) => type === 1 && this.activateCostume(code, this.lockButton('operateBtn')),
      });
    }
  }
}
