import type { PlaceName } from '#config/tables/stage';
import { deed } from '../../tree/deed';
import { errand } from '../../tree/errand';
import { lasting } from '../../tree/lasting';

/** How a story begins and ends, and all that darkens the stage. */

/** Waits until everybody who stands on the stage can be seen. */
export const storyStart = errand<{ Place: PlaceName }>('SStoryStartBtNodeVo', (board, { Place }, done) => {
  board.stage?.setPlace(Place);
  board.startPlay(done);
});

/** Nothing that still plays goes on. */
export const storyEnd = deed('SStoryEndBtNodeVo', (board) => board.skip());

interface Fading {
  /** Shares from 0 to 1. */
  From: number;
  To: number;
  Duration: number;
}

/** The black over the whole stage. Whoever speaks is still seen. */
export const fullBlack = lasting<Fading>('SFullBlackBtNodeVo', (board, { From, To, Duration }) => {
  board.setFullBlackOpacity(From, To, Duration);
  return Duration;
});

/** The black bands above and below. */
export const blackBands = lasting<Fading>('SBlackBtNodeVo', (board, { From, To, Duration }) => {
  board.setBlackOpacity(From, To, Duration);
  return Duration;
});

export const chapterName = lasting<{ Line: number; To: number; Duration: number }>(
  'SChapterNameBtNodeVo',
  (board, { Line, To, Duration }) => {
    board.setChapterNameOpacity(Line, To, Duration);
    return Duration;
  },
);
