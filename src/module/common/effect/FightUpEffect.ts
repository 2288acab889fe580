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

export interface FightCapChange {
  /** Negative if the strength has fallen. */
  readonly change: number;
  readonly total: number;
}

const GAIN_COLOR = 0xc8ff7a;
const LOSS_COLOR = 0xff8a7a;

const BASE_SCALE = 0.8;

/** Distance of the effect from the upper edge of the screen. The titles of windows stay visible above the effect. */
const TOP_DISTANCE = 226;

/** Shows how much the strength has changed, and counts it up or down. */
@RefClass
export class FightUpEffect extends PrefabEffectBase<FightCapChange> {
  plate: GameSpine | null = null;
  /** Texts on the plate. */
  fightUpGroup: Node | null = null;
  changeFightNum: Label | null = null;
  totalFightNum: MathLabel | null = null;
  private countTween: Tween | null = null;
  private restart = () => {};
  private onEnd = () => {};
  private isPaused = false;
  private isFromHome = false;
  /** View above which the effect is shown. */
  private viewBelow: BaseView | null = null;

  override play(change: FightCapChange, done: () => void): void {
    this.onEnd = done;
    this.restart = () => this.startAnimation(change, done);
    this.isFromHome = this.isAtHome;
    if (!this.isPaused) this.restart();
  }

  /**
   * Hides the effect while a view with `isCelebration` is open, and restarts it afterwards. Ends the effect when the
   * player returns to the home screen or opens another view.
   */
  override update(): void {
    const { topView } = this;
    const isPaused = topView?.isCelebration === true;
    if ((this.isAtHome && !this.isFromHome) || (!isPaused && this.isCovered(topView))) {
      this.countTween?.stop();
      this.onEnd();
      return;
    }
    if (isPaused === this.isPaused) return;
    this.isPaused = isPaused;
    this.node.renderable = !isPaused;
    if (isPaused) this.countTween?.stop();
    else this.restart();
  }

  /** Whether a new view covers the effect. Views that were already open before don't count. */
  private isCovered(topView: BaseView | null): boolean {
    const { viewBelow } = this;
    if (this.isPaused || topView === viewBelow) return false;
    this.viewBelow = topView;
    return topView !== null && (viewBelow === null || UIMgr.Ins.isOpen(viewBelow.name));
  }

  private get isAtHome(): boolean {
    return CampaignMenuState.isShown && !this.topView;
  }

  private get topView(): BaseView | null {
    const openView = UIMgr.Ins.getTopView(UILayerType.View);
    return openView instanceof BaseView ? openView : null;
  }

  /** Moves the effect to the node `strengthChangeNode` of the current view, if there is one, and uses its scale. */
  private updatePosition(): void {
    const fullScreenView = UIMgr.Ins.getTopView(UILayerType.FullScreen);
    const plate = (this.topView ?? (fullScreenView instanceof BaseView ? fullScreenView : null))?.strengthChangeNode;
    const { x, y } = plate?.toWorld(0, 0) ?? { x: 0, y: engine.viewport.height / 2 - TOP_DISTANCE };
    const position = this.node.parent!.toLocal(x, y);
    this.node.setPosition(position.x, position.y);
    this.node.scale = BASE_SCALE * (plate?.scale ?? 1);
  }

  private startAnimation({ change, total }: FightCapChange, done: () => void): void {
    const { plate, fightUpGroup: group, changeFightNum, totalFightNum } = this;
    if (!plate || !group || !changeFightNum || !totalFightNum) return;
    this.viewBelow = this.topView;
    this.updatePosition();
    this.countTween?.stop();
    plate.play('ui_zhanlitisheng_1_02', false, true);
    changeFightNum.string = change < 0 ? String(change) : `+${change}`;
    changeFightNum.color = change < 0 ? LOSS_COLOR : GAIN_COLOR;
    totalFightNum.tempValue = total - change;
    group.opacity = 0;
    this.countTween = tween(group)
      .delay(0.15)
      .to(0.1, { opacity: 255 })
      .parallel(tween(totalFightNum).to(0.7, { tempValue: total }, { easing: 'outCubic' }))
      .delay(0.55)
      .to(0.2, { opacity: 0 })
      .call(done)
      .start();
  }
}
