import { UIMgr } from '#core/manager/UIMgr';
import { BaseView } from '#core/view/BaseView';
import { RefClass } from '#engine/base/ClassUtils';
import { engine } from '#engine/frame/Engine';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import { type Tween, tween } from '#engine/tween/Tween';
import type { GameSpine } from '#extension/component/GameSpine';
import type { MathLabel } from '#extension/component/MathLabel';
import { UILayerType } from '#extension/view/layers';
import { CampaignMenuState } from '../menuStates';
import { PrefabEffectBase } from './PrefabEffectBase';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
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

const SIZE = 0.8;

/** So far below the upper edge it leaves the titles of windows in sight. */
const BELOW_TITLES = 226;

/** Tells how the fight capacity has changed, and counts it up or down. */
@RefClass
export class FightUpEffect extends PrefabEffectBase<FightChange> {
  plate: GameSpine | null = null;
  /** What is written on the plate. */
  fightUpGroup: Node | null = null;
  changeFightNum: Label | null = null;
  totalFightNum: MathLabel | null = null;
  private motion: Tween | null = null;
  private begin = () => {};
  private done = () => {};
  private isWaiting = false;
  private isFromHome = false;
  /** The window over which it is told. */
  private below: BaseView | null = null;

  override play(change: FightChange, done: () => void): void {
    this.done = done;
    this.begin = () => this.tell(change, done);
    this.isFromHome = this.isAtHome;
    if (!this.isWaiting) this.begin();
  }

  /**
   * The news comes before the panel that celebrates its cause, and begins anew when that has closed. Whoever goes back to the
   * fight wants to see that, and a window that comes has something else to tell.
   */
  override update(): void {
    const { screen } = this;
    const isWaiting = screen?.isCelebration === true;
    if ((this.isAtHome && !this.isFromHome) || (!isWaiting && this.isCovered(screen))) {
      this.motion?.stop();
      this.done();
      return;
    }
    if (isWaiting === this.isWaiting) return;
    this.isWaiting = isWaiting;
    this.node.renderable = !isWaiting;
    if (isWaiting) this.motion?.stop();
    else this.begin();
  }

  /** Not by what was there before, and shows again. */
  private isCovered(screen: BaseView | null): boolean {
    const { below } = this;
    if (this.isWaiting || screen === below) return false;
    this.below = screen;
    return screen !== null && (below === null || UIMgr.Ins.isOpen(below.name));
  }

  private get isAtHome(): boolean {
    return CampaignMenuState.isShown && !this.screen;
  }

  private get screen(): BaseView | null {
    const top = UIMgr.Ins.getTopView(UILayerType.View);
    return top instanceof BaseView ? top : null;
  }

  /** The view may name a place, and make it as small as the room there. */
  private takePlace(): void {
    const page = UIMgr.Ins.getTopView(UILayerType.FullScreen);
    const plate = (this.screen ?? (page instanceof BaseView ? page : null))?.strengthPlate;
    const { x, y } = plate?.toWorld(0, 0) ?? { x: 0, y: engine.viewport.height / 2 - BELOW_TITLES };
    const place = this.node.parent!.toLocal(x, y);
    this.node.setPosition(place.x, place.y);
    this.node.scale = SIZE * (plate?.scale ?? 1);
  }

  private tell({ change, total }: FightChange, done: () => void): void {
    const { plate, fightUpGroup: group, changeFightNum, totalFightNum } = this;
    if (!plate || !group || !changeFightNum || !totalFightNum) return;
    this.below = this.screen;
    this.takePlace();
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
