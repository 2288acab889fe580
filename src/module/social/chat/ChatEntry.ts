import type { ChatInfo_Chat_S2C } from '#proxy/ChatProto';

/** The kinds of rows in a talk. */
export enum ChatItemType {
  Other = 1,
  Self = 2,
  System = 3,
  /** The day and time of those that follow. */
  Time = 4,
}

/** One row of a talk. */
export interface ChatEntry {
  readonly info: ChatInfo_Chat_S2C;
  /** Markup. */
  readonly textFlow: string;
  readonly type: ChatItemType;
  /** Who talks to the player there, or whom he talks to; 0 for nobody. */
  readonly partnerId: number;
  /** It has just been said, and nobody has seen it yet. */
  isNew?: boolean;
}
