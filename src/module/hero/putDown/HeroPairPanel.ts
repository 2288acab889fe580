import { BaseItem } from '#component/item/BaseItem';
import type { Selectable } from '#component/list/selection';
import { PopMgr } from '#core/tip/PopMgr';
import { type Tween, tween } from '#engine/tween/Tween';
import type { Hero_GameDef_S2C as Hero } from '#proxy/GameDefProto';
import { heroLoaderOf, heroNameOf } from '../../common/hero/heroDisplay';
import { HeroModule } from '../HeroModule';
import type { HeroBagEntry } from '../roster/HeroBagViewItem';
import { HeroListPanel } from '../roster/HeroListPanel';

/** List entry of a hero that can be chosen as the partner. */
export interface PartnerEntry extends HeroBagEntry, Selectable {
  readonly hero: Hero;
}

/** Horizontal distance of the gift from the middle, in pixels. */
const GIFT_OFFSET = 66;
const HIGHER_LEVEL_COLOR = 0xc8ff7a;
const LOWER_LEVEL_COLOR = 0xffc29a;

/**
 * Panel with a hero on the left, a partner on the right that the player chooses from a list, and a gift that moves
 * between them.
 */
export abstract class HeroPairPanel<D extends { readonly heroUuid: string }> extends HeroListPanel<D> {
  protected panelData!: D;
  private partner: Hero | undefined;
  private giftTween: Tween | null = null;
  /** Side on which the gift lies until a partner is chosen: -1 is left, 1 is right. */
  protected readonly initialGiftSide: -1 | 1 = -1;

  /** Returns the heroes that the list shows, in the order of the list. */
  protected abstract findCandidates(): readonly Hero[];
  /** Returns the hero and its partner as they will be if the player confirms the choice. */
  protected abstract getHeroesAfterChoice(hero: Hero, partner: Hero): readonly [Hero, Hero];
  protected abstract applyChoice(hero: Hero, partner: Hero): void;
  protected abstract putDown(): void;

  /** Returns why a hero can't be chosen; undefined if it can. */
  protected getUnavailableReason(_candidate: Hero): string | undefined {
    return undefined;
  }

  /** The partner that is chosen when the panel opens. */
  protected get initialPartner(): Hero | undefined {
    return undefined;
  }

  protected get hero(): Hero | undefined {
    return HeroModule.Ins.getHero(this.panelData.heroUuid);
  }

  override addEvents(): void {
    super.addEvents();
    this.onTap('putDownBtn', this.putDown);
    this.onTap('okBtn', this.confirm);
  }

  override updateView(panelData: D): void {
    this.panelData = panelData;
    this.partner = this.initialPartner;
    super.updateView(panelData);
  }

  override onClose(): void {
    this.giftTween?.stop();
  }

  /**
   * Returns the entries of the list. Also updates the chosen partner, because that hero may have changed or be gone.
   */
  protected override findEntries(): PartnerEntry[] {
    const candidates = this.findCandidates();
    this.partner = candidates.find(({ uuid }) => uuid === this.partner?.uuid);
    this.showPair();
    return candidates.map((hero) => {
      const reason = this.getUnavailableReason(hero);
      return {
        hero,
        isSelect: hero.uuid === this.partner?.uuid,
        canSelect: () => !reason,
        onCantSelect: () => PopMgr.Ins.showReason(reason ?? ''),
        onClick: () => !reason && this.choosePartner(hero),
      };
    });
  }

  private choosePartner(partner: Hero): void {
    if (partner.uuid === this.partner?.uuid) return;
    this.partner = partner;
    this.showPair();
    this.animateGift();
  }

  private showPair(): void {
    const { hero, partner, initialGiftSide } = this;
    if (!hero) return;
    const after = partner && this.getHeroesAfterChoice(hero, partner);
    this.showSide('origin', hero, after?.[0]);
    this.showSide('target', partner, after?.[1]);
    this.node('gift').setPosition((partner ? -initialGiftSide : initialGiftSide) * GIFT_OFFSET, 0);
  }

  private showSide(side: 'origin' | 'target', hero: Hero | undefined, after: Hero | undefined): void {
    this.component(`${side}HeroItem`, BaseItem).loader = hero ? heroLoaderOf(hero) : null;
    this.label(`${side}Name`).string = hero ? heroNameOf(hero) : '请选择';
    const [currentLevel, newLevel] = [hero?.level ?? 0, after?.level ?? 0];
    const levelLabel = this.label(`${side}Level`);
    levelLabel.node.active = newLevel > 0 && currentLevel !== newLevel;
    levelLabel.string = `${currentLevel}级 → ${newLevel}级`;
    levelLabel.color = newLevel > currentLevel ? HIGHER_LEVEL_COLOR : LOWER_LEVEL_COLOR;
  }

  private animateGift(): void {
    const gift = this.node('gift');
    const targetX = -this.initialGiftSide * GIFT_OFFSET;
    this.giftTween?.stop();
    gift.setPosition(-targetX, 0);
    this.giftTween = tween(gift)
      .to(0.16, { x: 0, y: 44 }, { easing: 'outSine' })
      .to(0.2, { x: targetX, y: 0 }, { easing: 'inSine' })
      .start();
  }

  private confirm(): void {
    const { hero, partner } = this;
    if (hero && partner) this.applyChoice(hero, partner);
    else PopMgr.Ins.showReason('请先选择一名狗将');
  }
}
