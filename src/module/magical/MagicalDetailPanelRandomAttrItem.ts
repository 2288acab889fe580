/*
 * Renders one row of a relic's attributes, either as a name with a value or as a skill with its
 * description. `dataChanged` chooses between the two by `skillId`, shows the matching labels,
 * background and icon, fills in the texts and then fits the height of the row.
 */
import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import { SkillBaseLO } from '#config/tables/skill';
import { GeneralConfig } from '#core/utils/GeneralConfig';
import { RichTextUtils } from '#core/utils/RichTextUtils';
import { RefClass } from '#engine/base/ClassUtils';
import type { Label } from '#engine/text/Label';
import type { RichText } from '#engine/text/RichText';
import type { GameSprite } from '#extension/component/GameSprite';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { type MagicalAttr, nameOfAttr, valueOfAttr } from './magicalData';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    MagicalDetailPanelRandomAttrItem: MagicalDetailPanelRandomAttrItem;
  }
}

/**
 * Fixed height of attribute rows and lower limit for skill rows, in pixels.
 */
const MIN_HEIGHT = 40;
const SKILL_ICON = 'magical/ui/auto/shenqi_img_jineng';
/** Colour of the names of skills, whose rows have a dark background. */
const SKILL_COLOR = '#c07ec9';
const getBackgroundPath = (isSkill: boolean) => ResPathUtils.getCommonTexturePath(`panel/${isSkill ? 'tip' : 'value'}`);

/** Row with an attribute or a skill of a relic. */
@RefClass
export class MagicalDetailPanelRandomAttrItem extends BaseItemRenderComponent<MagicalAttr | null> {
  ground: GameSprite | null = null;
  icon: GameSprite | null = null;
  attrName: Label | null = null;
  attrValue: Label | null = null;
  skill: RichText | null = null;

  override dataChanged(): void {
    const { data, icon, attrName, attrValue, skill } = this;
    // The background is the one node that may be missing; without any of the others, the row is
    // left as it is.
    if (!data || !icon || !attrName || !attrValue || !skill) return;
    const { skillId, type = 0 } = data;
    // A missing `skillId` and a `skillId` of 0 both mean a plain attribute.
    const isSkill = Boolean(skillId);
    for (const { node } of [attrName, attrValue]) node.active = !isSkill;
    skill.node.active = isSkill;
    if (this.ground) this.ground.source = getBackgroundPath(isSkill);
    icon.replace(isSkill ? SKILL_ICON : GeneralConfig.getAttrIcon(type));
    if (isSkill) {
      // A skill without a config row still shows its name, followed by an empty description.
      const { desc = '' } = SkillBaseLO.get(skillId ?? 0) ?? {};
      skill.string = `${RichTextUtils.getColored(nameOfAttr(data), SKILL_COLOR)}:${desc}`;
    } else {
      attrName.string = nameOfAttr(data);
      attrValue.string = valueOfAttr(data);
    }
    // Has to come after the text is set, since the height of a skill row follows its description:
    // a text of 50 pixels gives a row of 60, and one of 20 gives the minimum of 40.
    this.node.height = isSkill ? Math.max(MIN_HEIGHT, skill.node.height + 10) : MIN_HEIGHT;
  }
}
