import {
  commonButton,
  component,
  FILL_PARENT,
  FILL_SCREEN,
  frame,
  hidden,
  iconButton,
  label,
  type NodeSpec,
  node,
  pinned,
  renderedBy,
  rewardList,
  row,
  screen,
  scrollerList,
  sprite,
  TEXT_COLORS,
  title,
  withComponents,
} from '#component/kit';
import { calendarEntryOf } from '#rules/activities/calendar';
import type { GameCode } from '#rules/activities/games';
import { GAME_NODE_NAMES } from './gameNodeNames';

const ui = (name: string): string => `activity/ui/games/${name}`;

/** Caption of a value beside the score, and the name of the label that shows the value. */
export interface ScoreCounter {
  readonly caption: string;
  readonly name: string;
  readonly color?: number;
}

const counterPlate = ({ caption, name, color = TEXT_COLORS.number }: ScoreCounter, x: number): NodeSpec =>
  frame(`${name}_plate`, 'pill/cocoa', { at: [x, 0], size: [172, 84] }, [
    label(`${name}_caption`, caption, { at: [0, 19], style: { size: 23, color: TEXT_COLORS.lightSoft } }),
    label(name, '', { at: [0, -15], size: [156, 40], style: { size: 31, color } }),
  ]);

/** The score on a plate with ears, and a counter on each side. */
const scoreboard = (caption: string, score: string, left: ScoreCounter, right: ScoreCounter): NodeSpec => {
  const ear = (side: 1 | -1) => sprite('ear', 'window/ear', { at: [side * 116, 68], scale: [-side, 1] });
  return pinned(
    node('scoreboard', { size: [720, 84] }, [
      ear(-1),
      ear(1),
      frame('score_plate', 'window/title', { at: [0, 6], size: [304, 108] }, [
        label('score_caption', caption, { at: [0, 27], style: { size: 24, color: 0xffe7b8 } }),
        label(score, '0', {
          at: [0, -9],
          size: [270, 56],
          style: { size: 46, color: TEXT_COLORS.number, outline: 4, outlineColor: 0x6e1710 },
        }),
      ]),
      counterPlate(left, -260),
      counterPlate(right, 260),
    ]),
    { top: 100 },
  );
};

/** List row with a prize and the judge who stands for it. */
const prizeRow = renderedBy(
  frame('prize', 'panel/card', { size: [560, 104] }, [
    sprite('judge', '', { at: [-222, 6], size: [92, 84] }),
    label('points', '', { at: [-164, 4], align: 'left', size: [180, 44], style: { size: 32 } }),
    rewardList('rewards', { at: [262, 4], anchor: [1, 0.5], gap: 8, cellScale: 0.68, room: 330 }),
  ]),
  'FlyTips',
);

const startPage = (code: GameCode): NodeSpec => {
  const { startPage, tip, prizeList, times, start } = GAME_NODE_NAMES[code];
  const body = withComponents(
    frame('start_window', 'window/teal', { at: [0, -20], size: [640, 760] }),
    component('BlockInput'),
  );
  return pinned(
    node(startPage, { size: [720, 1280] }, [
      pinned(sprite('scrim', 'scrim/night', { size: [720, 1280] }), FILL_SCREEN),
      {
        ...body,
        children: [
          title(calendarEntryOf(code)!.name, [0, 378]),
          label('rule_title', '', { at: [0, 292], style: { size: 34, color: TEXT_COLORS.stress } }),
          label(tip, '', { at: [0, 246], size: [572, 40], style: { size: 25, color: TEXT_COLORS.soft } }),
          scrollerList(prizeList, {
            at: [0, 36],
            size: [560, 340],
            gap: 14,
            item: prizeRow,
            props: { autoFitCenter: true },
          }),
          row('ends', { at: [0, -164] }, [
            label('ends_caption', '活动倒计时：', { style: { size: 22, color: TEXT_COLORS.soft } }),
            label('lb_time', '', { style: { size: 22, color: TEXT_COLORS.soft } }),
          ]),
          commonButton(start, '开始', { at: [0, -240], size: [300, 104] }),
          label(times, '', { at: [0, -318], style: { size: 25 } }),
        ],
      },
    ]),
    FILL_PARENT,
  );
};

interface GameScreenOptions {
  /** Caption of the score. */
  readonly score: string;
  /** Counter to the left of the score. */
  readonly left: ScoreCounter;
  /** Counter to the right of the score. */
  readonly right: ScoreCounter;
  readonly scenery: readonly NodeSpec[];
  /** Nodes that are only visible while the game runs. */
  readonly gameNodes?: readonly NodeSpec[];
}

/** Screen of a mini-game with its scenery, score, counters and start page. */
export const gameScreen = (
  code: GameCode,
  { score, left, right, scenery, gameNodes = [] }: GameScreenOptions,
): NodeSpec => {
  const names = GAME_NODE_NAMES[code];
  return screen([
    ...scenery,
    pinned(hidden(node(names.gameNode, { size: [720, 1280] }, [...gameNodes])), FILL_PARENT),
    scoreboard(score, names.score, left, right),
    pinned(
      frame('best_plate', 'pill/cocoa', { size: [300, 52] }, [
        label(names.best, '', { size: [270, 40], style: { size: 27, color: TEXT_COLORS.lightSoft } }),
      ]),
      { bottom: 36 },
    ),
    startPage(code),
    pinned(iconButton('btnClose', 'btn/close'), { top: 12, right: 14 }),
  ]);
};

/**
 * Returns the picture of the judge who represents a prize. The three judges repeat if there are more than three prizes.
 */
export const judgePictureOf = (prize: number): string => ui(`head${(prize % 3) + 1}`);
