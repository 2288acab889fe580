import { type OnEnd, RequestFailure } from '#extension/socket/ProtoInfo';

/**
 * Returns a callback that calls `onEnd`. If the request was refused, it also calls `fetch`, because the player may have
 * seen outdated data.
 */
export const fetchAfterRefusal =
  (onEnd: OnEnd, fetch: () => void): OnEnd =>
  (failure) => {
    onEnd(failure);
    if (failure === RequestFailure.Refused) fetch();
  };
