/*
 * Fills a gallery page of common widgets with fixed sample data, chosen to show different states
 * of each widget. Everything happens in `updateView`, which finds each widget by its node name and
 * hands it data; lists go through one small helper. The names therefore have to agree with the
 * layout that `skinName` refers to. The imports without a binding are there only for the effect of
 * loading their modules.
 */
import { ListView } from '#component/list/ListView';
import { CircleProgressBar } from '#component/widget/CircleProgressBar';
import { ColorCostBtnComponent } from '#component/widget/ColorCostBtnComponent';
import { CommonBarrage } from '#component/widget/CommonBarrage';
import { CommonButtonComponent } from '#component/widget/CommonButtonComponent';
import type { EntityRecord } from '#config/schema/entities';
import { SkillBaseLO } from '#config/tables/skill';
import { PopMgr } from '#core/tip/PopMgr';
import { BaseView } from '#core/view/BaseView';
import { BTN_COLOR } from '#define/Button';
import { RefClass } from '#engine/base/ClassUtils';
import { ResourseBarComponent } from '#module/common/resource/ResourseBarComponent';
import '#module/common/widget/CommonCostItemComponent';
import { CommonFightCapComponent } from '#component/widget/CommonFightCapComponent';
import '#component/widget/CommonIconWithNumComponent';
import '#component/widget/HeroAttrItemComponent';
import '#component/widget/SkillItemComponent';
import { TimerComponent } from '#component/widget/TimerComponent';

/**
 * Used three times: both cost lists receive this same array, and the cost button takes its second
 * entry. A change made to an entry would reach all of them.
 */
const SAMPLE_COSTS: EntityRecord[] = [
  { type: 3, code: 30000101, num: 120 },
  { type: 1, code: 2, num: 1_286_000 },
];

/** Widgets that screens of all features use. */
@RefClass
export class SharedWidgetsView extends BaseView {
  override readonly skinName = 'gallery/prefabs/sharedWidgetsView';

  override updateView(): void {
    this.component('resource_bar', ResourseBarComponent).setData({
      data: [
        [1, 1, true],
        [1, 2, true],
        [3, 30000101, 20],
      ],
    });
    // The samples depend on the table's contents. If no skill has the wanted `action`, `find`
    // gives an undefined code, but the fixed indexes 4 and 7 need at least eight skills, or
    // reading `id` throws.
    const skills = SkillBaseLO.store.getValues();
    this.fillList('skills', [
      { code: skills.find(({ action }) => action === 2)?.id },
      { code: skills.find(({ action }) => action === 0)?.id },
      { code: skills[4].id, unlock: false },
      { code: skills[7].id, showSkillType: false },
    ]);
    // The entries differ in their optional settings: a prefix, plain, two decimals, and no icon.
    this.fillList('attrs', [
      { type: 1, value: 2_846_000, valuePrefix: '+' },
      { type: 2, value: 31_200_000 },
      { type: 11, value: 1250, toFixed: 2 },
      { type: 4, value: 43_600, showAttrIcon: false },
    ]);
    this.fillList('costs', SAMPLE_COSTS);
    this.fillList('amounts', SAMPLE_COSTS);
    this.component('timer', TimerComponent).setLeftTime(3725, () => PopMgr.Ins.show('时间到'));
    this.component('ring', CircleProgressBar).data = { maxValue: 100, curValue: 68 };
    this.component('fight', CommonFightCapComponent).data = 1_286_000;
    this.component('cost_button', ColorCostBtnComponent).cost = SAMPLE_COSTS[1];
    this.component('state_button', ColorCostBtnComponent).setData({ color: BTN_COLOR.GRAY, label: '未激活' });
    this.component('plain_button', CommonButtonComponent).color = BTN_COLOR.RED;
    // The messages are passed in one go, without waiting in between, so the barrage receives all
    // three during the same update.
    for (const text of ['汪！', '恭喜奔跑的柯基获得烈焰之心', '今晚八点城堡门口集合'])
      this.component('barrage', CommonBarrage).showMessage(text);
  }

  /**
   * The entries are `unknown` because each list expects a different shape. The compiler can't
   * check them against the item renderer, so a wrong field shows up only on screen.
   */
  private fillList(name: string, entries: unknown[]): void {
    this.component(name, ListView).dataProvider = entries;
  }
}
