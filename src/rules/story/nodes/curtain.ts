import type { PlaceName } from '#config/tables/stage';
import { deed } from '../../tree/deed';
import { errand } from '../../tree/errand';
import { lasting } from '../../tree/lasting';

/** Nodes that start and end a story, and nodes that darken the stage. */

/** Opens the stage and waits until all roles on it are visible. */
export const storyStart = errand<{ Place: PlaceName }>('SStoryStartBtNodeVo', (board, { Place }, done) => {
  board.stage?.setPlace(Place);
  board.startPlay(done);
});

/** Ends the story and everything that still plays. */
export const storyEnd = deed('SStoryEndBtNodeVo', (board) => board.skip());

interface Fading {
  /** Opacity from 0 to 1. */
  From: number;
  To: number;
  Duration: number;
}

/** Black over the whole stage. The speaker of a dialogue stays visible. */
export const fullBlack = lasting<Fading>('SFullBlackBtNodeVo', (board, { From, To, Duration }) => {
  board.setFullBlackOpacity(From, To, Duration);
  return Duration;
});

/** Black bands at the top and the bottom. */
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
