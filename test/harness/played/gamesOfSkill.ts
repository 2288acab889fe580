import { EActivityType_Activity_Enum as Code, DoCommonOperation_Activity_C2S } from '#proxy/ActivityProto';
import { type GameConfig, SKILL_GAMES, START_ARGUMENTS } from '#rules/activities/games';
import { unfinishedGameSeed } from '#sandbox/activities/games';
import { rowsOf } from '#sandbox/features/activity/registerActivity';
import { runOf } from '#sandbox/features/activity/runs';
import { playElimination } from '../miniGamePlayers';
import type { SimulatedPlayer } from '../SimulatedPlayer';

/** Plays all games of the day, each up to its middle prize. */
export default ({ player, ask }: SimulatedPlayer): void => {
  for (const code of SKILL_GAMES) {
    const sendOperation = (args: object) =>
      ask(DoCommonOperation_Activity_C2S, { code, jsonArgs: JSON.stringify(args) });
    const [prizes, , times]: GameConfig = rowsOf(code);
    const [points] = prizes[1];
    for (let i = 0; i < times && runOf(player, code); i++) {
      sendOperation(START_ARGUMENTS);
      if (code === Code.Elimination)
        sendOperation({ taps: playElimination(unfinishedGameSeed(player, code), undefined, points).taps });
      else sendOperation(code === Code.FairyFlying ? { grade: points } : { score: points });
    }
  }
};
