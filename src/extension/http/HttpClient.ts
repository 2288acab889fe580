/** Gets either an error or the text of the answer. */
export type HttpCallback = (error: Error | null, text?: string) => void;

/** Fetches what stands at an address. Tests put a service of the same process in its place. */
export type HttpClient = (address: string, callback: HttpCallback) => void;

const TIMEOUT = 10_000;

export const fetchText: HttpClient = async (address, callback) => {
  let text: string;
  try {
    const response = await fetch(address, { signal: AbortSignal.timeout(TIMEOUT) });
    if (!response.ok) throw new Error(`the server answered ${response.status}`);
    text = await response.text();
  } catch (error) {
    callback(error instanceof Error ? error : new Error(String(error)));
    return;
  }
  callback(null, text);
};
