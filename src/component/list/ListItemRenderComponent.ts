import { ClassUtils, RefClass } from '#engine/base/ClassUtils';
import type { Component } from '#engine/scene/Component';
import { BtnEventType, GameButton } from '#extension/component/GameButton';
import type { OnEnd } from '#extension/socket/ProtoInfo';
import { BaseItemRenderComponent } from '../item/BaseItemRenderComponent';
import { applyValues, type Binding, type BoundValues, bindNodesByName, getRowNodes } from './binding';
import { ListEvent } from './ListEvent';
import { toggleSelection } from './selection';

/**
 * Connects a node to a method of its row, written as "node:method". The method returns the values for the node, or
 * handles taps if the node is a button.
 */
export interface ListItemRenderComponentHandler {
  value: string;
}

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ListItemRenderComponent: ListItemRenderComponent;
  }
}

const SELECTION_EVENTS = [ListEvent.ListItemTouched];

/** For each entry, the names of its buttons that are locked during a request. */
const lockedButtons = new Map<unknown, Set<string>>();

/**
 * Base class of list rows. A method with the name of a node returns the values for this node: `lb_name() { return {
 * string: this.data.name }; }`.
 */
@RefClass
export class ListItemRenderComponent<D = unknown> extends BaseItemRenderComponent<D> {
  attachData: ListItemRenderComponentHandler[] = [];
  private bindings: Binding[] | null = null;

  /** Returns the row's entry, for nodes in the row whose component shows the same entry. */
  originData(): { data: D } {
    return { data: this.data };
  }

  override dataChanged(): void {
    this.bindings ??= this.createBindings();
    const changed = new Set<Component>();
    for (const { node, operation } of this.bindings) {
      const values = this.callOperation(operation);
      if (values) for (const component of applyValues(node, values)) changed.add(component);
    }
    this.onUpdateComponentDone([...changed]);
  }

  /** Called after the bindings have filled the row's nodes. Rows can override this method to draw more. */
  onUpdateComponentDone(_components: Component[] = []): void {}

  /**
   * Locks a button of this entry until the returned function is called at the end of a request. The lock belongs to the
   * entry, even if a different row shows the entry later.
   */
  lockButton(button: string): OnEnd {
    const { data } = this;
    const buttons = lockedButtons.get(data) ?? new Set();
    lockedButtons.set(data, buttons.add(button));
    return () => {
      buttons.delete(button);
      if (buttons.size === 0) lockedButtons.delete(data);
    };
  }

  /** Selects or deselects the entry, unless the list handles the selection itself. */
  override onTouch(): void {
    if (!this.node.hasListeners(SELECTION_EVENTS)) return;
    const on = toggleSelection(this.data);
    if (on !== null) this.node.emit(ListEvent.ListItemTouched, this.index, on);
  }

  private createBindings(): Binding[] {
    const nodes = getRowNodes(this.node);
    const bindings = bindNodesByName(this, nodes, ListItemRenderComponent);
    for (const { value } of this.attachData) {
      const [name, operation] = value.split(':');
      const node = nodes.find((candidate) => candidate.name === name);
      const button = node?.getComponent(GameButton);
      if (button) {
        button.addListener(BtnEventType.OnTouchTap, () => {
          if (!lockedButtons.get(this.data)?.has(name)) this.callOperation(operation);
        });
      } else if (node) bindings.push({ node, operation });
      else this.logError(`Row "${this.node.name}" binds a method to the node "${name}", which doesn't exist`);
    }
    return bindings;
  }

  private callOperation(operation: string): BoundValues | undefined {
    const run: unknown = Reflect.get(this, operation);
    if (typeof run === 'function') return run.call(this);
    this.logError(`${ClassUtils.getClassName(this)} has no method "${operation}"`);
    return undefined;
  }
}
