import { Arrangement } from '#engine/arrange/Arrangement';
import { type ArrangingComponent, arranger } from '#engine/arrange/arranger';
import { RefClass } from '#engine/base/ClassUtils';
import { pointer } from '#engine/input/Pointer';
import { clone } from '#engine/scene/clone';
import type { Node } from '#engine/scene/Node';
import { ScrollEvent, type ScrollView } from '#engine/scroll/ScrollView';
import { BaseComponent } from '#extension/component/BaseComponent';
import { BaseItemRenderComponent } from '../item/BaseItemRenderComponent';
import { showEntry } from './ItemNodePool';
import { RowPositions } from './RowPositions';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    MixedListComponent: MixedListComponent;
  }
}

/** A visible row. */
interface Row {
  readonly entry: object;
  readonly kind: string;
  readonly node: Node;
  top: number;
  /** Whether the row has been drawn. Before that, its height may still change. */
  hasBeenDrawn: boolean;
}

/** Distance from the end in pixels at which a list counts as scrolled to the end. */
const END_TOLERANCE = 10;

/**
 * A list with rows of different kinds and heights, for example a chat or a log. Only visible rows have a node. The list
 * stays at its end when entries are added. If the player has scrolled away from the end, the visible rows stay in
 * place. Entries are identified by their objects.
 */
@RefClass
export class MixedListComponent extends BaseComponent implements ArrangingComponent {
  /** Parent of the rows. The list positions the rows itself, but uses the settings of this node's `Arrangement`. */
  content: Node | null = null;
  scrollerView: ScrollView | null = null;
  /** Parent of the row templates. Each template is named after the kind of row that it shows. */
  kinds: Node | null = null;
  /** Hint that is shown while the list has no entries. */
  emptyTip: Node | null = null;
  /**
   * Whether the list stays scrolled to its end when entries are added. False for lists that begin with the newest
   * entry: they stay at their start.
   */
  staysAtEnd = true;
  /**
   * Whether the upper row is never cut off when the list is scrolled to its end. Used for views that are hardly higher
   * than one row.
   */
  hasWholeRows = false;
  /** Returns the name of an entry's template. By default, the first template is used. */
  kindOf: (entry: object) => string = () => this.kinds!.children[0].name;

  private entries: readonly object[] = [];
  private rows: Row[] = [];
  private readonly freeNodes = new Map<string, Node[]>();
  private readonly positions = new RowPositions((entry) => this.templateOf(this.kindOf(entry)).height);
  private hasNewEntries = false;
  private hasOnlyNewEntries = false;
  private hasScrolled = false;
  /** Height of the view at the last update. */
  private viewHeight = 0;
  /** Maximum scroll offset at the last update. */
  private maxOffset = 0;

  get dataProvider(): readonly object[] {
    return this.entries;
  }

  /**
   * Sets the entries. If none of the old ones is left, the list scrolls to its end, or to its start if `staysAtEnd` is
   * false.
   */
  set dataProvider(entries: readonly object[]) {
    this.entries = entries;
    const isKnown = this.positions.setEntries(entries);
    this.hasOnlyNewEntries ||= !isKnown;
    this.hasNewEntries = true;
  }

  override onLoad(): void {
    const arrangement = this.content?.getComponent(Arrangement);
    if (!arrangement) return;
    arrangement.enabled = false;
    this.positions.gap = arrangement.spacingY;
    this.positions.paddingTop = arrangement.paddingTop;
    this.positions.paddingBottom = arrangement.paddingBottom;
  }

  override lateUpdate(): void {
    for (const row of this.rows) row.hasBeenDrawn = true;
  }

  /**
   * Updates the rows and returns whether anything has changed. It is called until nothing changes, since the height of
   * a row is only known after its texts have been measured.
   */
  arrange(): boolean {
    const { content, scrollerView: view } = this;
    // Waits while a row is pressed, so that the tap counts for the entry that the player saw.
    if (!content || !view || (this.hasNewEntries && pointer.isPressing(content))) return false;
    const isResized = this.measureRows() || view.node.height !== this.viewHeight;
    if (!this.hasNewEntries && !this.hasScrolled && !isResized) return false;
    if (this.hasNewEntries || isResized) this.updatePositions(content, view);
    const { y } = view.getScrollOffset();
    // Ignores the distance by which the player has pulled the content beyond its ends.
    const from = Math.min(this.maxOffset, Math.max(0, y));
    this.showRows(content, from, from + this.viewHeight);
    this.hasScrolled = false;
    return true;
  }

  protected override attach(): void {
    arranger.add(this);
    this.hasScrolled = true;
    if (this.scrollerView) this.listen(this.scrollerView.node, ScrollEvent.Scrolling, this.onScrolling);
  }

  protected override detach(): void {
    super.detach();
    arranger.remove(this);
  }

  protected override dispose(): void {
    for (const nodes of this.freeNodes.values()) for (const node of nodes) node.destroy();
  }

  private onScrolling(): void {
    this.hasScrolled = true;
  }

  private measureRows(): boolean {
    let isChanged = false;
    for (const { entry, node } of this.rows) if (this.positions.setHeight(entry, node.height)) isChanged = true;
    return isChanged;
  }

  /** Calculates all positions again, and scrolls so that the visible rows stay in place. */
  private updatePositions(content: Node, view: ScrollView): void {
    const { positions, maxOffset, staysAtEnd } = this;
    const { y } = view.getScrollOffset();
    if (this.emptyTip) this.emptyTip.active = this.entries.length === 0;
    this.hasNewEntries = false;
    positions.updateTops();
    const { height: viewHeight } = view.node;
    content.height = this.hasWholeRows
      ? positions.firstTopFrom(positions.height - viewHeight) + viewHeight
      : positions.height;
    this.viewHeight = viewHeight;
    this.maxOffset = Math.max(0, content.height - viewHeight);
    if (this.hasOnlyNewEntries) {
      this.hasOnlyNewEntries = false;
      view.scrollToOffset(0, staysAtEnd ? this.maxOffset : 0);
      return;
    }
    let shift = this.measureShift(y);
    if (staysAtEnd && y >= maxOffset - END_TOLERANCE) shift = this.maxOffset - maxOffset;
    else if (!staysAtEnd && y <= END_TOLERANCE) shift = 0;
    view.shift(0, y + shift - view.getScrollOffset().y);
  }

  /**
   * Distance by which the visible rows have moved down. It is measured at a row that has been drawn, since the height
   * of new rows may still change.
   */
  private measureShift(offset: number): number {
    const { positions } = this;
    const remainingRows = this.rows.filter(
      ({ entry, node, top }) => positions.topOf(entry) !== undefined && top + node.height > offset,
    );
    const row = remainingRows.find(({ hasBeenDrawn }) => hasBeenDrawn) ?? remainingRows[0];
    return row ? positions.topOf(row.entry)! - row.top : -offset;
  }

  private showRows(content: Node, from: number, to: number): void {
    const entries = this.positions.entriesBetween(from, to);
    const oldRows = this.rows;
    for (const { entry, kind, node } of oldRows) if (!entries.includes(entry)) this.releaseNode(kind, node);
    this.rows = entries.map((entry) => oldRows.find((row) => row.entry === entry) ?? this.addRow(content, entry));
    for (const row of this.rows) {
      const { node } = row;
      row.top = this.positions.topOf(row.entry)!;
      node.y = (1 - content.anchorY) * content.height - row.top - (1 - node.anchorY) * node.height;
    }
  }

  private addRow(content: Node, entry: object): Row {
    const kind = this.kindOf(entry);
    const node = this.freeNodes.get(kind)?.pop() ?? clone(this.templateOf(kind));
    node.active = true;
    content.addChild(node);
    const component = node.getComponent(BaseItemRenderComponent);
    if (component) showEntry(component, this.entries.indexOf(entry), entry);
    return { entry, kind, node, top: 0, hasBeenDrawn: false };
  }

  private releaseNode(kind: string, node: Node): void {
    node.removeFromParent();
    const nodes = this.freeNodes.get(kind) ?? [];
    this.freeNodes.set(kind, nodes);
    nodes.push(node);
  }

  private templateOf(kind: string): Node {
    const template = this.kinds?.children.find(({ name }) => name === kind);
    if (!template) throw new Error(`List "${this.node.name}" has no template for rows of the kind "${kind}"`);
    return template;
  }
}
