type Callback<A extends unknown[]> = (...args: A) => void;

/** Makes a filter for the answers to one kind of request: whoever asks again no longer wants the earlier answer. */
export function newestOnly(): <A extends unknown[]>(callback: Callback<A>) => Callback<A> {
  let newest = 0;
  return (callback) => {
    const own = ++newest;
    return (...args) => {
      if (own === newest) callback(...args);
    };
  };
}
