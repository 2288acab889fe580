import { DoubleBufferedQueue } from '../base/DoubleBufferedQueue';
import { Log } from '../base/Log';

export interface Paintable {
  /** Updates what is drawn. */
  paint(): void;
}

const queue = new DoubleBufferedQueue<Paintable>();

/** Redraws components that have requested it, once per frame and just before drawing. */
export const redrawQueue = {
  add(paintable: Paintable): void {
    queue.add(paintable);
  },

  /** Calls `paint` again after all others of this frame. To be called from within `paint`. */
  repaintLast(paintable: Paintable): void {
    queue.addToRunning(paintable);
  },

  run(): void {
    queue.run(paint);
  },
};

function paint(paintable: Paintable): void {
  try {
    paintable.paint();
  } catch (error) {
    Log.error('A node could not be drawn:', error);
  }
}
