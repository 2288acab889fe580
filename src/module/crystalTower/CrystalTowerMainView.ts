/*
 * Runs the screen on which the player picks a kind of crystal and breaks it with three hits or
 * opens many at once. The third hit sends the request, and the prizes come back through the
 * `Opened` event. They are shown when the hit has landed too, followed by the burst and the next
 * crystal. `isBreaking` blocks hits and changes of kind from the request until then, and `_tweens`
 * holds the rewards in flight, during which the points bar waits.
 */
import { BaseItem } from '#component/item/BaseItem';
import { showRows } from '#component/list/showRows';
import type { IEntityDataLoader, RewardList } from '#config/schema/entities';
import type { CrystalTowerLO } from '#config/tables/challenge';
import { UIMgr } from '#core/manager/UIMgr';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { BaseView } from '#core/view/BaseView';
import { MAX_CRYSTALS_AT_ONCE } from '#define/CrystalTower';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Tween } from '#engine/tween/Tween';
import { UILayerType } from '#extension/view/layers';
import { EEntityType_Common_Enum as Entity, MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import { BagModule, BagModuleEventType } from '../bag/BagModule';
import { helpHandler } from '../common/help/helpHandler';
import { ResourseBarComponent } from '../common/resource/ResourseBarComponent';
import { EntityDataLoader } from '../entity/EntityDataLoader';
import { openItemSource } from '../entity/openItemSource';
import { GuideLockTypes } from '../guide/GuideLockTypes';
import { GuideModule } from '../guide/GuideModule';
import { CrystalPoints } from './CrystalPoints';
import { CrystalTowerBigItem, HITS_TO_BREAK } from './CrystalTowerBigItem';
import { CrystalTowerEventType, CrystalTowerModule, countOwnedCrystals } from './CrystalTowerModule';
import { CrystalTowerOddsPanel } from './CrystalTowerOddsPanel';
import { CrystalTowerSmallItem } from './CrystalTowerSmallItem';
import { betterKindOf, openCrystalExchange } from './crystalExchange';
import { createContentFlight, createPointsFlight } from './rewardFlights';

/** Main screen of the crystal tower: a cave in which a miner breaks crystals. */
@RefClass
export class CrystalTowerMainView extends BaseView {
  override readonly skinName = 'crystalTower/prefabs/view/crystal_tower_main_view';
  override isOpaque = true;

  /**
   * Unset until `initRunData` selects a kind, so nothing may read it earlier.
   */
  private kind!: CrystalTowerLO;
  /**
   * Goes from 0 to `HITS_TO_BREAK` and returns to 0 whenever a kind is selected, even the same
   * one.
   */
  private hits = 0;
  /** Whether crystals are being opened. Further hits are ignored until the next crystal appears. */
  private isBreaking = false;
  /**
   * Cleared when a hit starts and set when the pickaxe lands. The contents wait for this as well
   * as for `prizes`.
   */
  private hasLastHitLanded = false;
  /** Contents of the opened crystal, until they are shown. */
  private prizes: RewardList | null = null;
  /**
   * Flights take themselves out of this list when they end. Those still in it on closing are
   * stopped.
   */
  private readonly _tweens: Tween[] = [];

  private get largeCrystal(): CrystalTowerBigItem {
    return this.component('center_list', CrystalTowerBigItem);
  }

  private get pointsBar(): CrystalPoints {
    return this.component('points', CrystalPoints);
  }

  private get kindBoxes(): CrystalTowerSmallItem[] {
    return this.node('box_list').getComponentsInChildren(CrystalTowerSmallItem);
  }

  /** Whether a reward or points are still moving across the screen. */
  isPlayingAnimation(): boolean {
    return this._tweens.length > 0;
  }

  /** Returns the box for the kind of crystal with that code. */
  getItemByCfgCode(code: number): CrystalTowerSmallItem | undefined {
    return this.kindBoxes.find(({ data }) => data.kind.code === code);
  }

  /**
   * The reset comes before the selection, because `selectKind` updates the points bar only if
   * `isBreaking` is false.
   */
  override initRunData(): void {
    this.component('resource_bar', ResourseBarComponent).setData({
      data: [[Entity.EEntityTypeMoney, Money.EPropertyTypeDiamond, true]],
    });
    this.node('block_panel').active = false;
    this.reset();
    this.selectKind(this.findRarestOwned() ?? CrystalTowerModule.Ins.kinds[0]);
  }

  override addEvents(): void {
    const module = CrystalTowerModule.Ins;
    this.onTap('strike_area', this.hitCrystal);
    this.onTap('open_btn', this.hitCrystal);
    this.onTap('hundred_btn', this.openManyCrystals);
    this.onTap('exchange_btn', this.openExchangePanel);
    this.onTap('odds_btn', () => UIMgr.Ins.open(CrystalTowerOddsPanel, UILayerType.View));
    this.onTap('help_btn', helpHandler({ moduleId: Module.CrystalTower }));
    this.listen(module, CrystalTowerEventType.ClickSmallBox, (_, [code]) => this.onBoxTap(code));
    this.listen(module, CrystalTowerEventType.Opened, (_, [prizes, num]) => this.onOpened(prizes, num));
    this.listen(module, CrystalTowerEventType.InfoUpdate, this.updateCounts);
    this.listen(BagModule.Ins, BagModuleEventType.Update, () => this.runOnNextFrame(this.updateCounts));
  }

  /**
   * Contents that have arrived but aren't shown yet go to the common prize display, so that
   * closing early doesn't hide them from the player. The `splice` empties the list while stopping
   * the flights.
   */
  override onClose(): void {
    for (const flight of this._tweens.splice(0)) flight.stop();
    if (this.prizes) CrystalTowerModule.Ins.showPrizes(this.prizes);
    this.reset();
  }

  private reset(): void {
    this.hits = 0;
    this.isBreaking = false;
    this.prizes = null;
    for (const name of ['loot', 'drift']) this.node(name).active = false;
  }

  /** Returns the rarest kind of crystal that the player has. */
  private findRarestOwned(): CrystalTowerLO | undefined {
    // Relies on the kinds being ordered from common to rare, as it takes the last one owned. Gives
    // undefined if the player has none.
    return CrystalTowerModule.Ins.kinds.filter((kind) => countOwnedCrystals(kind) > 0).at(-1);
  }

  private onBoxTap(code: number): void {
    const kind = CrystalTowerModule.Ins.kinds.find((each) => each.code === code);
    // The kind must stay the same while a crystal is being opened, because the burst and the
    // search for points in the prizes use it.
    if (kind && kind !== this.kind && !this.isBreaking) this.selectKind(kind);
  }

  /**
   * The order matters: `updateCounts` hands the new kind and hits to the large crystal, and
   * `playAppear` then reads them from there. If there is no better kind to exchange for, the
   * exchange button is hidden and its icons stay as they are.
   */
  private selectKind(kind: CrystalTowerLO): void {
    this.kind = kind;
    this.hits = 0;
    this.updateCounts();
    this.largeCrystal.playAppear();
    const betterKind = betterKindOf(kind);
    this.node('exchange_btn').active = betterKind !== undefined;
    if (!betterKind) return;
    this.sprite('from_icon').source = iconOf(kind);
    this.sprite('to_icon').source = iconOf(betterKind);
    this.label('exchange_num').string = `${betterKind.exchange?.triples[0][2]}`;
  }

  private updateCounts(): void {
    const { kind, hits } = this;
    this.largeCrystal.data = { kind, hits };
    // Other boxes are suggested only when the chosen kind has run out, and only if the player owns
    // some of theirs.
    const isUsedUp = countOwnedCrystals(kind) === 0;
    showRows(this.kindBoxes, CrystalTowerModule.Ins.kinds, (box, each) => {
      box.data = { kind: each, isChosen: each === kind, isSuggested: isUsedUp && countOwnedCrystals(each) > 0 };
    });
    // Doesn't update the bar during an animation, because new points are counted when they reach the bar.
    if (!this.isBreaking && !this.isPlayingAnimation()) this.pointsBar.updateProgress();
  }

  /**
   * The first two hits are only animated. The third also sends the request at once, without
   * waiting for the pickaxe, so the animation covers part of the waiting time.
   */
  private hitCrystal(): void {
    const { kind, largeCrystal } = this;
    if (this.isBreaking) return;
    if (countOwnedCrystals(kind) === 0) {
      this.showSources();
      return;
    }
    this.hits++;
    this.isBreaking = this.hits === HITS_TO_BREAK;
    this.hasLastHitLanded = false;
    // Updates the hint with the new number of hits before the animation starts.
    largeCrystal.data = { kind, hits: this.hits };
    largeCrystal.playHit(this.hits, () => {
      this.hasLastHitLanded = true;
      this.showContentsWhenReady();
    });
    // Success is handled by the `Opened` event. The callback deals with a failure alone, where the
    // next crystal has to appear or the screen would stay blocked.
    if (this.isBreaking)
      CrystalTowerModule.Ins.open(kind.code, 1, (failure) => failure !== undefined && this.showNextCrystal());
  }

  private showSources(): void {
    const [type, code] = this.kind.costs!.triples[0];
    const crystal = EntityDataLoader.Ins.getDataLoaderByTypeCode(type, code);
    if (crystal) openItemSource(crystal);
  }

  /**
   * Skips the three hits and sends the request straight away. The number is capped, so a larger
   * stock needs several taps.
   */
  private openManyCrystals(): void {
    const num = Math.min(MAX_CRYSTALS_AT_ONCE, countOwnedCrystals(this.kind));
    if (this.isBreaking) return;
    if (num === 0) {
      this.showSources();
      return;
    }
    this.isBreaking = true;
    // Stays active until `showNextCrystal` turns it off, after the burst or a failure.
    this.node('block_panel').active = true;
    CrystalTowerModule.Ins.open(this.kind.code, num, (failure) => failure !== undefined && this.showNextCrystal());
  }

  /**
   * Without prizes there is nothing to show, so the next crystal appears directly. Several
   * crystals show their prizes together in the common display, while those of a single one are
   * kept for `showContentsWhenReady`.
   */
  private onOpened(prizes: RewardList, num: number): void {
    if (prizes.length === 0) this.showNextCrystal();
    else if (num > 1) {
      CrystalTowerModule.Ins.showPrizes(prizes);
      this.largeCrystal.playBurst(() => this.showNextCrystal());
    } else {
      this.prizes = prizes;
      this.showContentsWhenReady();
    }
  }

  /** Shows the contents, once the last hit has landed and the server has sent them. */
  private showContentsWhenReady(): void {
    const { prizes } = this;
    // Called both when a hit lands and when the prizes arrive. The call that finds one of the two
    // missing does nothing and leaves the work to a later one.
    if (!prizes || !this.hasLastHitLanded) return;
    // Cleared before anything is shown, so that neither another call nor `onClose` shows the same
    // prizes again.
    this.prizes = null;
    // Tells points from content by the code of the first points entry of the kind. The first match
    // flies as points, and the first other entry as content.
    const isPoint = ({ code }: IEntityDataLoader) => code === this.kind.points?.triples[0][1];
    const [points, content] = [prizes.entites.find(isPoint), prizes.entites.find((each) => !isPoint(each))];
    this.largeCrystal.playBurst(() => this.showNextCrystal());
    if (content) {
      this.component('loot_item', BaseItem).data = content.entity;
      this.label('loot_name').string = `${content.name}×${NumberFormatUtils.formatNumStyle1(content.num)}`;
      this.playRewardFlight('loot', createContentFlight);
    }
    if (points) {
      this.label('drift_num').string = `+${points.num}`;
      this.playRewardFlight('drift', createPointsFlight);
    }
  }

  /** Shows the next crystal. If the player has none left of the kind, switches to another kind. */
  private showNextCrystal(): void {
    // Released before the selection, so that `updateCounts` can update the points bar if no reward
    // is in flight.
    this.isBreaking = false;
    this.node('block_panel').active = false;
    // Stays with a used-up kind while the guide holds its lock, so the view doesn't switch during
    // that time.
    const shouldKeepKind =
      countOwnedCrystals(this.kind) > 0 || GuideModule.Ins.isLocked(GuideLockTypes.CrystalViewRoll);
    // If no other kind is owned either, the current one is selected again, which resets the hits
    // and shows it translucent.
    this.selectKind((shouldKeepKind ? undefined : this.findRarestOwned()) ?? this.kind);
  }

  private playRewardFlight(name: string, createTween: (node: Node) => Tween<Node>): void {
    const node = this.node(name);
    // A flight may still be running on this node from the previous crystal. It is stopped and
    // removed, so that two tweens don't move the same node and `isPlayingAnimation` doesn't stay
    // true.
    const runningIndex = this._tweens.findIndex(({ target }) => target === node);
    if (runningIndex >= 0) this._tweens.splice(runningIndex, 1)[0].stop();
    node.active = true;
    // The flight leaves the list at its end, and only then does the bar take in the new points.
    const flight: Tween = createTween(node).call(() => {
      node.active = false;
      this._tweens.splice(this._tweens.indexOf(flight), 1);
      this.pointsBar.updateProgress();
    });
    this._tweens.push(flight.start());
  }

  private openExchangePanel(): void {
    const betterKind = betterKindOf(this.kind);
    // The price belongs to the better kind, so that is the one checked and passed on. The panel
    // doesn't open if the player lacks the amount.
    if (betterKind?.exchange?.checkEnough(true)) openCrystalExchange(betterKind);
  }
}

/**
 * Gives an empty source if the kind has no cost to take an icon from.
 */
const iconOf = ({ costs }: CrystalTowerLO): string => costs?.entites.get(0)?.icon ?? '';
