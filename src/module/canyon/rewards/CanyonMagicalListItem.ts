/*
 * Renders one relic that stays hidden while three bubble effects play one after another, and then
 * fades in. `dataChanged` prepares the item and builds the chain of steps, a timer starts the
 * first step after the item's delay, and each effect starts the next when it completes. The last
 * one leads to `showItem`.
 */
import { BaseItem } from '#component/item/BaseItem';
import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import type { EntityRecord } from '#config/schema/entities';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { tween } from '#engine/tween/Tween';
import type { GameSpine } from '#extension/component/GameSpine';
import { EntityDataLoader } from '../../entity/EntityDataLoader';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    CanyonMagicalListItem: CanyonMagicalListItem;
  }
}

export interface CanyonMagicalListItemVo {
  readonly rewardInfo: EntityRecord;
  /** Seconds until the item appears. */
  readonly delay: number;
}

/** Letters in the names of the effects, by the item's colour. All other colours use the letter of legendary items. */
const EFFECT_LETTERS: Readonly<Record<number, string>> = { 3: 'l', 4: 'z', 5: 'c', 6: 'h' };
const LEGENDARY_LETTER = 'j';
const FADE_TIME = 0.3;

/** A relic that appears out of a bursting soap bubble. */
@RefClass
export class CanyonMagicalListItem extends BaseItemRenderComponent<CanyonMagicalListItemVo> {
  baseItemNode!: Node;
  cxEff!: GameSpine;
  xhEff!: GameSpine;
  jsEff!: GameSpine;
  private timer = 0;

  override dataChanged(): void {
    const { rewardInfo, delay } = this.data;
    const loader = EntityDataLoader.Ins.getDataLoader(rewardInfo);
    const item = this.baseItemNode.getComponent(BaseItem)!;
    item.loader = loader ?? null;
    if (item.level) item.level.node.active = false;
    this.baseItemNode.active = false;
    // Colour 5 gives `c`, so the first effect is `ui_hdxsb_cx_c`. An item without a loader counts
    // as colour 0 and falls back to `j`.
    const letter = EFFECT_LETTERS[loader?.color ?? 0] ?? LEGENDARY_LETTER;
    const effectSteps = [this.cxEff, this.xhEff, this.jsEff].map((effect, i) => {
      const name = `ui_hdxsb_${['cx', 'xh', 'js'][i]}_${letter}`;
      effect.source = `canyon/spine/${name}/${name}`;
      effect.node.active = false;
      // The step refers to `effectSteps` while that array is still being built. This works because
      // steps run only later, when the constant has its value.
      return () => this.playEffect(effect, name, () => (effectSteps[i + 1] ? effectSteps[i + 1]() : this.showItem()));
    });
    // New data can arrive before the delay is over. Without this, the old timer would also start
    // the chain.
    this.stopTimer(this.timer);
    this.timer = this.runLater(delay, effectSteps[0]);
  }

  private playEffect(effect: GameSpine, name: string, done: () => void): void {
    effect.node.active = true;
    effect.setCompleteListener(() => {
      // Removed before `done` runs, so that a later completion of this effect can't advance the
      // chain again.
      effect.setCompleteListener(null);
      effect.node.active = false;
      done();
    });
    effect.play(name, false, true);
  }

  private showItem(): void {
    const { baseItemNode } = this;
    baseItemNode.active = true;
    // Set before the tween starts, or the item would show at full opacity for a moment.
    baseItemNode.opacity = 0;
    tween(baseItemNode).to(FADE_TIME, { opacity: 255 }).ownedBy(baseItemNode).start();
  }
}
