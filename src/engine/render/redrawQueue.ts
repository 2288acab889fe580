import { DoubleBufferedQueue } from '../base/DoubleBufferedQueue';
import { Log } from '../base/Log';

export interface Paintable {
  /** Brings what is drawn up to date. */
  paint(): void;
}

const rounds = new DoubleBufferedQueue<Paintable>();

/** Redraws, once a frame and just before it is shown, whatever asked for it meanwhile. */
export const redrawQueue = {
  add(paintable: Paintable): void {
    rounds.add(paintable);
  },

  /** Called from within `paint`: lets it run after all others of this frame. */
  finish(paintable: Paintable): void {
    rounds.join(paintable);
  },

  run(): void {
    rounds.run(paint);
  },
};

function paint(paintable: Paintable): void {
  try {
    paintable.paint();
  } catch (error) {
    Log.error('A node could not be drawn:', error);
  }
}
