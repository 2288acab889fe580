import type { Asset } from '#engine/assets/Asset';
import type { RenderComponent } from '#engine/render/RenderComponent';
import type { AssetSlot } from './AssetSlot';

// biome-ignore lint/suspicious/noExplicitAny: the compiler asks for such a constructor of a class that is extended so
type Renderer = abstract new (...args: any[]) => RenderComponent;

interface Sourced {
  source: string;
  replace(source: string): void;
}

export const isSourced = (part: object): part is Sourced => 'replace' in part;

/** Gives a renderer a `source`: the path of what it shows. Of several set within one frame only the last one loads. */
export function withSource<A extends Asset, B extends Renderer>(base: B) {
  abstract class Sourced extends base {
    #source = '';

    protected abstract readonly slot: AssetSlot<A>;

    /** What shows now, whoever set it. */
    protected abstract get shown(): A | null;

    get source(): string {
      return this.#source;
    }

    /** An empty source takes away whatever shows. */
    set source(source: string) {
      this.#take(source, false);
    }

    /**
     * For what shows one thing after another: while the new one is on its way, and if it never comes, the last one must
     * not stand for it.
     */
    replace(source: string): void {
      this.#take(source, true);
    }

    protected override attach(): void {
      this.slot.hold(this.shown);
      this.slot.turn(true);
      super.attach?.();
    }

    protected override detach(): void {
      super.detach?.();
      this.slot.turn(false);
    }

    protected override dispose(): void {
      this.slot.clear();
      super.dispose?.();
    }

    #take(source: string, isReplacing: boolean): void {
      if (this.#source === source && source) return;
      this.#source = source ?? '';
      this.slot.load(this.#source, isReplacing);
    }
  }
  return Sourced;
}
