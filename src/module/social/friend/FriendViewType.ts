/** Pages of the friends window. */
export enum FriendViewType {
  Friend,
  Can,
  Pet,
  Recommend,
  Request,
  /** The player's friends on the host platform. */
  WxGame,
}
