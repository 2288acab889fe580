import { ListView } from '#component/list/ListView';
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import type { IEntityDataLoader } from '#config/schema/entities';
import { RefClass } from '#engine/base/ClassUtils';
import { ScrollEvent } from '#engine/scroll/ScrollView';
import { BaseComponent } from '#extension/component/BaseComponent';
import { CommonRewardBaseItem, type RewardEntry } from './CommonRewardBaseItem';
import { REWARDS_PER_ROW, splitIntoRows } from './RewardRow';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    RewardGrid: RewardGrid;
  }
}

const ROW_HEIGHT = 170;
/** Maximum number of visible rows; the list scrolls if there are more. */
const MAX_VISIBLE_ROWS = 2;
/** Seconds between two rewards. */
const REWARD_INTERVAL = 0.06;
/** Seconds until the first reward appears, after the title's animation. */
const FIRST_DELAY = 0.25;
/** Seconds that the last row stays visible before the list scrolls back to the first. */
const LAST_ROW_PAUSE = 0.8;

/**
 * Makes the rewards in this node's list appear one after another. The list scrolls down with them, and back to the top
 * at the end.
 */
@RefClass
export class RewardGrid extends BaseComponent {
  static override readonly requires = [ScrollerListComponent];

  /** Scroll speed in pixels per second. */
  moveSpeed = 1000;
  playing = false;
  /** Called after each reward that appears. The function may pause the playback. */
  onAppear: (loader: IEntityDataLoader) => void = () => {};
  /** Called when all rewards have appeared. */
  onAllAppeared = (): void => {};
  /** Called when the first rewards are visible again. */
  onScrolledBack = (): void => {};

  private entries: RewardEntry[] = [];
  private nextIndex = 0;
  /** Whether all rewards have appeared. Stays false while the playback is paused. */
  private isDone = true;
  private secondsToNext = 0;
  private scrollBackTimer = 0;
  /** Height of the node if all rewards fit without scrolling. Leaves space for the glow around the cells. */
  private initialHeight = 0;

  get loaders(): IEntityDataLoader[] {
    return this.entries.map(({ entityLoader }) => entityLoader);
  }

  /** Adds rewards to the list. `rates` contains a multiple of the normal amount for each of them. */
  add(loaders: readonly IEntityDataLoader[], rates: readonly number[] = []): void {
    this.stopTimer(this.scrollBackTimer);
    this.entries.push(...loaders.map((entityLoader, i) => ({ entityLoader, rate: rates[i], isHidden: true })));
    const rows = splitIntoRows(this.entries);
    this.list.dataProvider = rows;
    this.node.height = rows.length > MAX_VISIBLE_ROWS ? MAX_VISIBLE_ROWS * ROW_HEIGHT : this.initialHeight;
    this.secondsToNext = this.nextIndex === 0 ? FIRST_DELAY : this.scrollToReward(this.nextIndex);
    this.playing ||= this.isDone;
    this.isDone = false;
  }

  showAll(): void {
    for (const entry of this.entries) entry.isHidden = false;
    this.nextIndex = this.entries.length;
    this.list.dataProvider = splitIntoRows(this.entries);
    this.finishPlayback();
  }

  reset(): void {
    this.stopTimer(this.scrollBackTimer);
    this.playing = false;
    this.isDone = true;
    this.entries = [];
    this.nextIndex = 0;
    this.list.dataProvider = [];
    this.list.scrollToIndex(0);
  }

  override onLoad(): void {
    this.initialHeight = this.node.height;
  }

  override onEnable(): void {
    // The list doesn't scroll back by itself once the player has scrolled.
    this.listen(this.node, ScrollEvent.Begin, () => this.stopTimer(this.scrollBackTimer));
  }

  override update(dt: number): void {
    if (!this.playing) return;
    this.secondsToNext -= dt;
    while (this.playing && this.secondsToNext <= 0 && this.nextIndex < this.entries.length) {
      this.secondsToNext += REWARD_INTERVAL;
      this.showNextReward();
    }
    if (this.playing && this.nextIndex === this.entries.length) this.finishPlayback();
  }

  private get list(): ScrollerListComponent {
    return this.getComponent(ScrollerListComponent)!;
  }

  private showNextReward(): void {
    const index = this.nextIndex++;
    const row = Math.floor(index / REWARDS_PER_ROW);
    const entry = this.entries[index];
    const cells = this.list.getItemByIndex(row)?.getComponentInChildren(ListView);
    const cell = cells?.getItemCompByIndex(index % REWARDS_PER_ROW);
    if (cell instanceof CommonRewardBaseItem) cell.appear();
    // A reward in a row that isn't visible yet appears when the row scrolls into view.
    entry.isHidden = false;
    if (index % REWARDS_PER_ROW === 0) this.scrollToReward(index);
    this.onAppear(entry.entityLoader);
  }

  private finishPlayback(): void {
    this.playing = false;
    this.isDone = true;
    this.onAllAppeared();
    if (this.entries.length <= MAX_VISIBLE_ROWS * REWARDS_PER_ROW) this.onScrolledBack();
    else
      this.scrollBackTimer = this.runLater(
        this.scrollToReward(this.entries.length - 1) + LAST_ROW_PAUSE,
        this.scrollBack,
      );
  }

  private scrollBack(): void {
    this.scrollBackTimer = this.runLater(this.scrollTo(0), this.onScrolledBack);
  }

  /** Scrolls until the row of a reward is the last visible one. Returns the seconds that it takes. */
  private scrollToReward(index: number): number {
    return this.scrollTo(Math.max(0, Math.floor(index / REWARDS_PER_ROW) + 1 - MAX_VISIBLE_ROWS));
  }

  /** Scrolls until `row` is at the top. Returns the seconds that it takes. */
  private scrollTo(row: number): number {
    const { list, moveSpeed } = this;
    const seconds = Math.abs(row * ROW_HEIGHT - (list.scrollerView?.getScrollOffset().y ?? 0)) / moveSpeed;
    list.scrollToIndex(row, seconds);
    return seconds;
  }
}
