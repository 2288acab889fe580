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
  /** Negative if the 战力 has fallen. */
  readonly change: number;
  readonly total: number;
}

const gainColor = 0xc8ff7a;
const lossColor = 0xff8a7a;

const SIZE = 0.8;

/** Distance from the upper edge of the screen, at which the titles of windows stay visible. */
const BELOW_TITLES = 226;

/** Shows how much the 战力 has changed, and counts it up or down. */
@RefClass
export class FightUpEffect extends PrefabEffectBase<FightChange> {
  plate: GameSpine | null = null;
  /** Texts on the plate. */
  fightUpGroup: Node | null = null;
  changeFightNum: Label | null = null;
  totalFightNum: MathLabel | null = null;
  private motion: Tween | null = null;
  private begin = () => {};
  private done = () => {};
  private isWaiting = false;
  private isFromHome = false;
  /** View above which the effect is shown. */
  private below: BaseView | null = null;

  override play(change: FightChange, done: () => void): void {
    this.done = done;
    this.begin = () => this.tell(change, done);
    this.isFromHome = this.isAtHome;
    if (!this.isWaiting) this.begin();
  }

  /**
   * Hides the effect while a celebration view is open, and starts it again after that. Ends it when the player returns
   * to the home screen or another view opens.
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

  /** Whether a new view covers the effect. Views that were already open before don't count. */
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

  /** Moves the effect to the node `strengthChangeNode` of the current view, if there is one, and uses its scale. */
  private takePlace(): void {
    const page = UIMgr.Ins.getTopView(UILayerType.FullScreen);
    const plate = (this.screen ?? (page instanceof BaseView ? page : null))?.strengthChangeNode;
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
