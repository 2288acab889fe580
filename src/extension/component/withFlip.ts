import type { Component } from '#engine/scene/Component';

// biome-ignore lint/suspicious/noExplicitAny: the compiler asks for such a constructor of a class that is extended so
type ComponentClass = abstract new (...args: any[]) => Component;

/** Adds a uniform scale and horizontal mirroring to a component. */
export function withFlip<B extends ComponentClass>(base: B) {
  abstract class WithFlip extends base {
    #scale = 1;
    #isFlipX = false;

    get scale(): number {
      return this.#scale;
    }

    set scale(scale: number) {
      this.#scale = scale;
      this.node.setScale(this.#isFlipX ? -scale : scale, scale);
    }

    get isFlipX(): boolean {
      return this.#isFlipX;
    }

    set isFlipX(isFlipX: boolean) {
      this.#isFlipX = isFlipX;
      this.scale = this.#scale;
    }
  }
  return WithFlip;
}
