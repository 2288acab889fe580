/*
 * Turns one `CatchResult` into the bound values of a cell. The shard label and the star button
 * exclude each other: both depend on `canGainStar`, which combines the catch with the hero that
 * the player has at the time of binding, not at the time of the draw.
 */
import type { BoundValues } from '#component/list/binding';
import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { HeroLO } from '#config/tables/hero';
import { JumpMgr } from '#core/jump/JumpMgr';
import { RefClass } from '#engine/base/ClassUtils';
import { nameColor } from '../common/nameColor';
import { HeroModule } from '../hero/HeroModule';
import { shardNeedOf } from '../hero/star/shards';
import { HeroQuickTrainSubViewType } from '../hero/train/heroPages';
import { type CatchResult, isNewHero } from './catchResults';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    GashaponResultItemComponent: GashaponResultItemComponent;
  }
}

/** Cell for one catch: the hero, and the shards if the player already had the hero. */
@RefClass
export class GashaponResultItemComponent extends ListItemRenderComponent<CatchResult> {
  base_item(): BoundValues {
    const { loader, isHero } = this.data;
    return { data: loader.entity, isShowNumLabel: !isHero };
  }

  hero_model(): BoundValues {
    return { code: this.data.loader.code };
  }

  new_mark(): BoundValues {
    return { active: isNewHero(this.data) };
  }

  lb_name(): BoundValues {
    const { name, color } = this.data.loader;
    return { string: name, color: nameColor(color) };
  }

  lb_shards(): BoundValues {
    const { gain } = this.data;
    // The prefix 万能 appears when `neededForStar` is 0, that is, when the next star costs another
    // kind: a gain of 10 such shards reads 万能碎片×10.
    return { string: gain && !this.canGainStar ? `${gain.neededForStar ? '' : '万能'}碎片×${gain.loader.num}` : '' };
  }

  /** Shown when the player has enough shards for the next star. */
  btn_star(): BoundValues {
    return { active: this.canGainStar };
  }

  raise(): void {
    JumpMgr.Ins.jumpTo('HeroQuickTrainView', { heroUuid: this.hero?.uuid, type: HeroQuickTrainSubViewType.UpStar });
  }

  private get canGainStar(): boolean {
    // If `shardNeedOf` returns undefined, the comparison with 0 fails and the button stays hidden.
    return this.data.gain !== undefined && shardNeedOf(this.hero?.code)?.missing === 0;
  }

  private get hero() {
    // Matches by subtype, not by code; a code without a table row falls back to subtype 0.
    return HeroModule.Ins.getHeroBySubType(HeroLO.get(this.data.loader.code)?.subType ?? 0);
  }
}
