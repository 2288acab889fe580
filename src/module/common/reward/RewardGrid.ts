import { ListView } from '#component/list/ListView';
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import type { IEntityDataLoader } from '#config/schema/entities';
import { RefClass } from '#engine/base/ClassUtils';
import { Component } from '#engine/scene/Component';
import { CommonRewardBaseItem, type RewardEntry } from './CommonRewardBaseItem';
import { rowLength, rowsOf } from './RewardRow';

declare module '#engine/layout/Parts' {
  interface Parts {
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

/** Lets rewards appear one after another in the list on its node, which follows them. */
@RefClass
export class RewardGrid extends Component {
  static override readonly requires = [ScrollerListComponent];

  /** Pixels a second in which the list scrolls. */
  moveSpeed = 1000;
  playing = false;
  /** Told of each reward that has just appeared; it may stop the playing. */
  onAppear: (loader: IEntityDataLoader) => void = () => {};
  /** Told when all have. */
  onDone = (): void => {};

  private entries: RewardEntry[] = [];
  private next = 0;
  private wait = 0;
  /** Has room for the light around the cells, which a scrolled list cuts off. */
  private ownHeight = 0;

  get loaders(): IEntityDataLoader[] {
    return this.entries.map(({ entityLoader }) => entityLoader);
  }

  /** `rates` tells how many times the usual amount each is. */
  add(loaders: readonly IEntityDataLoader[], rates: readonly number[] = []): void {
    if (this.next === 0) this.wait = firstDelay;
    this.entries.push(...loaders.map((entityLoader, i) => ({ entityLoader, rate: rates[i], isHidden: true })));
    const rows = rowsOf(this.entries);
    this.list.dataProvider = rows;
    this.node.height = rows.length > rowsInSight ? rowsInSight * rowHeight : this.ownHeight;
    this.playing = true;
  }

  showAll(): void {
    for (const entry of this.entries) entry.isHidden = false;
    this.next = this.entries.length;
    this.list.dataProvider = rowsOf(this.entries);
    this.finish();
  }

  reset(): void {
    this.playing = false;
    this.entries = [];
    this.next = 0;
    this.list.dataProvider = [];
  }

  override onLoad(): void {
    this.ownHeight = this.node.height;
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
    if (index % rowLength === 0) this.follow(row);
    this.onAppear(entry.entityLoader);
  }

  /** Keeps the newest row in sight. */
  private follow(row: number): void {
    const hidden = row + 1 - rowsInSight;
    if (hidden > 0) this.list.scrollerView?.scrollToOffset(0, hidden * rowHeight, rowHeight / this.moveSpeed);
  }

  private finish(): void {
    this.playing = false;
    this.onDone();
  }
}
