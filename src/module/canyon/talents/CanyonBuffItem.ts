/*
 * Shows one talent with name, description, icon and a background by level. The data holds only the
 * id of a skill; everything displayed comes from the skill table. The highlight `choose_eff`
 * starts hidden and is switched from outside, by the view in which the player picks a talent.
 */
import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import { SkillBaseLO } from '#config/tables/skill';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import type { GameSprite } from '#extension/component/GameSprite';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import type { CanyonBuff_Canyon_S2C as CanyonBuff } from '#proxy/CanyonProto';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    CanyonBuffItem: CanyonBuffItem;
  }
}

export interface CanyonBuffItemVo {
  readonly info: CanyonBuff;
}

/** Backgrounds by the level of the skill. All other levels use the background of the rarest talents. */
const BACKGROUNDS: Readonly<Record<number, string>> = { 1: 'swz_img_bfk2', 2: 'swz_img_bfk1' };
const RAREST_BACKGROUND = 'swz_img_bfk3';

/** A talent: a skill that lasts for one run. */
@RefClass
export class CanyonBuffItem extends BaseItemRenderComponent<CanyonBuffItemVo> {
  bg!: GameSprite;
  choose_eff!: Node;
  buff_icon!: GameSprite;
  buff_name_lb!: Label;
  buff_desc_lb!: Label;

  override onLoad(): void {
    this.choose_eff.active = false;
  }

  override dataChanged(): void {
    const skill = SkillBaseLO.get(this.data.info.id ?? 0);
    if (!skill) {
      this.logWarning('找不到技能配置', this.data.info.id);
      // Leaves early, so a cell that showed another talent before keeps its old content.
      return;
    }
    this.buff_desc_lb.string = skill.desc;
    this.buff_name_lb.string = skill.name;
    this.buff_icon.replace(ResPathUtils.getShuzhiPath(`skill/${skill.iconName}`));
    // Level 2 gives `swz_img_bfk1`; level 3, like any level without an entry, gives
    // `swz_img_bfk3`.
    this.bg.replace(`canyon/ui/${BACKGROUNDS[skill.level] ?? RAREST_BACKGROUND}`);
  }
}
