import { Arrangement } from '#engine/arrange/Arrangement';
import { type Arranging, arranger } from '#engine/arrange/arranger';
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

/** A row in sight. */
interface Row {
  readonly entry: object;
  readonly kind: string;
  readonly node: Node;
  top: number;
  /** Whether it has been drawn. Before that its height may still change. */
  isSettled: boolean;
}

/** A list that is so near its end counts as there. */
const NEAR = 10;

/**
 * A list whose rows differ in kind and height, as in a chat or a log. Only those in sight have a node. While entries come,
 * it stays at its end; whoever has scrolled away from there keeps his place, whatever comes and leaves above and below.
 * Entries are known by their objects.
 */
@RefClass
export class MixedListComponent extends BaseComponent implements Arranging {
  /** Holds the rows. The settings of its `Arrangement` count, but the list itself places them. */
  content: Node | null = null;
  scrollerView: ScrollView | null = null;
  /** Holds a template for each kind of row, by their names. */
  kinds: Node | null = null;
  /** Shown while there are no entries. */
  emptyTip: Node | null = null;
  /** False for a list that begins with its newest entry, and so stays at its start. */
  staysAtEnd = true;
  /** For a view that is hardly higher than a row: at the list's end it begins with a whole one. */
  hasWholeRows = false;
  /** Names the template of an entry; the first one, unless the owner knows better. */
  kindOf: (entry: object) => string = () => this.kinds!.children[0].name;

  private entries: readonly object[] = [];
  private rows: Row[] = [];
  private readonly spares = new Map<string, Node[]>();
  private readonly places = new RowPositions((entry) => this.templateOf(this.kindOf(entry)).height);
  private isStale = false;
  private isOther = false;
  private isMoved = false;
  /** How high the view was at the last look, and how far it could be scrolled. */
  private room = 0;
  private range = 0;

  get dataProvider(): readonly object[] {
    return this.entries;
  }

  /** Entries of which none was there before begin at the list's end, as those after an empty list do. */
  set dataProvider(entries: readonly object[]) {
    this.entries = entries;
    const isKnown = this.places.setEntries(entries);
    this.isOther ||= !isKnown;
    this.isStale = true;
  }

  override onLoad(): void {
    const arrangement = this.content?.getComponent(Arrangement);
    if (!arrangement) return;
    arrangement.enabled = false;
    this.places.gap = arrangement.spacingY;
    this.places.before = arrangement.paddingTop;
    this.places.after = arrangement.paddingBottom;
  }

  override lateUpdate(): void {
    for (const row of this.rows) row.isSettled = true;
  }

  /** Rows take their heights only while texts are measured, so this goes on until all of them stand. */
  arrange(): boolean {
    const { content, scrollerView: view } = this;
    // A tap belongs to the entry that was pressed.
    if (!content || !view || (this.isStale && pointer.isPressing(content))) return false;
    const isResized = this.measureRows() || view.node.height !== this.room;
    if (!this.isStale && !this.isMoved && !isResized) return false;
    if (this.isStale || isResized) this.lineUp(content, view);
    const { y } = view.getScrollOffset();
    // A content that is pulled beyond its end comes back there.
    const from = Math.min(this.range, Math.max(0, y));
    this.showRows(content, from, from + this.room);
    this.isMoved = false;
    return true;
  }

  protected override attach(): void {
    arranger.add(this);
    this.isMoved = true;
    if (this.scrollerView) this.listen(this.scrollerView.node, ScrollEvent.Scrolling, this.onScrolling);
  }

  protected override detach(): void {
    super.detach();
    arranger.remove(this);
  }

  protected override dispose(): void {
    for (const nodes of this.spares.values()) for (const node of nodes) node.destroy();
  }

  private onScrolling(): void {
    this.isMoved = true;
  }

  private measureRows(): boolean {
    let isChanged = false;
    for (const { entry, node } of this.rows) if (this.places.measure(entry, node.height)) isChanged = true;
    return isChanged;
  }

  /** Finds all places anew, and keeps what the player sees where it is. */
  private lineUp(content: Node, view: ScrollView): void {
    const { places, range, staysAtEnd } = this;
    const { y } = view.getScrollOffset();
    if (this.emptyTip) this.emptyTip.active = this.entries.length === 0;
    this.isStale = false;
    places.lineUp();
    const { height: room } = view.node;
    content.height = this.hasWholeRows ? places.edgeFrom(places.height - room) + room : places.height;
    this.room = room;
    this.range = Math.max(0, content.height - room);
    if (this.isOther) {
      this.isOther = false;
      view.scrollToOffset(0, staysAtEnd ? this.range : 0);
      return;
    }
    let drift = this.driftOf(y);
    if (staysAtEnd && y >= range - NEAR) drift = this.range - range;
    else if (!staysAtEnd && y <= NEAR) drift = 0;
    view.shift(0, y + drift - view.getScrollOffset().y);
  }

  /** How far down the rows in sight have moved. Those that have been drawn tell it, for the others find their height yet. */
  private driftOf(offset: number): number {
    const { places } = this;
    const seen = this.rows.filter(
      ({ entry, node, top }) => places.topOf(entry) !== undefined && top + node.height > offset,
    );
    const row = seen.find(({ isSettled }) => isSettled) ?? seen[0];
    return row ? places.topOf(row.entry)! - row.top : -offset;
  }

  private showRows(content: Node, from: number, to: number): void {
    const entries = this.places.between(from, to);
    const former = this.rows;
    for (const { entry, kind, node } of former) if (!entries.includes(entry)) this.giveBack(kind, node);
    this.rows = entries.map((entry) => former.find((row) => row.entry === entry) ?? this.addRow(content, entry));
    for (const row of this.rows) {
      const { node } = row;
      row.top = this.places.topOf(row.entry)!;
      node.y = (1 - content.anchorY) * content.height - row.top - (1 - node.anchorY) * node.height;
    }
  }

  private addRow(content: Node, entry: object): Row {
    const kind = this.kindOf(entry);
    const node = this.spares.get(kind)?.pop() ?? clone(this.templateOf(kind));
    node.active = true;
    content.addChild(node);
    const component = node.getComponent(BaseItemRenderComponent);
    if (component) showEntry(component, this.entries.indexOf(entry), entry);
    return { entry, kind, node, top: 0, isSettled: false };
  }

  private giveBack(kind: string, node: Node): void {
    node.removeFromParent();
    const nodes = this.spares.get(kind) ?? [];
    this.spares.set(kind, nodes);
    nodes.push(node);
  }

  private templateOf(kind: string): Node {
    const template = this.kinds?.children.find(({ name }) => name === kind);
    if (!template) throw new Error(`List "${this.node.name}" has no template for rows of the kind "${kind}"`);
    return template;
  }
}
