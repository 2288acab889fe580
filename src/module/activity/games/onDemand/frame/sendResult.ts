import { AgentEventType } from '#core/agent/AgentEventType';
import { AgentMgr } from '#core/agent/AgentMgr';
import { GameMgr } from '#core/game/GameMgr';
import { RequestFailure } from '#extension/socket/ProtoInfo';
import type { GameCode } from '#rules/activities/games';
import { ActivityModule } from '../../../common/ActivityModule';

/**
 * Sends what a game has come to, also when its view has closed. One that meets a cut line goes first when there is a new one;
 * the server pays it once.
 */
export function sendResult(code: GameCode, result: object, refused: () => void = () => {}): void {
  const agent = AgentMgr.Ins;
  const request = { code, jsonArgs: JSON.stringify(result) };
  const send = () => {
    agent.removeListener(AgentEventType.LoginGameSuccess, send, sendResult);
    ActivityModule.Ins.doCommonOperation(
      request,
      GameMgr.Ins.untilKnown((failure) => {
        if (failure === RequestFailure.Refused) refused();
        else if (failure) agent.addListener(AgentEventType.LoginGameSuccess, send, sendResult);
      }),
    );
  };
  send();
}
