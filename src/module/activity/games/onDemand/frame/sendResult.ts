import { AgentEventType } from '#core/agent/AgentEventType';
import { AgentMgr } from '#core/agent/AgentMgr';
import { GameMgr } from '#core/game/GameMgr';
import { RequestFailure } from '#extension/socket/ProtoInfo';
import type { GameCode } from '#rules/activities/games';
import { ActivityModule } from '../../../common/ActivityModule';

/**
 * Sends the result of a mini-game, even after its view has closed. If the connection is lost, sends it again after the
 * next login. The server pays it only once.
 */
export function sendResult(code: GameCode, result: object, onRefused: () => void = () => {}): void {
  const agent = AgentMgr.Ins;
  const request = { code, jsonArgs: JSON.stringify(result) };
  const send = () => {
    agent.removeListener(AgentEventType.LoginGameSuccess, send, sendResult);
    ActivityModule.Ins.doCommonOperation(
      request,
      GameMgr.Ins.reconnectOnTimeout((failure) => {
        if (failure === RequestFailure.Refused) onRefused();
        else if (failure) agent.addListener(AgentEventType.LoginGameSuccess, send, sendResult);
      }),
    );
  };
  send();
}
