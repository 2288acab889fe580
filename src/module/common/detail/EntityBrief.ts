/*
 * Shows one entity in a cell and the labels beside it as soon as `data` is assigned. Each part may
 * be null and is then skipped, so a layout can leave some out. Texts pass through one helper that
 * also hides empty labels, and the line below the name comes from the item's type or else from its
 * quality.
 */
import type { BaseItem } from '#component/item/BaseItem';
import { ItemLO, ItemTypeLO } from '#config/tables/item';
import { TimerManager } from '#core/time/TimerManager';
import { COLOR_CONFIG } from '#define/Quality';
import { RefClass } from '#engine/base/ClassUtils';
import type { Label } from '#engine/text/Label';
import { BaseComponent } from '#extension/component/BaseComponent';
import type { GameSprite } from '#extension/component/GameSprite';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import type { BaseEntityDataLoader } from '../../entity/BaseEntityDataLoader';
import { nameColor } from '../nameColor';

declare module '#engine/layout/Parts' {
  interface Parts {
    EntityBrief: EntityBrief;
  }
}

/** What is collected rather than counted: it bears the badge of its quality. */
const graded: readonly number[] = [Entity.EEntityTypeHero, Entity.EEntityTypeHeroArtifact, Entity.EEntityTypeMagical];

/** The cell of an entity, and beside it its name, what it is, how many the player has, and until when. */
@RefClass
export class EntityBrief extends BaseComponent {
  base_item: BaseItem | null = null;
  lb_name: Label | null = null;
  lb_sub_name: Label | null = null;
  lb_num: Label | null = null;
  lb_dt: Label | null = null;
  img_tier_icon: GameSprite | null = null;

  /**
   * Reads the loader once per assignment. Nothing here follows later changes, so a new count needs
   * another assignment.
   */
  set data(loader: BaseEntityDataLoader) {
    const { base_item, img_tier_icon } = this;
    const { type, name, color, hasNum, expiredDt } = loader;
    if (base_item) base_item.loader = loader;
    if (this.lb_name) this.lb_name.color = nameColor(color);
    write(this.lb_name, name);
    write(this.lb_sub_name, kindOf(loader));
    // Graded kinds get an empty text, which hides the label, while other kinds show a count even
    // if it is 0.
    write(this.lb_num, graded.includes(type) ? '' : `数量：${hasNum}`);
    write(this.lb_dt, expiredDt ? `${TimerManager.Ins.getFormatBySecond5(expiredDt)} 到期` : '');
    if (!img_tier_icon) return;
    img_tier_icon.node.active = graded.includes(type);
    img_tier_icon.source = ResPathUtils.getCommonTexturePath(`grade/${color}`);
  }
}

/**
 * Sets the visibility both ways, so a label hidden for one entity returns for the next.
 */
function write(label: Label | null, text: string): void {
  if (!label) return;
  label.string = text;
  label.node.active = text !== '';
}

function kindOf({ type, code, color }: BaseEntityDataLoader): string {
  const kind = type === Entity.EEntityTypeItem ? ItemTypeLO.get(ItemLO.get(code)?.type ?? 0)?.desc : undefined;
  // Falls back to the quality only if there is no description at all; an empty one is kept and
  // hides the label. An unknown colour gives an empty text.
  return kind ?? COLOR_CONFIG[color]?.qualityName ?? '';
}
