import { Log } from '../base/Log';

export interface Paintable {
  /** Brings what is drawn up to date. */
  paint(): void;
}

let waiting: Paintable[] = [];
let painting: Paintable[] = [];

/** Redraws, once a frame and just before it is shown, whatever asked for it meanwhile. */
export const Painter = {
  add(paintable: Paintable): void {
    waiting.push(paintable);
  },

  run(): void {
    [painting, waiting] = [waiting, painting];
    for (const paintable of painting) {
      try {
        paintable.paint();
      } catch (error) {
        Log.error('A node could not be drawn:', error);
      }
    }
    painting.length = 0;
  },
};
