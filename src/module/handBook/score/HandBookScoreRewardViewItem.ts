/*
 * Renders one reward of the handbook's score, showing either the progress towards it or a note
 * that it has been claimed.
 */
import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import type { ListView } from '#component/list/ListView';
import type { commonProgressBar } from '#component/widget/commonProgressBar';
import type { HeroStarHandbookLO } from '#config/tables/hero';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';

/**
 * Adds the class to the engine's type map, so that layouts can name the component as a string and
 * still be type-checked.
 */
declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    HandBookScoreRewardViewItem: HandBookScoreRewardViewItem;
  }
}

export interface ScoreReward {
  readonly row: HeroStarHandbookLO;
  readonly score: number;
  readonly isClaimed: boolean;
}

@RefClass
export class HandBookScoreRewardViewItem extends BaseItemRenderComponent<ScoreReward> {
  lb_point: Label | null = null;
  bar: commonProgressBar | null = null;
  rewardCells: ListView | null = null;
  claimed: Node | null = null;

  /**
   * Sets every part on each call, including both active flags, because a row may be given another
   * reward later. Bar and note are switched in opposition since they share one place.
   */
  override dataChanged(): void {
    const { row, score, isClaimed } = this.data;
    this.lb_point!.string = `${row.point}`;
    this.bar!.init(score, row.point);
    this.bar!.node.active = !isClaimed;
    // Hands the list a copy, so the table row stays untouched; a row without rewards yields an
    // empty list.
    this.rewardCells!.dataProvider = [...(row.rewards?.entites ?? [])];
    this.claimed!.active = isClaimed;
  }
}
