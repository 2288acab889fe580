import { CMD_RESULT } from '#define/Client';
import type { BaseSDK } from './BaseSDK';

export interface HostCommand {
  type: string;
  [field: string]: unknown;
}

export interface HostLoginAnswer {
  err?: unknown;
  openid?: string;
  token?: string;
  ext?: Record<string, unknown>;
  isBlockRecharge?: boolean;
  getOrderExt?: Record<string, unknown>;
}

/** An invitation as friends see it. Opening it starts the game with the query. */
export interface Invitation {
  title: string;
  query: string;
}

/** Receives an uncaught error: message, source, line, column and stack. */
export type ErrorHandler = (message: string, source: string, line: number, column: number, stack: string) => void;

/** Actions that a mini-game host can take over from the page. */
export const HOST_ACTIONS = [
  'copyToClipBoard',
  'restart',
  'exitGame',
  'getOsCode',
  'startWatchError',
  'vibrateShort',
] as const;
type HostActions = Partial<Pick<BaseSDK, (typeof HOST_ACTIONS)[number]>>;

/**
 * Functions that a web page or a mini-game app offers to the game as its host. If a function is missing, the browser's
 * own functions are used where possible.
 */
export interface PlatformHost extends HostActions {
  login(done: (answer: HostLoginAnswer) => void): void;
  loginOut?(): void;
  purchase?(order: unknown): void;
  gameReport(report: object, done: () => void): void;
  share?(invitation: Invitation & { imageUrl: string }, done: () => void): void;
  cmd(command: HostCommand, done: (answer: unknown) => void): void;

  // Only mini-game hosts have this function.
  addShortcut?(shortcut: object, done: () => void): void;
  /** Set by the game. The host calls it to send commands. */
  callJsFunc?: (type: unknown, args: unknown[]) => void;
}

declare global {
  var _h5_platform: PlatformHost | undefined;
  var xyxPlatform: PlatformHost | undefined;
}

/** Used if the page has no host. It refuses every request at once, so that no caller waits. */
export const noHost: PlatformHost = {
  login: (done) => done({ err: '没有平台' }),
  gameReport: (_, done) => done(),
  cmd: (_, done) => done({ result: CMD_RESULT.Fail }),
};
