import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { GameCode } from '#rules/activities/games';

/** Node names of the common parts of a mini-game's screen, which differ between the games. */
export interface FrameNames {
  /** Start page with the rules, the prizes and the number of games left. */
  readonly task: string;
  readonly tip: string;
  readonly tips: string;
  readonly times: string;
  readonly start: string;
  /** Node that is only visible while the game runs. */
  readonly play: string;
  readonly score: string;
  readonly best: string;
}

export const FRAME_NAMES: Readonly<Record<GameCode, FrameNames>> = {
  [Code.FairyFlying]: {
    task: 'taskPartNode',
    tip: 'gameTips_1',
    tips: 'tips_list',
    times: 'numTimes',
    start: 'ColorBtn',
    play: 'gamePartNode',
    score: 'lbNode',
    best: 'bestLb',
  },
  [Code.Elimination]: {
    task: 'taskNode',
    tip: 'label_tip',
    tips: 'tips_list',
    times: 'numTimes',
    start: 'btn_start',
    play: 'gameNode',
    score: 'damageLb',
    best: 'h_lb_num',
  },
  [Code.HitWatermelon]: {
    task: 'node_task',
    tip: 'label_tip',
    tips: 'TipsList',
    times: 'label_times',
    start: 'button_start',
    play: 'TipGaming',
    score: 'LabelScore',
    best: 'LabelScoreH',
  },
};
