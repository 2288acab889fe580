import type { RuneType } from '#config/growth/gear/runes';
import type { RuneLO } from '#config/tables/magical';
import { RefClass } from '#engine/base/ClassUtils';
import type { Rune_GameDef_S2C as Rune } from '#proxy/GameDefProto';
import { heroNameOf } from '../../common/hero/heroDisplay';
import { RuneModule } from '../../gear/RuneModule';
import { HeroModule } from '../../hero/HeroModule';
import { RuneCard } from '../../rune/RuneCard';
import { RUNE_STYLES } from '../../rune/runeStyles';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ActView338RuneShowItemComp: ActView338RuneShowItemComp;
  }
}

export interface ChoosableRune {
  readonly runeConfig: RuneLO;
  readonly num: number;
  /** The player's rune. Undefined if the entry is a kind of rune that can be chosen as the result. */
  readonly rune?: Rune;
  readonly choose: () => void;
}

/** A rune in the list from which the player chooses. */
@RefClass
export class ActView338RuneShowItemComp extends RuneCard<ChoosableRune> {
  override dataChanged(): void {
    if (this.data) super.dataChanged();
  }

  lb_name() {
    return { string: this.data.runeConfig.name };
  }

  numNode() {
    return { active: !this.isInUse };
  }

  lb_haveNum() {
    return { string: `数量：${this.data.num}` };
  }

  /** Shows the socket behind a rune that is in use. */
  runeFlag() {
    return { active: this.isInUse, source: RUNE_STYLES[this.data.runeConfig.type as RuneType].socket };
  }

  belong_name() {
    const wearer = HeroModule.Ins.getHero(this.data.rune?.heroUuid);
    return { active: this.isInUse, string: wearer ? `${heroNameOf(wearer)}戴着` : '队伍使用中' };
  }

  btn_Node() {
    return { string: this.data.rune ? '放入' : '选择' };
  }

  choose(): void {
    this.data.choose();
  }

  private get isInUse(): boolean {
    const { rune } = this.data;
    return rune !== undefined && !RuneModule.Ins.isUnused(rune);
  }
}
