import { ListView } from '#component/list/ListView';
import { ColorCostBtnComponent } from '#component/widget/ColorCostBtnComponent';
import { MultOptGroup, MultOptGroupTypes } from '#component/widget/MultOptGroup';
import type { EntityTriple } from '#config/schema/entities';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import { ResourseBarComponent } from '../../../common/resource/ResourseBarComponent';
import { timesCosts } from '../../../common/timesCosts';
import { EntityDataLoader } from '../../../entity/EntityDataLoader';
import { ActivityModule } from '../ActivityModule';
import type { ActivityRow } from './ActivityRow';

/** A row of which several can be had at once; `ext` is what one of them costs. */
export interface UseRow extends Partial<Omit<ActivityRow, 'ext'>> {
  readonly activityCode: number;
  readonly ext: readonly EntityTriple[];
  readonly btn_buyText?: string;
  readonly tittleText?: string;
  readonly showResourseBar?: boolean;
  readonly showAdd10?: boolean;
}

/** Lets the player choose how many of an entry he uses or buys. The answer comes to the page that has opened it. */
@RefClass
export class Actview88UseView extends BasePanel<UseRow> {
  override skinName = 'activity/prefabs/views/Actview88UseView';
  private row!: UseRow;

  private get chooser(): MultOptGroup {
    return this.part('mult_opt_group', MultOptGroup);
  }

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.onTap('btn_buy', this.onBtnBuyTap);
    this.listen(this.chooser, MultOptGroupTypes.NumberChanged, this.showPrice);
  }

  override updateView(row: UseRow): void {
    this.row = row;
    const { key = 0, max = 1, ext, showAdd10 = false, showResourseBar = false } = row;
    this.label('lb_title').string = row.tittleText ?? row.title ?? '';
    this.part('btn_buy', ColorCostBtnComponent).string = row.btn_buyText ?? '购买';
    const affordable = ext.map(([type, code, num]) => {
      const owned = EntityDataLoader.Ins.getDataLoaderByTypeCode(type, code)?.hasNum ?? 0;
      return Math.floor(owned / num);
    });
    Object.assign(this.chooser, { min: 1, max: Math.max(1, Math.min(max - key, ...affordable)), num: 1 });
    const { m10Btn, a10Btn } = this.chooser;
    for (const ten of [m10Btn, a10Btn]) if (ten) ten.node.active = showAdd10;
    const bar = this.part('resourceBar', ResourseBarComponent);
    bar.node.active = showResourseBar;
    bar.setData({ data: ext.map(([type, code]) => [type, code]) });
    this.showPrice();
  }

  onBtnBuyTap(): void {
    const { activityCode: code, id, ext } = this.row;
    const { num } = this.chooser;
    const total = ext.map(([type, item, each]): EntityTriple => [type, item, each * num]);
    if (!EntityDataLoader.Ins.checkEnough(total, true)) return;
    const free = this.hold('btn_buy');
    ActivityModule.Ins.doCommonOperation({ code, jsonArgs: JSON.stringify({ id, num }) }, (failure) => {
      free(failure);
      if (!failure) this.close();
    });
  }

  private showPrice(): void {
    const { rewards = [], ext } = this.row;
    const { num } = this.chooser;
    this.part('gp_reward', ListView).dataProvider = timesCosts(rewards, num);
    this.part('btn_buy', ColorCostBtnComponent).cost = timesCosts(ext, num)[0];
  }
}
