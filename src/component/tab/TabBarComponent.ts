import { Arrangement } from '#engine/arrange/Arrangement';
import { RefClass } from '#engine/base/ClassUtils';
import type { Prefab } from '#engine/layout/Prefab';
import type { Node } from '#engine/scene/Node';
import { type Tween, tween } from '#engine/tween/Tween';
import { BaseComponent } from '#extension/component/BaseComponent';
import { TabBarItemComponent } from './TabBarItemComponent';
import type { TabEntry } from './TabEntry';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    TabBarComponent: TabBarComponent;
  }
}

const MARKER_TIME = 0.2;

/** A row of tabs, one of which can be selected. */
@RefClass
export class TabBarComponent extends BaseComponent {
  /** Value of `currentIndex` when no tab is selected. */
  static readonly NONE = -9999;

  tabItemPrefab: Prefab | null = null;
  /** Parent node of the tabs. */
  tabItemNode: Node | null = null;
  /** Marker behind the selected tab. It moves when the selection changes. */
  selectNode: Node | null = null;
  /** Total width in pixels that the tabs share equally. If 0, each tab keeps its own width. */
  totalWidth = 0;
  /** Whether a tap on the selected tab clears the selection. */
  canDisselect = false;
  /** Called with the selected tab's `index` and its entry. The entry is missing if no tab is selected. */
  onItemSelectCallback: ((index: number, entry?: TabEntry) => void) | null = null;

  private entries: readonly TabEntry[] = [];
  private readonly tabs: TabBarItemComponent[] = [];
  private selectedIndex = TabBarComponent.NONE;
  private markerTween: Tween | null = null;

  get data(): readonly TabEntry[] {
    return this.entries;
  }

  get currentIndex(): number {
    return this.selectedIndex;
  }

  /**
   * Selects the tab with this `index` without calling `onItemSelectCallback`. Can be set before the tabs exist, to
   * choose the tab that is selected first.
   */
  set currentIndex(index: number) {
    this.setIndex(index, false);
  }

  setData(entries: readonly TabEntry[]): void {
    const { tabs } = this;
    this.entries = entries;
    // Position of the first tab whose entry has changed. This tab and all tabs after it are replaced, so that a tab
    // being pressed can't turn into a different one.
    const firstChanged = tabs.findIndex(({ data }, position) => data?.index !== entries[position]?.index);
    for (const { node } of firstChanged < 0 ? [] : tabs.splice(firstChanged)) {
      node.removeFromParent();
      node.destroy();
    }
    while (tabs.length < entries.length) tabs.push(this.makeTab());
    if (this.totalWidth) for (const { node } of tabs) node.width = this.totalWidth / tabs.length;
    this.tabItemNode?.getComponent(Arrangement)?.updateLayout();
    this.hideMarker();
    this.setIndex(this.selectedIndex, false);
  }

  setIndex(index: number, callsBack = true): void {
    this.selectedIndex = index;
    let selectedTab: TabBarItemComponent | undefined;
    for (const [position, entry] of this.entries.entries()) {
      const tab = this.tabs[position];
      entry.isSelected = entry.index === index;
      tab.setData(entry);
      if (entry.isSelected) selectedTab = tab;
    }
    if (selectedTab) this.moveMarker(selectedTab.node);
    else this.hideMarker();
    if (callsBack) this.onItemSelectCallback?.(index, selectedTab?.data ?? undefined);
  }

  private makeTab(): TabBarItemComponent {
    const node = this.tabItemPrefab!.instantiate();
    this.tabItemNode!.addChild(node);
    const tab = node.getComponent(TabBarItemComponent) ?? node.addComponent(TabBarItemComponent);
    tab.onTap = (entry) => this.onTabTap(entry);
    return tab;
  }

  private onTabTap({ index }: TabEntry): void {
    if (!this.enabledInHierarchy) return;
    this.setIndex(this.canDisselect && index === this.selectedIndex ? TabBarComponent.NONE : index);
  }

  private moveMarker(tab: Node): void {
    const marker = this.selectNode;
    if (!marker?.parent) return;
    const world = tab.toWorld((0.5 - tab.anchorX) * tab.width, (0.5 - tab.anchorY) * tab.height);
    const { x, y } = marker.parent.toLocal(world.x, world.y);
    marker.setSize(tab.width, tab.height);
    this.markerTween?.stop();
    if (marker.active) {
      this.markerTween = tween(marker).to(MARKER_TIME, { x, y }, { easing: 'outCubic' }).start();
    } else {
      marker.setPosition(x, y);
      marker.active = true;
    }
  }

  private hideMarker(): void {
    this.markerTween?.stop();
    if (this.selectNode) this.selectNode.active = false;
  }
}
