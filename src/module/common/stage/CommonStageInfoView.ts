/*
 * Fills the panel for a stage from a `StageInfo` and passes the player's choice back through its
 * callbacks. `updateView` stores the info and writes it to the formation slots, rewards, price and
 * optional parts; the tap handlers read the stored info later. Both handlers close the panel
 * before they call back, so what the callback does comes after the close.
 */
import { applyValues } from '#component/list/binding';
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { ColorCostBtnComponent } from '#component/widget/ColorCostBtnComponent';
import { CommonFightCapComponent } from '#component/widget/CommonFightCapComponent';
import type { UpgradedHero } from '#config/growth/HeroUtils';
import type { EntityRecord } from '#config/schema/entities';
import { heroCodeOf } from '#config/tables/creep';
import { BasePanel } from '#core/view/BasePanel';
import { FORMATION_SIZE } from '#define/Hero';
import { RefClass } from '#engine/base/ClassUtils';
import type { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { EntityDataLoader } from '../../entity/EntityDataLoader';
import { HeroFormationViewHeroFormationItemComponent } from '../hero/HeroFormationViewHeroFormationItemComponent';
import './HeightCrate';

export interface StageInfo {
  /** Enemies by position in the formation; null for a free position. An enemy is a hero or a creep. */
  readonly enemies: readonly (UpgradedHero | null)[];
  readonly fightCap: number;
  readonly rewards: Iterable<EntityRecord>;
  /** Price of a fight. */
  readonly cost?: EntityRecord;
  readonly challenge: () => void;
  /** Opens the list of other opponents. */
  readonly openList?: () => void;
  /** Feature that fights with one of the battle teams. If set, the panel shows which team that is. */
  readonly moduleId?: Module;
}

/** Shows the enemies and the rewards of a stage before the player fights. */
@RefClass
export class CommonStageInfoView extends BasePanel<StageInfo> {
  override readonly skinName = 'resources/prefabs/view/common/common_stage_info_view';
  private info!: StageInfo;

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.onTap('challengeBtn', this._onClickChallengeBtn);
    this.onTap('openChalListViewBtn', this._onOpenChalListViewBtnTouchEndHandler);
  }

  override updateView(info: StageInfo): void {
    this.info = info;
    const { enemies, fightCap, rewards, cost, openList, moduleId } = info;
    // Goes through the slots and not the enemies, so that a free position, or one beyond the end
    // of a short array, is written as well and doesn't keep the hero of an earlier update. Slot
    // names start at 1: `enemies[0]` belongs to `pos1`.
    for (let i = 0; i < FORMATION_SIZE; i++) {
      const slot = this.component(`pos${i + 1}`, HeroFormationViewHeroFormationItemComponent);
      slot.setData({ hero: toHero(enemies[i]) });
    }
    this.component('fight', CommonFightCapComponent).data = fightCap;
    const list = this.component('rewardList', ScrollerListComponent);
    // `rewards` may be an iterable that can be read just once. The length is therefore taken from
    // the copy, and decides whether the title and the list's parent are shown.
    list.dataProvider = [...rewards];
    this.node('rewardTitle').active = list.node.parent!.active = list.dataProvider.length > 0;
    this.component('challengeBtn', ColorCostBtnComponent).cost = cost;
    this.node('openChalListViewBtn').active = openList !== undefined;
    const team = this.node('team');
    team.active = moduleId !== undefined;
    if (moduleId !== undefined) applyValues(team, { moduleId });
  }

  private _onClickChallengeBtn(): void {
    const { cost, challenge } = this.info;
    // The check comes before the close: a player who can't pay stays on the panel. A stage without
    // a cost skips it, and a missing amount counts as 0.
    if (cost && !EntityDataLoader.Ins.checkEnough([[cost.type, cost.code, cost.num ?? 0]], true)) return;
    this.close();
    challenge();
  }

  private _onOpenChalListViewBtnTouchEndHandler(): void {
    this.close();
    this.info.openList?.();
  }
}

/**
 * Returns a copy with the code replaced, so the caller's enemy stays unchanged. A free position
 * becomes undefined.
 */
const toHero = (enemy: UpgradedHero | null | undefined): UpgradedHero | undefined =>
  enemy ? { ...enemy, code: heroCodeOf(enemy.code) } : undefined;
