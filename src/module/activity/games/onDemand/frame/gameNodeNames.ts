import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { GameCode } from '#rules/activities/games';

/** Names of the nodes that every mini-game's screen has. Each game uses other names. */
export interface GameNodeNames {
  /** Start page with the rules, the prizes and the number of games left. */
  readonly startPage: string;
  readonly tip: string;
  readonly prizeList: string;
  readonly times: string;
  readonly start: string;
  /** Node that is only visible while the game runs. */
  readonly gameNode: string;
  readonly score: string;
  readonly best: string;
}

export const GAME_NODE_NAMES: Readonly<Record<GameCode, GameNodeNames>> = {
  [Code.FairyFlying]: {
    startPage: 'taskPartNode',
    tip: 'gameTips_1',
    prizeList: 'tips_list',
    times: 'numTimes',
    start: 'ColorBtn',
    gameNode: 'gamePartNode',
    score: 'lbNode',
    best: 'bestLb',
  },
  [Code.Elimination]: {
    startPage: 'taskNode',
    tip: 'label_tip',
    prizeList: 'tips_list',
    times: 'numTimes',
    start: 'btn_start',
    gameNode: 'gameNode',
    score: 'damageLb',
    best: 'h_lb_num',
  },
  [Code.HitWatermelon]: {
    startPage: 'node_task',
    tip: 'label_tip',
    prizeList: 'TipsList',
    times: 'label_times',
    start: 'button_start',
    gameNode: 'TipGaming',
    score: 'LabelScore',
    best: 'LabelScoreH',
  },
};
