export type LogLevel = 'debug' | 'warn' | 'error';
export type LogSink = (level: LogLevel, values: unknown[]) => void;

const toConsole: LogSink = (level, values) => console[level](...values);

let sink = toConsole;

/** Where every log line of the client goes; tests and reports hand in a sink of their own. */
export const Log = {
  debug: (...values: unknown[]) => sink('debug', values),
  warn: (...values: unknown[]) => sink('warn', values),
  error: (...values: unknown[]) => sink('error', values),
  setSink(next: LogSink | null) {
    sink = next ?? toConsole;
  },
};
