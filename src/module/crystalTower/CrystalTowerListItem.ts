/*
 * Fills a row for one kind of crystal and opens several of them with a tap. The methods named
 * after nodes return the values to bind, taken from the row's data and from the number of crystals
 * owned at that moment. Opening is left to the callback in the data, so the row sends no request
 * itself.
 */
import type { BoundValues } from '#component/list/binding';
import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import type { EntityRecord } from '#config/schema/entities';
import type { CrystalTowerLO } from '#config/tables/challenge';
import { MAX_CRYSTALS_AT_ONCE } from '#define/CrystalTower';
import { RefClass } from '#engine/base/ClassUtils';
import type { OnEnd } from '#extension/socket/ProtoInfo';
import { nameColor } from '../common/nameColor';
import { countOwnedCrystals } from './CrystalTowerModule';
import './CrystalPrizeCell';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    CrystalTowerListItem: CrystalTowerListItem;
  }
}

export interface CrystalPrize {
  readonly entity: EntityRecord;
  /** Probability that the crystal contains this prize, 0 to 1. */
  readonly chance: number;
}

export interface CrystalTowerListItemVo {
  readonly kind: CrystalTowerLO;
  readonly prizes: readonly CrystalPrize[];
  /** Called to open `num` crystals of the kind `code`. */
  readonly rewardCallback: (code: number, num: number, onEnd: OnEnd) => void;
}

/** Row for a kind of crystal, with its possible contents. */
@RefClass
export class CrystalTowerListItem extends ListItemRenderComponent<CrystalTowerListItemVo> {
  /**
   * The button's visibility, its text and the opened number all come from here, so they agree.
   * With a limit of 100, for example, 130 owned crystals would give 100, and 7 would give 7.
   */
  private get openableCount(): number {
    return Math.min(MAX_CRYSTALS_AT_ONCE, countOwnedCrystals(this.data.kind));
  }

  /**
   * Needs a kind with at least one cost. The amount is left out here, as `num_lb` shows how many
   * the player has.
   */
  crystal_bg_img(): BoundValues {
    const [type, code] = this.data.kind.costs!.triples[0];
    return { data: { type, code } };
  }

  name_lb(): BoundValues {
    const crystal = this.data.kind.costs?.entites.get(0);
    return { string: crystal?.name ?? '', color: nameColor(crystal?.color ?? 0) };
  }

  num_lb(): BoundValues {
    return { string: `拥有${countOwnedCrystals(this.data.kind)}个` };
  }

  desc_lb(): BoundValues {
    return { string: `每个<color=#1e645f>+${this.data.kind.points?.triples[0][2]}</color>积分` };
  }

  /**
   * Hidden at 0, so `open` isn't offered without a crystal to open.
   */
  open_btn(): BoundValues {
    return { active: this.openableCount > 0 };
  }

  open_num_lb(): BoundValues {
    return { string: `敲开×${this.openableCount}` };
  }

  prizes(): BoundValues {
    return { dataProvider: this.data.prizes };
  }

  /**
   * Locks the button first and passes the resulting callback on as `onEnd`, which ties the lock to
   * the end of the request.
   */
  open(): void {
    this.rewardCallback(this.data.kind.code, this.openableCount, this.lockButton('open_btn'));
  }

  rewardCallback(code: number, num: number, onEnd: OnEnd): void {
    this.data.rewardCallback(code, num, onEnd);
  }
}
