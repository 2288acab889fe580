/*
 * Offers two ways for a hero to give up its place: leaving directly, or handing over to another
 * hero. updateView stores the LeavingHero, and both button handlers read it, so it has to run
 * before a tap. The hero's data is looked up by uuid each time, so a tap judges the current level.
 * The panel changes no hero itself: it dispatches an event or passes the LeavingHero on to the
 * next panel.
 */
import { BaseItem } from '#component/item/BaseItem';
import { UIMgr } from '#core/manager/UIMgr';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import { RichText } from '#engine/text/RichText';
import { UILayerType } from '#extension/view/layers';
import { heroLoaderOf, heroNameOf } from '../../common/hero/heroDisplay';
import { EHeroEventType } from '../EHeroEventType';
import { HeroModule } from '../HeroModule';
import { HeroChangePutDownConfirmPanel } from './HeroChangePutDownConfirmPanel';
import { HeroRebornPutDownPanel, type LeavingHero } from './HeroRebornPutDownPanel';

/** Lets the player choose how a hero leaves the formation. */
@RefClass
export class HeroChangePutDownPanel extends BasePanel<LeavingHero> {
  override readonly skinName = 'hero/prefabs/heroChangePutDownPanel';
  private leavingHero!: LeavingHero;

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.onTap('putDownBtn', this.putDown);
    this.onTap('lossLessChangeBtn', () => this.openNext(HeroChangePutDownConfirmPanel));
  }

  override updateView(leavingHero: LeavingHero): void {
    this.leavingHero = leavingHero;
    const hero = HeroModule.Ins.getHero(leavingHero.heroUuid);
    if (!hero) return;
    const name = heroNameOf(hero);
    this.component('heroItem', BaseItem).loader = heroLoaderOf(hero);
    this.label('heroName').string = name;
    this.component('tips', RichText).string = `对狗将<color=#c9383f>${name}</color>进行如下操作`;
  }

  /** Removes the hero from the formation if it was never upgraded. Otherwise, opens the panel that offers a reset. */
  private putDown(): void {
    // A hero that can't be found counts as level 1, so it skips the reset panel.
    const { level = 1, sectionLevel = 0 } = HeroModule.Ins.getHero(this.leavingHero.heroUuid) ?? {};
    // Either value alone is enough: level 1 with sectionLevel 1 also leads to the reset panel.
    if (level > 1 || sectionLevel > 0) {
      this.openNext(HeroRebornPutDownPanel);
      return;
    }
    HeroModule.Ins.dispatchEvent(EHeroEventType.NormalPutDown, this.leavingHero.heroUuid);
    this.close();
  }

  private openNext(panel: typeof HeroRebornPutDownPanel | typeof HeroChangePutDownConfirmPanel): void {
    this.close();
    UIMgr.Ins.open(panel, UILayerType.View, this.leavingHero);
  }
}
