import type { BaseItem } from '#component/item/BaseItem';
import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import type { EntityLO } from '#config/schema/entities';
import { HeroLO } from '#config/tables/hero';
import { SkillBaseLO } from '#config/tables/skill';
import { PROFESSION_CONFIG } from '#define/Profession';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EntityDataLoader } from '../entity/EntityDataLoader';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    BagItemUseComp: BagItemUseComp;
  }
}

export interface BoxChoice {
  /** Reward that the player gets from each box with this option. */
  entity: EntityLO;
  isSelect: boolean;
}

/** List row with one of the rewards that a choice box offers. */
@RefClass
export class BagItemUseComp extends BaseItemRenderComponent<BoxChoice> {
  /** Mark that is shown while this reward is chosen. */
  toggle: Node | null = null;
  baseItem: BaseItem | null = null;
  names: Label | null = null;
  nums: Label | null = null;

  get isSelect(): boolean {
    return this.data?.isSelect === true;
  }

  set isSelect(on: boolean) {
    if (this.toggle) this.toggle.active = on;
  }

  override dataChanged(): void {
    const loader = EntityDataLoader.Ins.getDataLoader(this.data.entity);
    if (this.baseItem) this.baseItem.loader = loader ?? null;
    if (this.names) this.names.string = loader?.name ?? '';
    if (this.nums)
      this.nums.string = loader?.hasNum
        ? `拥有${loader.hasNum}个`
        : (heroSummaryOf(this.data.entity) ?? loader?.desc ?? '');
    this.isSelect = this.data.isSelect;
  }
}

/** Returns a hero's profession and active skill, to tell heroes apart. */
function heroSummaryOf({ type, code }: EntityLO): string | undefined {
  const hero = type === Entity.EEntityTypeHero ? HeroLO.get(code) : undefined;
  const skill = SkillBaseLO.get(hero?.actSkill ?? 0);
  return hero && skill && `【${PROFESSION_CONFIG[hero.profession]?.name}】${skill.desc}`;
}
