export type LogLevel = 'debug' | 'warn' | 'error';
export type LogSink = (level: LogLevel, values: unknown[]) => void;

const toConsole: LogSink = (level, values) => console[level](...values);

let sink = toConsole;
let onThrown: ((error: Error) => void) | null = null;

/** Where every log line of the client goes; tests and reports hand in a sink of their own. */
export const Log = {
  debug: (...values: unknown[]) => sink('debug', values),
  warn: (...values: unknown[]) => sink('warn', values),
  error(...values: unknown[]) {
    sink('error', values);
    for (const value of values) if (value instanceof Error) onThrown?.(value);
  },
  setSink(next: LogSink | null) {
    sink = next ?? toConsole;
  },
  /** Gets what was thrown and caught, so that the client could go on. */
  watchThrown(next: typeof onThrown) {
    onThrown = next;
  },
};
