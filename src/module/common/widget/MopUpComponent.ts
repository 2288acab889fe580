import type { ItemComponent } from '#component/list/ItemNodePool';
import type { Arrangement } from '#engine/arrange/Arrangement';
import { type Class, RefClass } from '#engine/base/ClassUtils';
import type { Prefab } from '#engine/layout/Prefab';
import { clone } from '#engine/scene/clone';
import type { Node } from '#engine/scene/Node';
import type { ScrollView } from '#engine/scroll/ScrollView';
import { BaseComponent } from '#extension/component/BaseComponent';
import { CommonModule } from '../CommonModule';
import { CommonModuleEventType } from '../CommonModuleEventType';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    MopUpComponent: MopUpComponent;
  }
}

/**
 * Shows the results of a sweep, one for each skipped fight. They appear one after another, and the list scrolls to the
 * newest.
 */
@RefClass
export class MopUpComponent extends BaseComponent {
  content: Arrangement | null = null;
  scrollerView: ScrollView | null = null;
  item: Node | null = null;
  /** Prefab for a result. Used in layouts without an `item` node as the template. */
  itemPrefab: Prefab | null = null;
  itemPrefabScale = 1;
  itemComponentName = '';
  /** Seconds that it takes to scroll to a new result. */
  scrollTime = 0.2;
  /** Seconds between the end of the scrolling and the next result. */
  holdTime = 0.3;

  private results: readonly unknown[] = [];
  private shownCount = 0;
  private nextResultTimer = 0;
  private itemType: Class<ItemComponent> | null = null;

  /** The results to show. Setting them removes the previous ones. */
  set config(results: readonly unknown[]) {
    this.clear();
    this.results = results;
    if (this.enabledInHierarchy) this.showNextResult();
  }

  /** Number of results to show. */
  get mopUpTimes(): number {
    return this.results.length;
  }

  setItemComponent(type: Class<ItemComponent>): void {
    this.itemType = type;
  }

  getOneNode(): Node {
    const node = this.item ? clone(this.item) : this.itemPrefab?.instantiate();
    if (!node) throw new Error(`"${this.node.name}" has neither a template nor a prefab for its results`);
    if (!this.item) node.scale = this.itemPrefabScale;
    node.active = true;
    return node;
  }

  override onLoad(): void {
    if (this.item) this.item.active = false;
  }

  override onEnable(): void {
    // Removes the results when the player closes the reward view.
    this.listen(CommonModule.Ins, CommonModuleEventType.CloseCommonRewardView, this.clear);
    this.showNextResult();
  }

  private showNextResult(): void {
    const { content, results } = this;
    if (!content || this.shownCount === results.length) return;
    const result = results[this.shownCount++];
    const node = this.getOneNode();
    const component = node.getComponent<ItemComponent>(this.itemType ?? this.itemComponentName);
    content.node.addChild(node);
    if (component) component.data = result;
    this.runAfterLayout(() => this.scrollerView?.scrollToBottom(this.scrollTime));
    this.stopTimer(this.nextResultTimer);
    this.nextResultTimer = this.runLater(this.scrollTime + this.holdTime, this.showNextResult);
  }

  private clear(): void {
    this.stopTimer(this.nextResultTimer);
    this.results = [];
    this.shownCount = 0;
    this.content?.node.destroyAllChildren();
  }
}
