import { PopAttrMgr } from '#core/tip/PopAttrMgr';
import type { Rect } from '#engine/scene/BaseNode';
import type { Hero_GameDef_S2C as Hero } from '#proxy/GameDefProto';

/**
 * Shows a message with the changed attributes when the hero on a page has been upgraded. Shows nothing if the page has
 * switched to another hero.
 */
export class HeroAttributeChanges {
  private shownHero: Hero | undefined;

  show(hero: Hero | undefined, area: Rect): void {
    const previousHero = this.shownHero;
    this.shownHero = hero;
    if (previousHero === hero || !hero || previousHero?.uuid !== hero.uuid) return;
    PopAttrMgr.Ins.show(previousHero?.attr ?? [], hero.attr ?? [], area);
  }
}
