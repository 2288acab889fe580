import { EActivityType_Activity_Enum as Code, DoCommonOperation_Activity_C2S } from '#proxy/ActivityProto';
import { BEGIN, GAMES, type GameConfig } from '#rules/activities/games';
import { seedOf } from '#sandbox/activities/games';
import { rowsOf } from '#sandbox/features/activity/activity';
import { runOf } from '#sandbox/features/activity/runs';
import { playElimination } from '../miniGamePlayers';
import type { SimulatedPlayer } from '../SimulatedPlayer';

/** Plays all games of the day, each up to its middle prize. */
export default ({ player, ask }: SimulatedPlayer): void => {
  for (const code of GAMES) {
    const sendOperation = (args: object) =>
      ask(DoCommonOperation_Activity_C2S, { code, jsonArgs: JSON.stringify(args) });
    const [prizes, , times]: GameConfig = rowsOf(code);
    const [points] = prizes[1];
    for (let i = 0; i < times && runOf(player, code); i++) {
      sendOperation(BEGIN);
      if (code === Code.Elimination)
        sendOperation({ taps: playElimination(seedOf(player, code), undefined, points).taps });
      else sendOperation(code === Code.FairyFlying ? { grade: points } : { score: points });
    }
  }
};
