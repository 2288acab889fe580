import type { BaseNode } from '../scene/BaseNode';
import {
  AlphaFilter,
  type Effect,
  ExtensionType,
  extensions,
  FilterPipe,
  FilterSystem,
  type InstructionSet,
  Rectangle,
  type WebGLRenderer,
} from './pixi';
import type { View } from './View';

/**
 * Makes a node and its descendants transparent like a single picture. With `opacity`, the children would show through
 * each other. Use it only for short moments, because the node is first drawn into a texture of the screen's size.
 */
export class GroupOpacity implements Effect {
  readonly pipe = 'fade';
  readonly priority = 1;
  /** Area in the node's space that is large enough to cover the whole screen. */
  readonly filterArea = new Rectangle(-5000, -5000, 10_000, 10_000);
  /** Filter that applies the opacity. The renderer creates it, so it stays null in tests. */
  filters: [AlphaFilter] | null = null;
  private currentOpacity = 255;

  /** Returns the group opacity of a node, and adds one if necessary. */
  static of({ view }: BaseNode): GroupOpacity {
    const existing = view.effects?.find((effect) => effect instanceof GroupOpacity);
    if (existing) return existing;
    const groupOpacity = new GroupOpacity();
    view.addEffect(groupOpacity);
    return groupOpacity;
  }

  /** Removes the group opacity of a node. */
  static removeFrom({ view }: BaseNode): void {
    for (const effect of view.effects?.slice() ?? []) {
      if (!(effect instanceof GroupOpacity)) continue;
      view.removeEffect(effect);
      effect.destroy();
    }
  }

  /** From 0 to 255. */
  get opacity(): number {
    return this.currentOpacity;
  }

  set opacity(opacity: number) {
    this.currentOpacity = Math.min(255, Math.max(0, opacity));
    if (this.filters) this.filters[0].alpha = this.currentOpacity / 255;
  }

  destroy(): void {
    this.filters?.[0].destroy();
    this.filters = null;
  }
}

class GroupOpacityPipe {
  static extension = { type: [ExtensionType.WebGLPipes], name: 'fade' } as const;

  constructor(private readonly renderer: WebGLRenderer) {}

  push(groupOpacity: GroupOpacity, view: View, instructions: InstructionSet): void {
    groupOpacity.filters ??= [new AlphaFilter({ alpha: groupOpacity.opacity / 255, resolution: 'inherit' })];
    this.renderer.renderPipes.filter.push(groupOpacity, view, instructions);
  }

  pop(groupOpacity: GroupOpacity, view: View, instructions: InstructionSet): void {
    this.renderer.renderPipes.filter.pop(groupOpacity, view, instructions);
  }

  destroy(): void {}
}

extensions.add(FilterSystem, FilterPipe, GroupOpacityPipe);
