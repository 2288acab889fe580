import type { ChatInfo_Chat_S2C } from '#proxy/ChatProto';

/** Kinds of rows in a chat. */
export enum ChatItemType {
  Other = 1,
  Self = 2,
  System = 3,
  /** Row with the day and time of the messages below it. */
  Time = 4,
}

/** One row of a chat. */
export interface ChatEntry {
  readonly info: ChatInfo_Chat_S2C;
  /** Text of the message, with markup. */
  readonly textFlow: string;
  readonly type: ChatItemType;
  /** Id of the other player in a private chat; 0 in all other channels. */
  readonly partnerId: number;
  /** Whether the message has just arrived and hasn't been shown yet. */
  isNew?: boolean;
}
