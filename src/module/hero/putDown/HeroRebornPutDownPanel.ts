import { ListView } from '#component/list/ListView';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import { tween } from '#engine/tween/Tween';
import type { HeroRollbackPreviewR_Hero_S2C } from '#proxy/HeroProto';
import { HeroDynamicModel } from '../../common/hero/HeroDynamicModel';
import { heroModelPathOf } from '../../common/hero/heroDisplay';
import { EHeroEventType } from '../EHeroEventType';
import { HeroModule } from '../HeroModule';
import { HeroProxy } from '../HeroProxy';
import type { ReturnedReward } from './HeroRebornPutDownPanelItem';
import './HeroRebornPutDownPanelItem';

export interface LeavingHero {
  readonly heroUuid: string;
  /** Battle team that the hero leaves. If undefined, the hero leaves the formation. */
  readonly teamId?: number;
}

/** Pixels by which the bubbles rise. */
const BUBBLE_RISE_HEIGHT = 120;
/** Seconds that each bubble takes to rise, by the name of its node. */
const BUBBLE_SECONDS = { bubble1: 2.6, bubble2: 3.4, bubble3: 2.2 };

/**
 * Lets the player remove a hero from its team, either with its current level or reset to level 1. The panel only
 * dispatches an event; the listeners of this event remove the hero.
 */
@RefClass
export class HeroRebornPutDownPanel extends BasePanel<LeavingHero> {
  override readonly skinName = 'hero/prefabs/heroRebornPutDownPanel';
  private leavingHero!: LeavingHero;

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.onTap('putDownBtn', () => this.choose(EHeroEventType.NormalPutDown));
    this.onTap('rebornBtn', () => this.choose(EHeroEventType.RebornPutDown));
  }

  override updateView(leavingHero: LeavingHero): void {
    this.leavingHero = leavingHero;
    const { heroUuid } = leavingHero;
    const hero = HeroModule.Ins.getHero(heroUuid);
    this.component('heroDynamicModel', HeroDynamicModel).model = hero ? heroModelPathOf(hero) : '';
    this.showRewards([]);
    this.node('nothing').active = false;
    const showPreview = this.whileShown(({ rewardPreview }: HeroRollbackPreviewR_Hero_S2C) => {
      const rewards = [...(rewardPreview?.rewards ?? [])];
      this.showRewards(rewards.map(({ type = 0, code = 0, num }) => ({ itemData: { type, code, num } })));
      this.node('nothing').active = rewards.length === 0;
    });
    HeroProxy.Ins.HeroRollbackPreviewRequest({ uuid: heroUuid }, [showPreview]);
  }

  override show(): void {
    for (const [name, seconds] of Object.entries(BUBBLE_SECONDS)) {
      const bubble = this.node(name);
      const { y } = bubble;
      const riseTween = tween(bubble)
        .repeatForever(
          tween(bubble)
            .set({ y, opacity: 255 })
            .to(seconds, { y: y + BUBBLE_RISE_HEIGHT, opacity: 0 }),
        )
        .start();
      this.addCleanup(() => {
        riseTween.stop();
        bubble.y = y;
      });
    }
  }

  private showRewards(rewards: ReturnedReward[]): void {
    this.component('rewardList', ListView).dataProvider = rewards;
  }

  private choose(choice: EHeroEventType.NormalPutDown | EHeroEventType.RebornPutDown): void {
    const { heroUuid, teamId } = this.leavingHero;
    HeroModule.Ins.dispatchEvent(choice, heroUuid, teamId);
    this.close();
  }
}
