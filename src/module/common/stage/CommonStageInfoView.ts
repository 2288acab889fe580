import { BaseItem } from '#component/item/BaseItem';
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import type { EntityRecord } from '#config/schema/entities';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import { EntityDataLoader } from '../../entity/EntityDataLoader';
import { ColorCostBtnComponent } from '../widget/ColorCostBtnComponent';
import { CommonFightCapComponent } from '../widget/CommonFightCapComponent';

export interface StageInfo {
  /** By their places in the formation; nothing where nobody stands. */
  readonly enemies: readonly (EntityRecord | null)[];
  readonly fightCap: number;
  readonly rewards: Iterable<EntityRecord>;
  /** What a fight costs. */
  readonly cost?: EntityRecord;
  readonly challenge: () => void;
  /** Shows whom else the player could fight. */
  readonly openList?: () => void;
}

const places = 5;

/** Who waits in a stage, and what there is to win, before the player fights. */
@RefClass
export class CommonStageInfoView extends BasePanel<StageInfo> {
  override skinName = 'resources/prefabs/view/common/common_stage_info_view';
  private info!: StageInfo;

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.onTap('challengeBtn', this._onClickChallengeBtn);
    this.onTap('openChalListViewBtn', this._onOpenChalListViewBtnTouchEndHandler);
  }

  override updateView(info: StageInfo): void {
    this.info = info;
    const { enemies, fightCap, rewards, cost, openList } = info;
    for (let i = 0; i < places; i++) {
      const cell = this.part(`pos${i + 1}`, BaseItem);
      cell.node.active = Boolean(enemies[i]);
      cell.data = enemies[i] ?? null;
    }
    this.part('fight', CommonFightCapComponent).data = fightCap;
    this.part('rewardList', ScrollerListComponent).dataProvider = [...rewards];
    this.part('challengeBtn', ColorCostBtnComponent).cost = cost;
    this.getElm('openChalListViewBtn')!.active = openList !== undefined;
  }

  private _onClickChallengeBtn(): void {
    const { cost, challenge } = this.info;
    if (cost && !EntityDataLoader.Ins.checkEnough([[cost.type, cost.code, cost.num ?? 0]], true)) return;
    this.close();
    challenge();
  }

  private _onOpenChalListViewBtnTouchEndHandler(): void {
    this.close();
    this.info.openList?.();
  }
}
