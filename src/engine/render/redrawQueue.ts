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

  /** Calls `paint` of an object after all other redraws of the frame. Must be called from within a `paint` method. */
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
