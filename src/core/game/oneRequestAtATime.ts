import type { OnEnd } from '#extension/socket/ProtoInfo';
import { fetchAfterRefusal } from './fetchAfterRefusal';
import { GameMgr } from './GameMgr';

/**
 * For modules whose requests aren't safe to repeat: sends only one at a time. After a timeout it reconnects, because
 * only then is it known whether the request was executed. After a refusal it calls `fetch`, which requests the current
 * state.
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
