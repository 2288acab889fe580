import { ListView } from '#component/list/ListView';
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import type { IEntityDataLoader } from '#config/schema/entities';
import { RefClass } from '#engine/base/ClassUtils';
import { ScrollEvent } from '#engine/scroll/ScrollView';
import { BaseComponent } from '#extension/component/BaseComponent';
import { CommonRewardBaseItem, type RewardEntry } from './CommonRewardBaseItem';
import { rowLength, rowsOf } from './RewardRow';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    RewardGrid: RewardGrid;
  }
}

const rowHeight = 170;
/** More rows scroll. */
const rowsInSight = 2;
/** Seconds from one reward to the next. */
const pace = 0.06;
/** Until the title stands. */
const firstDelay = 0.25;
/** For which the last row can be seen before the first one shows again. */
const lastLook = 0.8;

/** Lets rewards appear one after another in the list on its node, which follows them and then returns to the first ones. */
@RefClass
export class RewardGrid extends BaseComponent {
  static override readonly requires = [ScrollerListComponent];

  /** Pixels a second in which the list scrolls. */
  moveSpeed = 1000;
  playing = false;
  /** Told of each reward that has just appeared; it may stop the playing. */
  onAppear: (loader: IEntityDataLoader) => void = () => {};
  /** Told when all have. */
  onDone = (): void => {};
  /** Told when the first ones show again. */
  onReturn = (): void => {};

  private entries: RewardEntry[] = [];
  private next = 0;
  /** Not while the playing was only stopped in between. */
  private isDone = true;
  private wait = 0;
  private returning = 0;
  /** Has room for the light around the cells, which a scrolled list cuts off. */
  private ownHeight = 0;

  get loaders(): IEntityDataLoader[] {
    return this.entries.map(({ entityLoader }) => entityLoader);
  }

  /** `rates` tells how many times the usual amount each is. */
  add(loaders: readonly IEntityDataLoader[], rates: readonly number[] = []): void {
    this.stopTimer(this.returning);
    this.entries.push(...loaders.map((entityLoader, i) => ({ entityLoader, rate: rates[i], isHidden: true })));
    const rows = rowsOf(this.entries);
    this.list.dataProvider = rows;
    this.node.height = rows.length > rowsInSight ? rowsInSight * rowHeight : this.ownHeight;
    this.wait = this.next === 0 ? firstDelay : this.follow(this.next);
    this.playing ||= this.isDone;
    this.isDone = false;
  }

  showAll(): void {
    for (const entry of this.entries) entry.isHidden = false;
    this.next = this.entries.length;
    this.list.dataProvider = rowsOf(this.entries);
    this.finish();
  }

  reset(): void {
    this.stopTimer(this.returning);
    this.playing = false;
    this.isDone = true;
    this.entries = [];
    this.next = 0;
    this.list.dataProvider = [];
    this.list.scrollToIndex(0);
  }

  override onLoad(): void {
    this.ownHeight = this.node.height;
  }

  override onEnable(): void {
    // Whoever looks for himself isn't led back.
    this.listen(this.node, ScrollEvent.Begin, () => this.stopTimer(this.returning));
  }

  override update(dt: number): void {
    if (!this.playing) return;
    this.wait -= dt;
    while (this.playing && this.wait <= 0 && this.next < this.entries.length) {
      this.wait += pace;
      this.showNext();
    }
    if (this.playing && this.next === this.entries.length) this.finish();
  }

  private get list(): ScrollerListComponent {
    return this.getComponent(ScrollerListComponent)!;
  }

  private showNext(): void {
    const index = this.next++;
    const row = Math.floor(index / rowLength);
    const entry = this.entries[index];
    const cells = this.list.getItemByIndex(row)?.getComponentInChildren(ListView);
    const cell = cells?.getItemCompByIndex(index % rowLength);
    if (cell instanceof CommonRewardBaseItem) cell.appear();
    // A row that is out of sight shows it when it comes in.
    entry.isHidden = false;
    if (index % rowLength === 0) this.follow(index);
    this.onAppear(entry.entityLoader);
  }

  private finish(): void {
    this.playing = false;
    this.isDone = true;
    this.onDone();
    if (this.entries.length <= rowsInSight * rowLength) this.onReturn();
    else this.returning = this.later(this.follow(this.entries.length - 1) + lastLook, this.goBack);
  }

  private goBack(): void {
    this.returning = this.later(this.scrollTo(0), this.onReturn);
  }

  /** Brings the row of a reward into sight, as the lowest one. */
  private follow(index: number): number {
    return this.scrollTo(Math.max(0, Math.floor(index / rowLength) + 1 - rowsInSight));
  }

  /** Gives the seconds until that row is the upper one. */
  private scrollTo(row: number): number {
    const { list, moveSpeed } = this;
    const seconds = Math.abs(row * rowHeight - (list.scrollerView?.getScrollOffset().y ?? 0)) / moveSpeed;
    list.scrollToIndex(row, seconds);
    return seconds;
  }
}
