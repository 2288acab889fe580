import { singleton } from '#extension/base/singleton';
import type { OnEnd } from '#extension/socket/ProtoInfo';
import type { BaseInfo_GameDef_S2C as BaseInfo } from '#proxy/GameDefProto';
import type { GetPublicPlayerMasterR_PlayerInfo_S2C as MasterInfo } from '#proxy/PlayerInfoProto';

/** What the profile needs of features that may be left out of a build. Each feature puts the real thing here when it is made. */
export class PlayerLinks {
  static get Ins(): PlayerLinks {
    return singleton(PlayerLinks);
  }

  /** The stage of the idle campaign that the player fights for. */
  stage: () => number | undefined = () => undefined;
  /** The player's guild, '' without one. */
  guildName: () => string = () => '';
  /** Whose pet the player is, 0 for nobody's. */
  masterId: () => number = () => 0;
  /** Why nobody can catch that player now, in the words that the player reads; nothing when he can try. */
  catchTrouble: (player: BaseInfo, master: MasterInfo) => string | undefined = () => undefined;
  /** Asks anew for what can be bought for money. */
  getGoodList: () => void = () => {};
  /** Shows what the player's purchases have earned. */
  openVipView: () => void = () => {};
  /** What can be done about another player. */
  addFriend?: (playerId: number) => void;
  deleteFriend?: (playerId: number) => void;
  isFriend: (playerId: number) => boolean = () => false;
  spar?: (playerId: number, onEnd: OnEnd) => void;
  /** Opens the private talk with him. */
  talkTo?: (playerId: number) => void;
}
