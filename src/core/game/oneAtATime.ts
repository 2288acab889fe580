import type { OnEnd } from '#extension/socket/ProtoInfo';
import { fetchAfterRefusal } from './fetchAfterRefusal';
import { GameMgr } from './GameMgr';

/**
 * For a module whose requests name a step: while one of them is open, no other is sent. Whether an unanswered one was carried
 * out, only a new connection tells. `fetch` requests the present step after a refusal.
 */
export function oneAtATime(fetch: () => void): (send: (onEnd: OnEnd) => void) => void {
  let isOpen = false;
  return (send) => {
    if (isOpen) return;
    isOpen = true;
    const release = () => {
      isOpen = false;
    };
    send(GameMgr.Ins.untilKnown(fetchAfterRefusal(release, fetch)));
  };
}
