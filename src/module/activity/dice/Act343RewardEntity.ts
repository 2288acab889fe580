/*
 * Shows the reward beside a cell of the board and lets the player tap it for details. `show`
 * stores the data and switches between two looks: a building picture, or an item icon with its
 * amount. The stored data later decides what a tap opens. One looping tween at a time, kept in
 * `driftTween`, gives the reward its idle motion, and `playBuildEff` adds a short effect on
 * arrival.
 */
import { EntityActionType } from '#component/item/entities';
import type { EntityRecord } from '#config/schema/entities';
import { UIMgr } from '#core/manager/UIMgr';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import { type Tween, tween } from '#engine/tween/Tween';
import { BaseComponent } from '#extension/component/BaseComponent';
import { BtnEventType, type GameButton } from '#extension/component/GameButton';
import type { GameSpine } from '#extension/component/GameSpine';
import type { GameSprite } from '#extension/component/GameSprite';
import { UILayerType } from '#extension/view/layers';
import { CommonRewardPreviewView } from '../../common/reward/CommonRewardPreviewView';
import { EntityDataLoader } from '../../entity/EntityDataLoader';

/**
 * Registers the component's name in the engine's type map, so that layouts can use it with type
 * checks.
 */
declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    Act343RewardEntity: Act343RewardEntity;
  }
}

export interface Act343RewardEntityVo {
  /**
   * The first entry is the one shown for a single item. With an empty list `show` leaves the
   * picture as it is.
   */
  readonly rewardList: readonly EntityRecord[];
  /** Picture of the building, or an empty text if there is none. A building gives one of several rewards. */
  readonly buildImgRes: string;
}

const ARRIVAL_ANIMATION = 'ui_fcdc_02';
const DRIFT_DISTANCE = 15;

/** Reward beside a cell of the board: a single item, or a building that gives one of several rewards. */
@RefClass
export class Act343RewardEntity extends BaseComponent {
  /** Seconds for which a building is animated when the player's figure arrives there. */
  static readonly ArrivalTime = 0.5;

  build_img: GameSprite | null = null;
  reward_gp: Node | null = null;
  item_icon: GameSprite | null = null;
  num_lb: Label | null = null;
  build_eff: GameSpine | null = null;
  button: GameButton | null = null;

  /**
   * The empty default makes `isBuild` false and a tap harmless before `show` has been called.
   */
  private vo: Act343RewardEntityVo = { rewardList: [], buildImgRes: '' };
  /**
   * Non-null while an idle tween is running, which keeps `show` from starting a second one.
   */
  private driftTween: Tween | null = null;

  get isBuild(): boolean {
    return this.vo.buildImgRes !== '';
  }

  show(vo: Act343RewardEntityVo): void {
    // Must come before the destructuring below, because `isBuild` is read from the stored data.
    this.vo = vo;
    const { build_img, reward_gp, item_icon, num_lb, isBuild } = this;
    const [first] = vo.rewardList;
    if (!build_img || !reward_gp || !item_icon || !num_lb || !first) return;
    build_img.node.active = isBuild;
    reward_gp.active = !isBuild;
    if (isBuild) {
      build_img.replace(`activity/ui/343/ui/${vo.buildImgRes}`);
      // `show` runs on every update of the view, so a running tween is kept. It changes only
      // `scaleX`, which leaves `scaleY` free for the arrival effect on the same node.
      this.driftTween ??= tween(build_img.node)
        .to(0.9, { scaleX: 1.04 })
        .to(0.9, { scaleX: 1 })
        .repeatForever()
        .start();
    } else {
      item_icon.replace(EntityDataLoader.Ins.getDataLoader(first)?.icon ?? '');
      // A missing amount counts as one and is shown as X1.
      num_lb.string = `X${NumberFormatUtils.formatNumStyle1(first.num ?? 1)}`;
      this.playDriftTw();
    }
  }

  override onEnable(): void {
    // The effect stays hidden until `playBuildEff` needs it.
    if (this.build_eff) this.build_eff.node.active = false;
    if (this.button) this.listen(this.button, BtnEventType.OnTouchTap, this.showRewards);
  }

  override onDisable(): void {
    this.driftTween?.stop();
    // Cleared as well as stopped, since `show` starts a tween only when the field is null.
    this.driftTween = null;
  }

  /** Plays the animation of the building. Called when the player's figure arrives there. */
  playBuildEff(): void {
    const { build_eff, build_img } = this;
    if (!build_eff || !build_img) return;
    build_eff.node.active = true;
    // The effect hides itself when it has played once, so nobody has to wait for it.
    build_eff.setCompleteListener(() => {
      build_eff.node.active = false;
    });
    build_eff.play(ARRIVAL_ANIMATION, false, true);
    // Stretches the building to 1.3 of its height and lets it spring back, 0.37 seconds in all,
    // which fits within `ArrivalTime`.
    tween(build_img.node).to(0.12, { scaleY: 1.3 }).to(0.25, { scaleY: 1 }, { easing: 'outBack' }).start();
  }

  private playDriftTw(): void {
    if (this.driftTween || !this.item_icon) return;
    // The moves are relative and cancel out, 15 one way and 15 back, so the icon doesn't wander
    // however often they repeat.
    this.driftTween = tween(this.item_icon.node)
      .by(1, { y: DRIFT_DISTANCE })
      .by(1, { y: -DRIFT_DISTANCE })
      .repeatForever()
      .start();
  }

  private showRewards(): void {
    const { rewardList } = this.vo;
    const [first] = rewardList;
    if (!this.isBuild) {
      // A single item shows its details next to this node, whose rectangle is passed in world
      // coordinates.
      EntityDataLoader.Ins.getDataLoader(first)?.showDetails(EntityActionType.Detial, this.node.worldRect());
      return;
    }
    // A building opens a list of all its possible rewards, with a note that one of them is given
    // at random.
    const entityList = EntityDataLoader.Ins.getRewardList(rewardList);
    UIMgr.Ins.open(CommonRewardPreviewView, UILayerType.View, { entityList, tip: '随机获得其中一种奖励' });
  }
}
