import { UIMgr } from '#core/manager/UIMgr';
import { BaseView } from '#core/view/BaseView';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Point } from '#engine/scene/Place';
import type { Label } from '#engine/text/Label';
import { type Tween, tween } from '#engine/tween/Tween';
import type { GameSpine } from '#extension/component/GameSpine';
import type { MathLabel } from '#extension/component/MathLabel';
import { UILayerType } from '#extension/view/layers';
import { CampaignMenuState } from '../menuStates';
import { PrefabEffectBase } from './PrefabEffectBase';

declare module '#engine/layout/Parts' {
  interface Parts {
    FightUpEffect: FightUpEffect;
  }
}

export interface FightChange {
  /** Negative when the capacity fell. */
  readonly change: number;
  readonly total: number;
}

const gainColor = 0xc8ff7a;
const lossColor = 0xff8a7a;

/** Tells how the fight capacity has changed, and counts it up or down. */
@RefClass
export class FightUpEffect extends PrefabEffectBase<FightChange> {
  plate: GameSpine | null = null;
  /** What is written on the plate. */
  fightUpGroup: Node | null = null;
  changeFightNum: Label | null = null;
  totalFightNum: MathLabel | null = null;
  private motion: Tween | null = null;
  /** Where it plays on most screens. */
  private home: Point | null = null;
  private begin = () => {};
  private done = () => {};
  private isWaiting = false;
  private isFromHome = false;

  override play(change: FightChange, done: () => void): void {
    this.done = done;
    this.begin = () => this.tell(change, done);
    this.isFromHome = this.isAtHome;
    if (!this.isWaiting) this.begin();
  }

  /**
   * The news comes before the panel that celebrates its cause, and begins anew when that has closed. Whoever goes back to the
   * fight wants to see that.
   */
  override update(): void {
    if (this.isAtHome && !this.isFromHome) {
      this.motion?.stop();
      this.done();
      return;
    }
    const isWaiting = this.screen?.isCelebration === true;
    if (isWaiting === this.isWaiting) return;
    this.isWaiting = isWaiting;
    this.node.renderable = !isWaiting;
    if (isWaiting) this.motion?.stop();
    else this.begin();
  }

  private get isAtHome(): boolean {
    return CampaignMenuState.isShown && !this.screen;
  }

  private get screen(): BaseView | null {
    const top = UIMgr.Ins.getTopView(UILayerType.View);
    return top instanceof BaseView ? top : null;
  }

  private findPlace(): Point {
    const { node } = this;
    this.home ??= { x: node.x, y: node.y };
    const plate = this.screen?.strengthPlate;
    if (!plate) return this.home;
    const { x, y } = plate.toWorld(0, 0);
    return node.parent!.toLocal(x, y);
  }

  private tell({ change, total }: FightChange, done: () => void): void {
    const { plate, fightUpGroup: group, changeFightNum, totalFightNum } = this;
    if (!plate || !group || !changeFightNum || !totalFightNum) return;
    const { x, y } = this.findPlace();
    this.node.setPosition(x, y);
    this.motion?.stop();
    plate.play('ui_zhanlitisheng_1_02', false, true);
    changeFightNum.string = change < 0 ? String(change) : `+${change}`;
    changeFightNum.color = change < 0 ? lossColor : gainColor;
    totalFightNum.tempValue = total - change;
    group.opacity = 0;
    this.motion = tween(group)
      .delay(0.15)
      .to(0.1, { opacity: 255 })
      .parallel(tween(totalFightNum).to(0.7, { tempValue: total }, { easing: 'outCubic' }))
      .delay(0.55)
      .to(0.2, { opacity: 0 })
      .call(done)
      .start();
  }
}
