type Callback<A extends unknown[]> = (...args: A) => void;

/** Returns a filter for callbacks of one type of request. It ignores an answer if a newer request has been made. */
export function ignoreOutdatedAnswers(): <A extends unknown[]>(callback: Callback<A>) => Callback<A> {
  let latestRequest = 0;
  return (callback) => {
    const request = ++latestRequest;
    return (...args) => {
      if (request === latestRequest) callback(...args);
    };
  };
}
