import type { BattleBackgroundName } from '#config/tables/stage';
import { asyncNode } from '../../behaviorTree/asyncNode';
import { instantNode } from '../../behaviorTree/instantNode';
import { timedNode } from '../../behaviorTree/timedNode';

// Nodes that start and end a story, and nodes that darken the stage.

/** Opens the stage and waits until all roles on it are visible. */
export const storyStart = asyncNode<{ Place: BattleBackgroundName }>(
  'SStoryStartBtNodeVo',
  (blackboard, { Place }, done) => {
    blackboard.stage?.setPlace(Place);
    blackboard.startPlay(done);
  },
);

/** Ends the story and everything that still plays. */
export const storyEnd = instantNode('SStoryEndBtNodeVo', (blackboard) => blackboard.skip());

interface FadeData {
  /** Opacity at the start, from 0 to 1. */
  From: number;
  /** Opacity at the end, from 0 to 1. */
  To: number;
  Duration: number;
}

/** Fades a black cover over the whole stage in or out. The speaker of a dialogue stays visible. */
export const fullBlack = timedNode<FadeData>('SFullBlackBtNodeVo', (blackboard, { From, To, Duration }) => {
  blackboard.setFullBlackOpacity(From, To, Duration);
  return Duration;
});

/** Fades black bands at the top and the bottom of the stage in or out. */
export const blackBands = timedNode<FadeData>('SBlackBtNodeVo', (blackboard, { From, To, Duration }) => {
  blackboard.setBlackOpacity(From, To, Duration);
  return Duration;
});

export const chapterName = timedNode<{ Line: number; To: number; Duration: number }>(
  'SChapterNameBtNodeVo',
  (blackboard, { Line, To, Duration }) => {
    blackboard.setChapterNameOpacity(Line, To, Duration);
    return Duration;
  },
);
