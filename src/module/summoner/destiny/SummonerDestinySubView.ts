/*
 * Shows the path of destiny points, the leader beside the last lit one, and the price of the next.
 * `showPath` runs on opening and after each `SummonerInfoUpdate`, and compares the number of lit
 * points with `litCount`. The first draw places the leader and the scroll position at once; a
 * later change makes him walk there, scrolls along and plays the lighting effect. Changes of
 * currency redraw only the price.
 */
import { SummonerUtils } from '#config/growth/SummonerUtils';
import { JumpMgr } from '#core/jump/JumpMgr';
import { BaseView } from '#core/view/BaseView';
import { RefClass } from '#engine/base/ClassUtils';
import { Json } from '#extension/collection/Json';
import { GameSpine } from '#extension/component/GameSpine';
import { RoleSpine } from '#extension/component/RoleSpine';
import { ResourseBarItemComponent } from '../../common/resource/ResourseBarItemComponent';
import { GrowthButton } from '../../growth/GrowthButton';
import { attributeSumOf } from '../../growth/HeroRuneAttrDetailView';
import { watchCurrencies } from '../../growth/watchCurrencies';
import { getSummonerSkinPath } from '../getSummonerSkinPath';
import { lightNextDestinyPoint } from '../growSummoner';
import { SummonerModule, SummonerModuleEventType } from '../SummonerModule';
import type { DestinyEntry } from './SummonerDestinyItem';
import { SummonerDestinyList } from './SummonerDestinyList';
import { WalkingSummoner } from './WalkingSummoner';
import './SummonerDestinyItem';

/**
 * As long as the leader's walk in `WalkingSummoner`, so that the view moves along with him.
 */
const SCROLL_SECONDS = 0.6;

/** Page for lighting the leader's destiny points. */
@RefClass
export class SummonerDestinySubView extends BaseView {
  override readonly skinName = 'summoner/prefabs/summonerDestinySubView';
  /** Number of lit points when the page was last drawn; −1 after opening. */
  private litCount = -1;

  private get list(): SummonerDestinyList {
    return this.component('content', SummonerDestinyList);
  }

  private get activeBtn(): GrowthButton {
    return this.component('activeBtn', GrowthButton);
  }

  override addEvents(): void {
    this.onTap('activeBtn', () => lightNextDestinyPoint(this.activeBtn));
    this.onTap('allAttrBtn', this.showTotalAttributes);
    this.onTap('setSkillBtn', () => JumpMgr.Ins.jumpTo('SummonerBattleSkillSetPanel'));
    this.listen(SummonerModule.Ins, SummonerModuleEventType.SummonerInfoUpdate, () =>
      this.runOnNextFrame(this.showPath),
    );
    watchCurrencies(this, this.showPrice);
  }

  override updateView(): void {
    // Forces a full draw even if the count hasn't changed, and tells `showPath` to skip the
    // animations.
    this.litCount = -1;
    this.component('model', RoleSpine).source = getSummonerSkinPath();
    this.node('activeEffect').active = false;
    this.showPath();
  }

  private showPath(): void {
    const { list, litCount: previousCount } = this;
    const path = SummonerUtils.getDestinyPath();
    // Missing info counts as no lit points, and the count never exceeds the length of the path.
    const currentCount = Math.min(SummonerModule.Ins.info?.destiny ?? 0, path.length);
    // Stands before the early return, because the price is refreshed even if no point has been
    // lit.
    this.showPrice();
    if (currentCount === previousCount) return;
    this.litCount = currentCount;
    // Must be set before positions are requested: the path begins at the lower edge, so each
    // position depends on the height that the list derives from the number of entries.
    list.dataProvider = path.map(
      (point, i): DestinyEntry => ({ point, actived: i < currentCount, selected: i === currentCount }),
    );
    // The leader stands at the last lit point. With none lit the index is −1, for which the list
    // returns the start of the path.
    const position = list.getPointPosition(currentCount - 1);
    // Scrolls to the next point to light, or to the last one if all are lit: with 5 of 20 lit to
    // index 5, with 20 of 20 to index 19.
    const nextIndex = Math.min(currentCount, path.length - 1);
    if (previousCount < 0) {
      this.component('walker', WalkingSummoner).standAt(position);
      list.scrollToIndex(nextIndex);
      return;
    }
    this.component('walker', WalkingSummoner).walkTo(position);
    list.scrollToIndex(nextIndex, SCROLL_SECONDS);
    this.playLightEffect(position);
  }

  private playLightEffect({ x, y }: { x: number; y: number }): void {
    const effect = this.component('activeEffect', GameSpine);
    effect.node.active = true;
    effect.node.setPosition(x, y);
    effect.play(effect.defaultAnimation, false, true);
  }

  private showPrice(): void {
    const { activeBtn } = this;
    // Without a cost, the text about the completed path replaces the button. A cost without
    // entries keeps the button and hides only the resource bar.
    const cost = SummonerModule.Ins.destinyPrice;
    const [price] = cost ?? [];
    activeBtn.node.active = cost !== undefined;
    this.node('allActiveTips').active = cost === undefined;
    this.node('resourceBar').active = price !== undefined;
    if (!cost) return;
    activeBtn.showPrice(cost, '学习');
    const bar = this.component('resourceBar', ResourseBarItemComponent);
    // The bar is only filled again if the price asks for a different item, not at every change of
    // currency.
    if (price && bar.data?.code !== price[1]) bar.setData({ type: price[0], code: price[1], hasWay: true });
  }

  private showTotalAttributes(): void {
    // Takes in every lit point, including those that teach a skill, whose attributes the path
    // itself doesn't show.
    const litPoints = SummonerUtils.getDestinyPath().slice(0, this.litCount);
    JumpMgr.Ins.jumpTo(
      'SummonerDestinyAttrPanel',
      attributeSumOf(litPoints.map(({ baseAttr }) => Json.parse(baseAttr) ?? [])),
    );
  }
}
