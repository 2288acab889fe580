import { RefClass } from '../base/ClassUtils';
import { TouchEvent } from '../input/Touch';
import { Component } from '../scene/Component';
import type { Node } from '../scene/Node';

/**
 * Emitted when the player changes a toggle, on the toggle's node and on the node of its group. The argument is the
 * toggle.
 */
export const TOGGLED_EVENT = 'toggled';

declare module '../layout/ComponentTypes' {
  interface ComponentTypes {
    Toggle: Toggle;
    ToggleGroup: ToggleGroup;
  }
}

/** A checkbox. */
@RefClass
export class Toggle extends Component {
  private isTicked = false;
  private checkMarkNode: Node | null = null;

  get isChecked(): boolean {
    return this.isTicked;
  }
  set isChecked(on: boolean) {
    this.isTicked = on;
    if (this.checkMarkNode) this.checkMarkNode.active = on;
    if (on) this.group?.uncheckOthers(this);
  }

  /** Shown while the toggle is checked. */
  get checkMark(): Node | null {
    return this.checkMarkNode;
  }
  set checkMark(mark: Node | null) {
    this.checkMarkNode = mark;
    if (mark) mark.active = this.isTicked;
  }

  protected override attach(): void {
    this.node.on(TouchEvent.Tap, this.onTap, this);
  }

  protected override detach(): void {
    this.node.off(TouchEvent.Tap, this.onTap, this);
  }

  private get group(): ToggleGroup | null {
    for (let node = this.node.parent; node; node = node.parent) {
      const group = node.getComponent(ToggleGroup);
      if (group) return group;
    }
    return null;
  }

  private onTap(): void {
    const { group } = this;
    if (group && this.isTicked) return;
    this.isChecked = !this.isTicked;
    this.node.emit(TOGGLED_EVENT, this);
    group?.node.emit(TOGGLED_EVENT, this);
  }
}

/** Ensures that at most one of the toggles below its node is checked. */
@RefClass
export class ToggleGroup extends Component {
  /** Unchecks all toggles of the group except `chosen`. */
  uncheckOthers(chosen: Toggle): void {
    for (const toggle of this.node.getComponentsInChildren(Toggle)) if (toggle !== chosen) toggle.isChecked = false;
  }
}
