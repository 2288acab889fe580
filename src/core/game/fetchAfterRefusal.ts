import { type OnEnd, RequestFailure } from '#extension/socket/ProtoInfo';

/** Calls `onEnd`, and then `fetch` if the request was refused, because the player may have seen outdated data. */
export const fetchAfterRefusal =
  (onEnd: OnEnd, fetch: () => void): OnEnd =>
  (failure) => {
    onEnd(failure);
    if (failure === RequestFailure.Refused) fetch();
  };
