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
  readonly isGot: boolean;
  readonly onTouch: (pack: TrailBossRewardPackItemVo, at: Node) => void;
}

/** Vertical position of a present in the hose, and after it has dropped out. */
const INSIDE = 49;
const OUTSIDE = -35;
const PICTURES = 5;

const SQUEEZED = 'ui_Xbosstz_jiangli_02';

/** Present with a reward. It sticks in the hose until the damage has reached its value, then drops out. */
@RefClass
export class TrailBossRewardPackItem extends BaseItemRenderComponent<TrailBossRewardPackItemVo> {
  damage_lb: Label | null = null;
  /** Tick on rewards that the player has received. */
  accepted_img: Node | null = null;
  bulge: Node | null = null;
  drips: Node | null = null;
  present: GameSprite | null = null;
  /** Light behind a present that has dropped out, and the burst when it drops. */
  eff_01: GameSpine | null = null;
  eff_02: GameSpine | null = null;
  private shown = 0;
  private wasGot = false;
  private fall: Tween | null = null;

  override onLoad(): void {
    this.touchEnable = true;
  }

  override dataChanged(): void {
    const { cfg, index, isGot } = this.data;
    this.damage_lb!.string = NumberFormatUtils.formatNumStyle1(cfg.hurt);
    this.damage_lb!.color = isGot ? 0xfff2a6 : 0xfffdf4;
    this.present!.replace(`trial_boss/ui/present${(index % PICTURES) + 1}`);
    const hasComeOut = isGot && !this.wasGot && this.shown === cfg.code;
    this.shown = cfg.code;
    this.wasGot = isGot;
    this.bulge!.active = !isGot;
    this.accepted_img!.active = this.drips!.active = isGot;
    this.eff_01!.node.active = isGot;
    this.fall?.stop();
    const { node } = this.present!;
    node.y = isGot ? OUTSIDE : INSIDE;
    if (hasComeOut) this.drop(node);
  }

  override onTouch(): void {
    this.data.onTouch(this.data, this.present!.node);
  }

  private drop(node: Node): void {
    node.y = INSIDE;
    this.accepted_img!.active = false;
    this.fall = tween(node)
      .to(0.5, { y: OUTSIDE }, { easing: 'outBounce' })
      .call(() => {
        this.accepted_img!.active = true;
      })
      .start();
    this.eff_02!.play(SQUEEZED);
  }
}
