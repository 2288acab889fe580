import { BaseItem } from '#component/item/BaseItem';
import { HeroStarComponent } from '#component/item/HeroStarComponent';
import { ListView } from '#component/list/ListView';
import { commonProgressBar } from '#component/widget/commonProgressBar';
import { replaceDisplayedAttributes } from '#config/growth/attributes';
import { HeroUtils } from '#config/growth/HeroUtils';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import type { BaseView } from '#core/view/BaseView';
import { BTN_COLOR } from '#define/Button';
import { EAttrType_Battle_Enum as Attr } from '#proxy/BattleProto';
import type { Hero_GameDef_S2C as Hero } from '#proxy/GameDefProto';
import { attributesOfHero, heroLoaderOf } from '../../common/hero/heroDisplay';
import { EntityDataLoader } from '../../entity/EntityDataLoader';
import { GrowthButton } from '../../growth/GrowthButton';
import type { StarAttr } from './HeroUpStarAttrItem';
import { canUseWildShards, shardNeedOf } from './shards';

/** Attributes that increase with the stars. */
const STAR_ATTRIBUTES = [Attr.Atk, Attr.Life, Attr.Defence];

/** Shows the hero and its attributes on the left card, before and after the next star. */
export function showStars<D>(page: BaseView<D>, hero: Hero): void {
  const next = HeroUtils.getNextStarRow(hero.code);
  const heroWithStar = next && { ...hero, code: next.code, starLevel: next.initStar };
  for (const name of ['oldHeroItem', 'heroArrow', 'shards', 'upStarBtn']) page.node(name).active = !!heroWithStar;
  page.node('max_stars').active = !heroWithStar;
  page.component('maxStars', HeroStarComponent).setData(hero.starLevel ?? 0);
  if (heroWithStar) page.component('oldHeroItem', BaseItem).data = heroLoaderOf(hero);
  page.component('newHeroItem', BaseItem).data = heroLoaderOf(heroWithStar ?? hero);

  const attributes = attributesOfHero(hero);
  const nextAttributes =
    heroWithStar &&
    replaceDisplayedAttributes(attributes, HeroUtils.getAttributes(hero), HeroUtils.getAttributes(heroWithStar));
  const attrs = STAR_ATTRIBUTES.map(
    (type): StarAttr => ({ type, value: attributes[type] ?? 0, next: nextAttributes?.[type] }),
  );
  page.component('starAttrs', ListView).dataProvider = attrs;
}

/** Shows how many of the hero's shards the player has, and how many the next star costs. */
export function showShards<D>(page: BaseView<D>, hero: Hero): void {
  const shardNeed = shardNeedOf(hero.code);
  if (!shardNeed) return;
  const { price, otherCosts, owned, missing, wildShardCode } = shardNeed;
  const [type, code, num] = price;
  const shard = EntityDataLoader.Ins.getDataLoaderByTypeCode(type, code);
  page.sprite('shardIcon').replace(shard?.icon ?? '');
  page.label('shardName').string = shard?.name ?? '';
  page.label('shardNum').string = [owned, num].map(NumberFormatUtils.formatNumStyle1).join('/');
  page.component('costItemBar', commonProgressBar).init(owned, num);
  page.node('addBtn').active = wildShardCode !== undefined;
  const button = page.component('upStarBtn', GrowthButton);
  const isReady = (missing === 0 || canUseWildShards(shardNeed)) && EntityDataLoader.Ins.checkEnough(otherCosts);
  button.setData({ color: isReady ? BTN_COLOR.YELLOW : BTN_COLOR.GRAY, label: '升星' });
  // Shows the costs of the star on the button. Shards are left out if there are other costs, because the bar above the
  // button already shows the shards.
  button.price = otherCosts.length > 0 ? otherCosts : [price];
}
