import type { RuneLO } from '#config/tables/magical';
import { BTN_COLOR } from '#define/Button';
import { RefClass } from '#engine/base/ClassUtils';
import type { OnEnd } from '#extension/socket/ProtoInfo';
import type { Rune_GameDef_S2C as Rune } from '#proxy/GameDefProto';
import { heroNameOf } from '../common/hero/heroDisplay';
import { playEquipSound } from '../gear/playEquipSound';
import { RuneProxy } from '../gear/RuneProxy';
import { HeroModule } from '../hero/HeroModule';
import type { HeroRuneSlot } from './HeroRuneSlot';
import { RuneCard } from './RuneCard';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    RuneShowItemComp: RuneShowItemComp;
  }
}

export interface RuneCandidate {
  /** Uuid of the hero that would wear the rune. */
  readonly heroUUid: string;
  readonly runeData: Rune;
  readonly runeConfig: RuneLO;
  /** Whether the slot already holds a rune. */
  readonly have: boolean;
  readonly heroSlot: HeroRuneSlot;
}

const WORN_STYLE = {
  ground: 'resources/ui/common/common/phb_img_mcdi3',
  name: 0xffd77d,
  plate: 'rune/ui/fuwen_img_chengdi',
} as const;
const DEFAULT_STYLE = {
  ground: 'resources/ui/common/common/common_img_touxiangditu',
  name: 0xfbdf9f,
  plate: 'rank/ui/rank/phb_img_mingzik',
} as const;

/** Row with a rune for the selected slot. */
@RefClass
export class RuneShowItemComp extends RuneCard<RuneCandidate> {
  private get isWorn(): boolean {
    const { heroUUid, runeData } = this.data;
    return runeData.heroUuid === heroUUid;
  }

  private get style() {
    return this.isWorn ? WORN_STYLE : DEFAULT_STYLE;
  }

  bigBg() {
    return { source: this.style.ground };
  }

  nameBg() {
    return { source: this.style.plate };
  }

  runeName() {
    return { string: this.data.runeConfig.name, color: this.style.name };
  }

  numGroup() {
    return { active: !this.isWorn };
  }

  /** Shows the number of runes in the stack, or the name of the hero that wears the rune. */
  haveNum() {
    const { heroUuid, num = 1 } = this.data.runeData;
    const wearer = HeroModule.Ins.getHero(heroUuid);
    return { string: wearer ? `${heroNameOf(wearer)}戴着` : `数量：${num}` };
  }

  operateBtn() {
    const { have } = this.data;
    if (this.isWorn) return { string: '拆卸', color: BTN_COLOR.GREEN };
    return { string: have ? '替换' : '穿戴', color: BTN_COLOR.YELLOW };
  }

  operate(): void {
    const { runeData } = this.data;
    if (this.isWorn) this.takeOff(runeData, this.lockButton('operateBtn'));
    else this.putOn(runeData, this.lockButton('operateBtn'));
  }

  protected putOn({ uuid }: Rune, onEnd: OnEnd): void {
    const { heroUuid, pos } = this.data.heroSlot;
    RuneProxy.Ins.PutOnRuneRequest({ uuid, heroUuid, pos }, [playEquipSound], onEnd);
  }

  protected takeOff({ uuid }: Rune, onEnd: OnEnd): void {
    RuneProxy.Ins.PutDownRuneRequest({ uuid }, [], onEnd);
  }
}
