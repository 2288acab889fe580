/** What a page of the window shows, and so its rows. */
export enum FriendViewType {
  Friend,
  Can,
  Pet,
  Recommend,
  Request,
  /** Friends on the platform that the game runs on. */
  WxGame,
}
