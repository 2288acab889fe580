type Callback<A extends unknown[]> = (...args: A) => void;

/**
 * Returns a function that wraps the callbacks of one type of request. A wrapped callback does nothing if a newer
 * request was made before the answer arrived.
 */
export function ignoreOutdatedAnswers(): <A extends unknown[]>(callback: Callback<A>) => Callback<A> {
  let latestRequest = 0;
  return (callback) => {
    const request = ++latestRequest;
    return (...args) => {
      if (request === latestRequest) callback(...args);
    };
  };
}
