import { ColorCostBtnComponent } from '#component/widget/ColorCostBtnComponent';
import type { GrowthStep } from '#config/growth/GrowthStep';
import { type EntityTriple, toRecord } from '#config/schema/entities';
import { AudioConfig } from '#define/AudioConfig';
import { BTN_COLOR } from '#define/Button';
import { RefClass } from '#engine/base/ClassUtils';
import { AudioMgr } from '#extension/audio/AudioMgr';
import type { CostTipsComponent } from '../common/widget/CostTipsComponent';
import { EntityDataLoader } from '../entity/EntityDataLoader';
import '../common/widget/CostTipsComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    GrowthButton: GrowthButton;
  }
}

interface StepOptions {
  oneLevelLabel?: string;
  /** Colour of the button if the next step is a new rank and the player can't pay for it. */
  unaffordableSectionColor?: BTN_COLOR;
}

/**
 * Button that upgrades a hero, the leader or gear. Shows the next step. After a payment, the paid amount rises from the
 * button.
 */
@RefClass
export class GrowthButton extends ColorCostBtnComponent {
  costTips: CostTipsComponent | null = null;

  /**
   * Shows the next step of an upgrade. `labelForLevels` returns the button's label if the step consists of several
   * levels.
   */
  showStep(
    { kind, upLevel, cost, isBlocked }: GrowthStep,
    labelForLevels: (levels: number) => string,
    { oneLevelLabel = '升级', unaffordableSectionColor = BTN_COLOR.PURPLE }: StepOptions = {},
  ): void {
    this.countsEveryTap = kind === 'level';
    this.price = cost;
    const canPay = EntityDataLoader.Ins.checkEnough(cost);
    if (kind === 'section')
      this.setData({ color: canPay ? BTN_COLOR.PURPLE : unaffordableSectionColor, label: '进阶' });
    else if (kind === 'none') this.setData({ color: BTN_COLOR.YELLOW, label: '已满级' });
    else {
      const label = upLevel > 1 ? labelForLevels(upLevel) : oneLevelLabel;
      this.setData({ color: canPay && !isBlocked ? BTN_COLOR.YELLOW : BTN_COLOR.GRAY, label });
    }
  }

  /** Shows the cost of a step that isn't a level. The button is grey while the player can't pay. */
  showPrice(cost: readonly EntityTriple[], label: string, color = BTN_COLOR.YELLOW): void {
    this.price = cost;
    this.setData({ color: EntityDataLoader.Ins.checkEnough(cost) ? color : BTN_COLOR.GRAY, label });
  }

  /** Plays a sound and shows the paid cost. Used for steps after which no success panel opens. */
  showPaidWithSound(cost: readonly EntityTriple[]): void {
    AudioMgr.Ins.playSound(AudioConfig.Equip);
    this.showPaid(cost);
  }

  showPaid([price]: readonly EntityTriple[]): void {
    if (price) this.costTips?.play(toRecord(price));
  }
}
