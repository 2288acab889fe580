/*
 * Turns one `RankPreview` into the bound values of a list cell: its title, its share as text, and
 * its heroes split into rows that serve as a data provider. The cell keeps no state; everything is
 * derived from `data`.
 */
import type { BoundValues } from '#component/list/binding';
import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { RefClass } from '#engine/base/ClassUtils';
import { splitIntoRows } from '../common/reward/RewardRow';
import { percentOf, type RankPreview } from './preview';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    GashaponRankItem: GashaponRankItem;
  }
}

/** The heroes of a rank, with the probability of catching one of them. */
@RefClass
export class GashaponRankItem extends ListItemRenderComponent<RankPreview> {
  lb_rank(): BoundValues {
    return { string: this.data.title };
  }

  lb_share(): BoundValues {
    return { string: percentOf(this.data.share) };
  }

  heroes(): BoundValues {
    return { dataProvider: splitIntoRows(this.data.heroes) };
  }
}
