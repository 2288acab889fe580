import type { OnEnd } from '#extension/socket/ProtoInfo';
import { GameMgr } from './GameMgr';

/**
 * For a module whose requests name a step: while one of them is open, no other is sent. Whether an unanswered one was carried
 * out, only a new connection tells.
 */
export function oneAtATime(): (send: (onEnd: OnEnd) => void) => void {
  let isOpen = false;
  return (send) => {
    if (isOpen) return;
    isOpen = true;
    send(
      GameMgr.Ins.untilKnown(() => {
        isOpen = false;
      }),
    );
  };
}
