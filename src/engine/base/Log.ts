export type LogLevel = 'debug' | 'warn' | 'error';
export type LogSink = (level: LogLevel, values: unknown[]) => void;

const writeToConsole: LogSink = (level, values) => console[level](...values);

let sink = writeToConsole;
let errorListener: ((error: Error) => void) | null = null;

/** All log output of the client. `setSink` redirects it. */
export const Log = {
  debug: (...values: unknown[]) => sink('debug', values),
  warn: (...values: unknown[]) => sink('warn', values),
  error(...values: unknown[]) {
    sink('error', values);
    for (const value of values) if (value instanceof Error) errorListener?.(value);
  },
  setSink(next: LogSink | null) {
    sink = next ?? writeToConsole;
  },
  /** Sets a callback for errors that were caught and logged. */
  watchThrown(next: typeof errorListener) {
    errorListener = next;
  },
};
