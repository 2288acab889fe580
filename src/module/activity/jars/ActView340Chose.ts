import { BaseItem } from '#component/item/BaseItem';
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { TabBarComponent } from '#component/tab/TabBarComponent';
import { toRecord } from '#config/schema/entities';
import { PopMgr } from '#core/tip/PopMgr';
import { RefClass } from '#engine/base/ClassUtils';
import { Toggle } from '#engine/form/Toggle';
import { tween } from '#engine/tween/Tween';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import {
  Act340CanType,
  chooseTreasure,
  countFoundTreasures,
  countTreasuresLeft,
  treasuresOfKind,
} from '#rules/activities/jars';
import type { ActivityRequest } from '../common/ActivityModuleEventType';
import { ActivityBasePanel } from '../common/page/ActivityBasePanel';
import './ActView340ChoseItemCom';
import type { TreasureOption } from './ActView340ChoseItemCom';
import { FLOOR_NAMES, findRewardByCode } from './floors';

/** Lets the player choose the treasure for each kind of floor. */
@RefClass
export class ActView340Chose extends ActivityBasePanel<Code.NanGuaDeng> {
  override readonly skinName = 'activity/prefabs/views/halloween/ActView340Chose';
  override code = Code.NanGuaDeng;

  private floorType = Act340CanType.LOW;
  private selectedCode = 0;

  private get tabBar(): TabBarComponent {
    return this.component('tabBar', TabBarComponent);
  }

  override initRunData(...args: Parameters<ActivityBasePanel['initRunData']>): void {
    super.initRunData(...args);
    this.floorType = this.data?.poollayerK ?? Act340CanType.LOW;
    this.tabBar.currentIndex = this.floorType - 1;
    this.tabBar.setData(Object.values(FLOOR_NAMES).map((text, index) => ({ text, index, isSelected: index === 0 })));
    this.tabBar.onItemSelectCallback = (index) => this.onTabbarTap(index);
    this.resetSelection();
  }

  override addEvents(): void {
    super.addEvents();
    this.onTap('btn_close', this.close);
    this.onTap('btn_cancel', this.close);
    this.onTap('btn_sure', this.confirm);
    this.onTap('btn_detail', () => this.component('base_item', BaseItem).onTouch());
    this.onRowTap('list', this.selectTreasure);
  }

  override updateView(): void {
    const { content, data, floorType, selectedCode } = this;
    if (!content || !data) return;
    this.component('list', ScrollerListComponent).dataProvider = treasuresOfKind(content, floorType).map(
      (treasure): TreasureOption => {
        const [code, reward, max] = treasure;
        const left = countTreasuresLeft(treasure, countFoundTreasures(data));
        return { code, max, left, entity: toRecord(reward), isChosen: code === selectedCode };
      },
    );
    this.label('lb_layer').string = `当前：${FLOOR_NAMES[data.poollayerK]}${data.layerNum}层`;
    const entity = findRewardByCode(content, selectedCode);
    this.component('base_item', BaseItem).data = entity ?? null;
    this.node('img_add').active = !entity;
  }

  /** Closes when the choice has been saved. */
  override commonOperationHandle(_type: unknown, [[request]]: [readonly [ActivityRequest], unknown]): void {
    if (JSON.parse(request.jsonArgs ?? '{}').type) this.close();
  }

  private onTabbarTap(index: number): void {
    if (index === this.floorType - 1) return;
    this.floorType = index + 1;
    this.resetSelection();
    this.updateView();
  }

  /**
   * Selects the treasure of the current floor if this floor is of the chosen kind. Otherwise, selects the treasure of
   * the next floor of that kind.
   */
  private resetSelection(): void {
    const { content, data, floorType } = this;
    if (!content || !data) return;
    const defaultCode = data.extra?.usual[floorType];
    const isCurrentFloorType = floorType === data.poollayerK;
    const [next] = chooseTreasure(treasuresOfKind(content, floorType), countFoundTreasures(data), defaultCode);
    this.selectedCode = isCurrentFloorType ? data.bigReward.code : next;
    this.component('toggle', Toggle).isChecked = defaultCode === this.selectedCode;
  }

  private selectTreasure({ code, left }: TreasureOption): void {
    if (left === 0) {
      PopMgr.Ins.showReason('已经全部找到了');
      return;
    }
    if (code === this.selectedCode) return;
    this.selectedCode = code;
    this.updateView();
    const [item, pumpkin] = [this.node('hider'), this.node('pumpkin')];
    tween(item).set({ y: 150 }).to(0.25, { y: 0 }, { easing: 'inQuad' }).start();
    tween(pumpkin).delay(0.25).to(0.08, { scaleY: 0.9 }).to(0.2, { scaleY: 1 }, { easing: 'outBack' }).start();
  }

  private confirm(): void {
    const { floorType, selectedCode } = this;
    this.operate(
      { type: floorType, code: selectedCode, isUsual: this.component('toggle', Toggle).isChecked },
      'btn_sure',
    );
  }
}
