/** Called with either an error or the text of the answer. */
export type HttpCallback = (error: Error | null, text?: string) => void;

/** Fetches the text at an address. Tests replace this by a service in the same process. */
export type HttpClient = (address: string, callback: HttpCallback) => void;

const TIMEOUT_MS = 10_000;

export const fetchText: HttpClient = async (address, callback) => {
  let text: string;
  try {
    const response = await fetch(address, { signal: AbortSignal.timeout(TIMEOUT_MS) });
    if (!response.ok) throw new Error(`the server answered ${response.status}`);
    text = await response.text();
  } catch (error) {
    callback(error instanceof Error ? error : new Error(String(error)));
    return;
  }
  callback(null, text);
};
