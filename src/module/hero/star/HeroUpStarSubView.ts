import { JumpMgr } from '#core/jump/JumpMgr';
import { BaseView } from '#core/view/BaseView';
import { RefClass } from '#engine/base/ClassUtils';
import type { Hero_GameDef_S2C as Hero } from '#proxy/GameDefProto';
import { GrowthButton } from '../../growth/GrowthButton';
import { showRedDot } from '../../growth/showRedDot';
import { watchCurrencies } from '../../growth/watchCurrencies';
import { EHeroEventType } from '../EHeroEventType';
import { HeroModule } from '../HeroModule';
import type { HeroPageData } from '../train/heroPages';
import { getNextOrLastAwakening } from './awakening';
import { awakenHero, raiseStar } from './raiseStars';
import { canUseWildShards, shardNeedOf } from './shards';
import { showAwakening, showAwakeningCost } from './showAwakening';
import { showShards, showStars } from './showStars';
import './HeroUpStarAttrItem';

/** Page on which a hero gets stars and awakenings. */
@RefClass
export class HeroUpStarSubView extends BaseView<HeroPageData> {
  override readonly skinName = 'hero/prefabs/heroUpStarSubView';
  private uuid = '';
  private hero: Hero | undefined;

  override addEvents(): void {
    this.onTap('addBtn', () => JumpMgr.Ins.jumpTo('HeroUpStarAutoExchangePanel', { heroCode: this.hero?.code }));
    this.onTap('upStarBtn', () => this.hero && raiseStar(this.hero, this.component('upStarBtn', GrowthButton)));
    this.onTap(
      'ColorCostBtn_awake',
      () => this.hero && awakenHero(this.hero, this.component('ColorCostBtn_awake', GrowthButton)),
    );
    this.onTap('heroAwakeBtn', this.openNextAwakening);
    this.listen(HeroModule.Ins, EHeroEventType.HeroListUpdate, () => this.runOnNextFrame(this.showHero));
    watchCurrencies(this, this.showCosts);
  }

  override updateView({ myHeroUuid }: HeroPageData): void {
    this.uuid = myHeroUuid;
    this.showHero();
  }

  override onClose(): void {
    this.hero = undefined;
  }

  private showHero(): void {
    const hero = HeroModule.Ins.getHero(this.uuid);
    if (!hero || hero === this.hero) return;
    this.hero = hero;
    this.sprite('sleeper').replace(`hero/ui/star/dog${hero.awakeLevel ?? 0}`);
    showStars(this, hero);
    showAwakening(this, hero);
    this.showCosts();
  }

  /** Shows the costs of the next star and the next awakening, and whether the player can pay them. */
  private showCosts(): void {
    const { hero } = this;
    if (!hero) return;
    showShards(this, hero);
    showAwakeningCost(this, hero);
    this._updateRed(hero);
  }

  private _updateRed(hero: Hero): void {
    const shardNeed = shardNeedOf(hero.code);
    showRedDot(this.node('upStarBtn'), HeroModule.Ins.isHeroCanUpStar(hero));
    showRedDot(this.node('ColorCostBtn_awake'), HeroModule.Ins.isHeroCanAwake(hero));
    showRedDot(this.node('addBtn'), shardNeed !== undefined && canUseWildShards(shardNeed), 0.8);
  }

  private openNextAwakening(): void {
    const { hero } = this;
    const awakening = hero && getNextOrLastAwakening(hero);
    if (awakening) JumpMgr.Ins.jumpTo('HeroAwakeView', { heroCode: hero.code, awakeLevel: awakening.level });
  }
}
