import { FOOD } from '#config/food';
import { BaseView } from '#core/view/BaseView';
import { AudioConfig } from '#define/AudioConfig';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { GameSpine } from '#extension/component/GameSpine';
import { RewardGrid } from '../common/reward/RewardGrid';
import { EntityDataLoader } from '../entity/EntityDataLoader';
import type { ExchangeYields } from './touchModule';

/** Rewards of each food exchange. */
@RefClass
export class TouchGoldRewardView extends BaseView<ExchangeYields> {
  override readonly skinName = 'touchGold/prefabs/touchGoldRewardView';
  override openSound = AudioConfig.Reward;
  override ignoreWidgetTopAdjust = true;
  override ignoreWidgetBottomAdjust = true;

  /** Empty, because all nodes have their own entrance animations. */
  override get animatedNodes(): readonly Node[] {
    return [];
  }

  private get grid(): RewardGrid {
    return this.component('rewards', RewardGrid);
  }

  override addEvents(): void {
    this.onTap('bg', this.showAllOrClose);
  }

  override updateView(yields: ExchangeYields): void {
    const { grid } = this;
    const [type, code] = FOOD;
    const { entites } = EntityDataLoader.Ins.getRewardList(yields.map(({ num }) => ({ type, code, num })));
    grid.reset();
    grid.add(
      entites,
      yields.map(({ rate = 100 }) => rate / 100),
    );
  }

  override show(): void {
    this.component('title_effect', GameSpine).play('ui_gongxihuode_1_01', false, true);
  }

  override onClose(): void {
    this.grid.playing = false;
  }

  /** Shows all rewards at once on the first tap, and closes the view on the next. */
  private showAllOrClose(): void {
    if (this.grid.playing) this.grid.showAll();
    else this.close();
  }
}
