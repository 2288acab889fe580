import type { OnEnd } from '#extension/socket/ProtoInfo';
import { fetchAfterRefusal } from './fetchAfterRefusal';
import { GameMgr } from './GameMgr';

/**
 * Limits a module to one request at a time, because its requests aren't safe to repeat. After a timeout the client
 * reconnects, which shows whether the request was executed. After a refusal `fetch` requests the current state.
 */
export function oneRequestAtATime(fetch: () => void): (send: (onEnd: OnEnd) => void) => void {
  let isSending = false;
  return (send) => {
    if (isSending) return;
    isSending = true;
    const release = () => {
      isSending = false;
    };
    send(GameMgr.Ins.reconnectOnTimeout(fetchAfterRefusal(release, fetch)));
  };
}
