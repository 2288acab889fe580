import { BaseItem } from '#component/item/BaseItem';
import type { Selectable } from '#component/list/selection';
import { PopMgr } from '#core/tip/PopMgr';
import { type Tween, tween } from '#engine/tween/Tween';
import type { Hero_GameDef_S2C as Hero } from '#proxy/GameDefProto';
import { loaderOf, nameOf } from '../../common/hero/heroLook';
import { HeroModule } from '../HeroModule';
import type { HeroBagEntry } from '../roster/HeroBagViewItem';
import { HeroListPanel } from '../roster/HeroListPanel';

/** A hero that the player may choose for another one. */
export interface PartnerEntry extends HeroBagEntry, Selectable {
  readonly hero: Hero;
}

/** What goes from one hero to the other lies this far beside the middle. */
const REACH = 66;
const BETTER = 0xc8ff7a;
const WORSE = 0xffc29a;

/** A hero at the left; at the right one whom the player chooses for it from a list; and something that goes from one to the other. */
export abstract class HeroPairPanel<D extends { readonly heroUuid: string }> extends HeroListPanel<D> {
  protected request!: D;
  private partner: Hero | undefined;
  private motion: Tween | null = null;
  /** Where the gift lies until somebody is chosen: at the left, or at the right. */
  protected readonly giver: -1 | 1 = -1;

  /** Who comes into question, in the order of the list. */
  protected abstract candidates(): readonly Hero[];
  /** Both as they are once the player has agreed. */
  protected abstract outcome(hero: Hero, partner: Hero): readonly [Hero, Hero];
  protected abstract agree(hero: Hero, partner: Hero): void;
  protected abstract putDown(): void;

  /** Why somebody can't be chosen. */
  protected refusalOf(_candidate: Hero): string | undefined {
    return undefined;
  }

  /** Who is chosen as the panel opens. */
  protected get firstPartner(): Hero | undefined {
    return undefined;
  }

  protected get hero(): Hero | undefined {
    return HeroModule.Ins.getHero(this.request.heroUuid);
  }

  override addEvents(): void {
    super.addEvents();
    this.onTap('putDownBtn', this.putDown);
    this.onTap('okBtn', this.confirm);
  }

  override updateView(request: D): void {
    this.request = request;
    this.partner = this.firstPartner;
    super.updateView(request);
  }

  override onClose(): void {
    this.motion?.stop();
  }

  /** Also when somebody has grown meanwhile, or is gone. */
  protected override findEntries(): PartnerEntry[] {
    const candidates = this.candidates();
    this.partner = candidates.find(({ uuid }) => uuid === this.partner?.uuid);
    this.showPair();
    return candidates.map((hero) => {
      const refusal = this.refusalOf(hero);
      return {
        hero,
        isSelect: hero.uuid === this.partner?.uuid,
        canSelect: () => !refusal,
        onCantSelect: () => PopMgr.Ins.refuse(refusal ?? ''),
        onClick: () => !refusal && this.choose(hero),
      };
    });
  }

  private choose(partner: Hero): void {
    if (partner.uuid === this.partner?.uuid) return;
    this.partner = partner;
    this.showPair();
    this.handOver();
  }

  private showPair(): void {
    const { hero, partner, giver } = this;
    if (!hero) return;
    const after = partner && this.outcome(hero, partner);
    this.showSide('origin', hero, after?.[0]);
    this.showSide('target', partner, after?.[1]);
    this.getElm('gift')!.setPosition((partner ? -giver : giver) * REACH, 0);
  }

  private showSide(side: 'origin' | 'target', hero: Hero | undefined, after: Hero | undefined): void {
    this.component(`${side}HeroItem`, BaseItem).loader = hero ? loaderOf(hero) : null;
    this.label(`${side}Name`).string = hero ? nameOf(hero) : '请选择';
    const [now, then] = [hero?.level ?? 0, after?.level ?? 0];
    const change = this.label(`${side}Level`);
    change.node.active = then > 0 && now !== then;
    change.string = `${now}级 → ${then}级`;
    change.color = then > now ? BETTER : WORSE;
  }

  private handOver(): void {
    const gift = this.getElm('gift')!;
    const goal = -this.giver * REACH;
    this.motion?.stop();
    gift.setPosition(-goal, 0);
    this.motion = tween(gift)
      .to(0.16, { x: 0, y: 44 }, { easing: 'outSine' })
      .to(0.2, { x: goal, y: 0 }, { easing: 'inSine' })
      .start();
  }

  private confirm(): void {
    const { hero, partner } = this;
    if (hero && partner) this.agree(hero, partner);
    else PopMgr.Ins.refuse('请先选择一名狗将');
  }
}
