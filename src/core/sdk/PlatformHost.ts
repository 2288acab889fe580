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

/** What friends see of an invitation. Whoever follows it opens the game with the query. */
export interface Invitation {
  title: string;
  query: string;
}

/** Gets an uncaught error: message, source, line, column and stack. */
export type ErrorHandler = (message: string, source: string, line: number, column: number, stack: string) => void;

/** What a mini-game host may do in the place of the page. */
export const HOST_DEEDS = [
  'copyToClipBoard',
  'restart',
  'exitGame',
  'getOsCode',
  'startWatchError',
  'vibrateShort',
] as const;
type HostDeeds = Partial<Pick<BaseSDK, (typeof HOST_DEEDS)[number]>>;

/** What a web page or a mini-game host offers the game in it. Where it lacks something, the page does what it can. */
export interface PlatformHost extends HostDeeds {
  login(done: (answer: HostLoginAnswer) => void): void;
  loginOut?(): void;
  purchase?(order: unknown): void;
  gameReport(report: object, done: () => void): void;
  share?(invitation: Invitation & { imageUrl: string }, done: () => void): void;
  cmd(command: HostCommand, done: (answer: unknown) => void): void;

  // Mini-game hosts alone
  addShortcut?(shortcut: object, done: () => void): void;
  /** By this the host speaks to the game. */
  callJsFunc?: (type: unknown, args: unknown[]) => void;
}

declare global {
  var _h5_platform: PlatformHost | undefined;
  var xyxPlatform: PlatformHost | undefined;
}

/** Stands where the page has no host: it refuses everything at once, so that nobody waits. */
export const noHost: PlatformHost = {
  login: (done) => done({ err: '没有平台' }),
  gameReport: (_, done) => done(),
  cmd: (_, done) => done({ result: CMD_RESULT.Fail }),
};
