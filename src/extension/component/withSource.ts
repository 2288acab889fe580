import type { Asset } from '#engine/assets/Asset';
import type { RenderComponent } from '#engine/render/RenderComponent';
import type { AssetSlot } from './AssetSlot';

// biome-ignore lint/suspicious/noExplicitAny: the compiler asks for such a constructor of a class that is extended so
type RendererClass = abstract new (...args: any[]) => RenderComponent;

interface HasSource {
  source: string;
  replace(source: string): void;
}

export const hasSource = (component: object): component is HasSource => 'replace' in component;

/**
 * Adds `source` to a renderer: the path of the asset that it shows. If `source` changes several times in one frame,
 * only the last asset is loaded.
 */
export function withSource<A extends Asset, B extends RendererClass>(base: B) {
  abstract class WithSource extends base {
    #source = '';

    protected abstract readonly assetSlot: AssetSlot<A>;

    /** Asset that the renderer shows now. It may have been set directly instead of through `source`. */
    protected abstract get shownAsset(): A | null;

    get source(): string {
      return this.#source;
    }

    /** Path of the asset to show. An empty path removes the current asset, even one that was set directly. */
    set source(source: string) {
      this.#take(source, false);
    }

    /**
     * Sets `source`. If the new asset isn't loaded yet, the old one is removed at once. Use this if the old asset would
     * be wrong for the new content.
     */
    replace(source: string): void {
      this.#take(source, true);
    }

    protected override attach(): void {
      this.assetSlot.setAsset(this.shownAsset);
      this.assetSlot.setEnabled(true);
      super.attach?.();
    }

    protected override detach(): void {
      super.detach?.();
      this.assetSlot.setEnabled(false);
    }

    protected override dispose(): void {
      this.assetSlot.clear();
      super.dispose?.();
    }

    #take(source: string, removesOldAsset: boolean): void {
      if (this.#source === source && source) return;
      this.#source = source ?? '';
      this.assetSlot.load(this.#source, removesOldAsset);
    }
  }
  return WithSource;
}
