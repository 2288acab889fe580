import { HeroStarComponent } from '#component/item/HeroStarComponent';
import { ListView } from '#component/list/ListView';
import type { HeroAttr } from '#component/widget/HeroAttrItemComponent';
import { SkillItemComponent } from '#component/widget/SkillItemComponent';
import { MAX_AWAKE_LEVEL } from '#config/growth/heroSkills';
import type { BaseView } from '#core/view/BaseView';
import { BTN_COLOR } from '#define/Button';
import type { Hero_GameDef_S2C as Hero } from '#proxy/GameDefProto';
import { ResourseBarComponent } from '../../common/resource/ResourseBarComponent';
import { GrowthButton } from '../../growth/GrowthButton';
import { getNextOrLastAwakening } from './awakening';
import { HeroSkillAwakeComp } from './HeroSkillAwakeComp';

/** Returns the path of the alarm clock icon, which stands for an awakening. */
const _getHeroAwakeIcon = (level: number): string => `hero/ui/subView/jspy_btn_xing${Math.min(level + 1, 4)}`;

/** Shows the next awakening on the right card: the skill that awakens, the added attributes, and the requirements. */
export function showAwakening<D>(page: BaseView<D>, hero: Hero): void {
  const awakening = getNextOrLastAwakening(hero);
  page.node('awake_node').active = awakening !== undefined;
  if (!awakening) return;
  const { level, skillBefore, skillAfter, attributeGains, stars, cost } = awakening;
  page.component('skillItem', SkillItemComponent).setData({ code: skillBefore, showSkillType: false });
  page.component('heroSkillAwakeItem', HeroSkillAwakeComp).setData({
    code: skillAfter,
    showSkillType: false,
    unlock: true,
    heroCurAwakedLevel: MAX_AWAKE_LEVEL,
    skillAwakeLevel: level,
    isShowAwakeLb: true,
  });
  const attrs = attributeGains.map(([type, value], i): HeroAttr => {
    return { type, value, valuePrefix: '+', toFixed: 2, showBackgroung: i % 2 === 0 };
  });
  page.component('heroAttrs_Node', ListView).dataProvider = attrs;
  page.sprite('awakeIcon').source = _getHeroAwakeIcon(level);

  const isDone = (hero.awakeLevel ?? 0) >= level;
  const needsStars = !isDone && (hero.starLevel ?? 0) < stars;
  page.node('awake_later').active = isDone || needsStars;
  page.node('resourceBar').active = !isDone;
  page.node('ColorCostBtn_awake').active = !isDone && !needsStars;
  page.node('awakeStars').active = needsStars;
  page.component('awakeStars', HeroStarComponent).setData(stars);
  page.label('awakeLaterTxt').string = isDone ? '技能已全部觉醒' : '后可觉醒技能';
  const [price] = cost;
  if (price) page.component('resourceBar', ResourseBarComponent).setData({ data: [[price[0], price[1], true]] });
}

/** Shows the price of the next awakening and whether the player can pay it. */
export function showAwakeningCost<D>(page: BaseView<D>, hero: Hero): void {
  const { cost = [] } = getNextOrLastAwakening(hero) ?? {};
  if (cost.length) page.component('ColorCostBtn_awake', GrowthButton).showPrice(cost, '觉醒', BTN_COLOR.PURPLE);
}
