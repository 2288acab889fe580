import { HeroStarComponent } from '#component/item/HeroStarComponent';
import type { TabEntry } from '#component/tab/TabEntry';
import { HeroLO } from '#config/tables/hero';
import { PROFESSION_CONFIG } from '#define/Profession';
import { RefClass } from '#engine/base/ClassUtils';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { Pack, PackRow } from '#rules/activities/packs';
import { heroLoaderOf } from '../../common/hero/heroDisplay';
import { GiftPanel } from './GiftPanel';
import { GIFT_NODE_NAMES } from './giftNodeNames';

/** Gift that is offered when a hero has gained a star. It contains materials for the hero's next star. */
@RefClass
export class ActView90 extends GiftPanel {
  override readonly skinName = 'activity/prefabs/views/ActView90';
  override code = Code.TriggerGifts;
  protected override readonly nodeNames = GIFT_NODE_NAMES.ActView90;

  protected override tabOf(_row: PackRow, { hero }: Pack): Pick<TabEntry, 'text' | 'icon'> {
    return { text: heroLoaderOf({ code: hero }).name, icon: 'activity/ui/gift/tab_star' };
  }

  override _updateCurGift(): void {
    super._updateCurGift();
    const hero = this.currentPack?.hero;
    const row = HeroLO.get(hero ?? 0);
    if (!hero || !row) return;
    this.showHero(hero);
    this.component('heroStarBig', HeroStarComponent).setData(row.initStar);
    this.sprite('img_profession').replace(PROFESSION_CONFIG[row.profession]?.icon ?? '');
    this.label('lb_tip').string = `${heroLoaderOf({ code: hero }).name}升到${row.initStar}星！下一颗星星需要这些`;
  }
}
