import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import type { BossModuleId, TargetRow } from '#config/challenges/bosses';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import { type Tween, tween } from '#engine/tween/Tween';
import type { GameSpine } from '#extension/component/GameSpine';
import type { GameSprite } from '#extension/component/GameSprite';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    TrailBossRewardPackItem: TrailBossRewardPackItem;
  }
}

export interface TrailBossRewardPackItemVo {
  readonly cfg: TargetRow;
  /** Position in the list, starting at 0. */
  readonly index: number;
  readonly module: BossModuleId;
  /** Whether the player has received the reward. */
  readonly isReceived: boolean;
  readonly onTouch: (pack: TrailBossRewardPackItemVo, at: Node) => void;
}

/** y coordinate of a present that sticks in the hose. */
const Y_IN_HOSE = 49;
const Y_DROPPED = -35;
const PICTURE_COUNT = 5;

const DROP_ANIMATION = 'ui_Xbosstz_jiangli_02';

/** Present with a reward. It sticks in the hose until the player has dealt the required damage, then drops out. */
@RefClass
export class TrailBossRewardPackItem extends BaseItemRenderComponent<TrailBossRewardPackItemVo> {
  damage_lb: Label | null = null;
  /** Tick on rewards that the player has received. */
  accepted_img: Node | null = null;
  bulge: Node | null = null;
  drips: Node | null = null;
  present: GameSprite | null = null;
  /** Light behind a present that has dropped out of the hose. */
  eff_01: GameSpine | null = null;
  /** Burst at the moment when the present drops. */
  eff_02: GameSpine | null = null;
  private shownCode = 0;
  private wasReceived = false;
  private dropTween: Tween | null = null;

  override onLoad(): void {
    this.touchEnable = true;
  }

  override dataChanged(): void {
    const { cfg, index, isReceived } = this.data;
    this.damage_lb!.string = NumberFormatUtils.formatNumStyle1(cfg.hurt);
    this.damage_lb!.color = isReceived ? 0xfff2a6 : 0xfffdf4;
    this.present!.replace(`trial_boss/ui/present${(index % PICTURE_COUNT) + 1}`);
    const hasJustDropped = isReceived && !this.wasReceived && this.shownCode === cfg.code;
    this.shownCode = cfg.code;
    this.wasReceived = isReceived;
    this.bulge!.active = !isReceived;
    this.accepted_img!.active = this.drips!.active = isReceived;
    this.eff_01!.node.active = isReceived;
    this.dropTween?.stop();
    const { node } = this.present!;
    node.y = isReceived ? Y_DROPPED : Y_IN_HOSE;
    if (hasJustDropped) this.animateDrop(node);
  }

  override onTouch(): void {
    this.data.onTouch(this.data, this.present!.node);
  }

  private animateDrop(node: Node): void {
    node.y = Y_IN_HOSE;
    this.accepted_img!.active = false;
    this.dropTween = tween(node)
      .to(0.5, { y: Y_DROPPED }, { easing: 'outBounce' })
      .call(() => {
        this.accepted_img!.active = true;
      })
      .start();
    this.eff_02!.play(DROP_ANIMATION);
  }
}
