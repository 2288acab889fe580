/*
 * Holds a player's profile, money and experience as state, and answers the client's requests about
 * them. `playerInfo` builds the full record from that state, and `baseInfo` picks from it what
 * others get to see. The amounts are registered with the trade module, so gains of experience come
 * back to `rewardNewLevels`, which grants diamonds through the same module. Handlers that change
 * the profile check the request first and write afterwards, so a refused request leaves the
 * profile as it was.
 */
import { expUpTo, raiseLevel } from '#config/playerLevel';
import { ConstLO } from '#config/tables/constant';
import { EnumUtils } from '#extension/collection/EnumUtils';
import { HttpMgr } from '#extension/http/HttpMgr';
import { EEntityType_Common_Enum } from '#proxy/CommonProto';
import { EExpType_Exp_Enum } from '#proxy/ExpProto';
import { FriendPetIdentity_Friend_Enum } from '#proxy/FriendProto';
import * as PlayerInfoProto from '#proxy/PlayerInfoProto';
import { EPropertyType_Property_Enum } from '#proxy/PropertyProto';
import { ErrorCode, Refusal } from '../../ErrorCode';
import { feature } from '../../Feature';
import { levelAt } from '../../origins';
import type { Player } from '../../Player';
import { statePart } from '../../State';
import { type Amounts, canPay, grant, keepAmounts, pay, type Triple } from '../../trade';
import { challengeInfo } from '../campaign/progress';
import { equipsOf } from '../gear/equips';
import { runes } from '../gear/runes';
import { toys } from '../gear/toys';
import { treasures } from '../gear/treasures';
import { formation } from '../heroes/roster';
import { fightCap, onFormationChange, toRecord } from '../heroes/strength';
import { mayFrameWith, mayWear } from './looks';

const { EEntityTypeMoney, EEntityTypeExp } = EEntityType_Common_Enum;

/** Diamonds for each new level. */
const LEVEL_REWARD = 20;

export const profile = statePart('profile', (player) => ({
  name: player.origin.name,
  /** The player has chosen the name. */
  isNamed: false,
  createDt: player.now,
  avatar: player.origin.avatar,
  frame: '',
}));

const money = statePart('money', (): Amounts => ({}));
/**
 * Experience is stored as a running total. The level isn't stored; it is derived from the total
 * with `raiseLevel(1, 0, total)`. VIP experience has no entry at first and is read as 0.
 */
const exp = statePart(
  'exp',
  ({ origin }): Amounts => ({ [EExpType_Exp_Enum.EExpTypePlayer]: expUpTo(levelAt(origin.stage)) }),
);
keepAmounts(EEntityTypeMoney, 'money', money);
keepAmounts(EEntityTypeExp, 'exp', exp, rewardNewLevels);

/** Leads a player who hasn't come that far to a level. */
export function raise(player: Player, level: number): void {
  const amounts = exp(player);
  const { EExpTypePlayer } = EExpType_Exp_Enum;
  // The larger total wins, so this never takes experience away. It writes the amount directly
  // instead of granting it, so `rewardNewLevels` isn't called from here and the skipped levels
  // bring no diamonds.
  amounts[EExpTypePlayer] = Math.max(amounts[EExpTypePlayer] ?? 0, expUpTo(level));
}

/**
 * The order of these codes is the order of the `money` list in `playerInfo`. A currency that the
 * player has never had still takes its place there, as 0.
 */
const currencies = EnumUtils.getDic(EPropertyType_Property_Enum).getValues();

export function playerInfo(player: Player) {
  const { name, createDt, avatar, frame } = profile(player);
  const { [EExpType_Exp_Enum.EExpTypePlayer]: total = 0, [EExpType_Exp_Enum.EExpTypeVip]: vipExp = 0 } = exp(player);
  return {
    info: {
      playerId: player.id,
      name,
      ...raiseLevel(1, 0, total),
      fightCap: fightCap(player),
      createDt,
      // What has been sold, or has expired, is worn no more.
      avatar: mayWear(player, avatar) ? avatar : '',
      frame: mayFrameWith(player, frame) ? frame : '',
    },
    playerVip: { vipLevel: 0, exp: vipExp },
    playerMoney: { money: currencies.map((code) => money(player)[code] ?? 0) },
  };
}

const tellProfile = (player: Player): void =>
  player.tell(PlayerInfoProto.PlayerInfoP_PlayerInfo_S2C, { info: playerInfo(player).info });

onFormationChange(tellProfile);

/** What other players may know. */
export function baseInfo(player: Player) {
  // The fields are picked by name, so money, `createDt` and the experience stay out. A field added
  // to `info` reaches other players only if it is also listed here.
  const { info, playerVip } = playerInfo(player);
  const { playerId, name, level, avatar, frame } = info;
  const riskLayer = challengeInfo(player).sectionId;
  return { playerId, name, level, avatar, frame, riskLayer, fightCap: info.fightCap, vipLevel: playerVip.vipLevel };
}

feature(PlayerInfoProto, {
  GetPlayerInfo: ({ player }) => playerInfo(player),

  ChangeAvatar({ player }, { avatar = '' }) {
    if (!mayWear(player, avatar)) throw new Refusal(ErrorCode.LookNotOwned);
    profile(player).avatar = avatar;
    return {};
  },

  ChangeFrame({ player }, { frame = '' }) {
    if (!mayFrameWith(player, frame)) throw new Refusal(ErrorCode.LookNotOwned);
    profile(player).frame = frame;
    tellProfile(player);
    return {};
  },

  // The order matters: a name that is illegal or taken is refused before `pay`, so it costs
  // nothing, and the name is written only after `pay` has returned. The first chosen name is free,
  // because `isNamed` is still false then.
  ChangeName({ player, world }, { name = '' }) {
    const { isNamed } = profile(player);
    if (!isRoleName(name)) throw new Refusal(ErrorCode.NameRefused);
    if (world.everybody.some((each) => profile(each).name === name)) throw new Refusal(ErrorCode.NameTaken);
    const clientCost = isNamed ? pay(player, renamePrice(player)) : {};
    Object.assign(profile(player), { name, isNamed: true });
    return { clientCost };
  },

  GetPublicPlayer: ({ world }, { playerId }) => ({ info: { baseInfo: baseInfo(world.findPlayer(playerId)) } }),

  GetBasePlayerInfo: ({ world }, { playerId }) => ({ baseInfo: baseInfo(world.findPlayer(playerId)) }),

  GetMultiBasePlayerInfos: ({ world }, { playerIds = [] }) => ({
    baseInfos: [...playerIds].map((playerId) => baseInfo(world.findPlayer(playerId))),
  }),

  GetPublicPlayerDetailInfo({ world }, { playerId }) {
    const player = world.findPlayer(playerId);
    const pack = formation(player);
    // The collections of toys, runes and treasures cover the whole player, so they are narrowed to
    // the items whose `heroUuid` belongs to a hero in the formation.
    const isWorn = ({ heroUuid }: { heroUuid: string }) => pack.some(({ uuid }) => uuid === heroUuid);
    return {
      info: {
        heroList: pack.map((hero) => toRecord(player, hero)),
        equipList: pack.flatMap((hero) => equipsOf(player, hero)),
        heroArtifactList: toys.all(player).filter(isWorn),
        runeList: runes.all(player).filter(isWorn),
        magicalList: treasures.all(player).filter(isWorn),
      },
    };
  },

  /** Nobody has a master before there are pets. */
  GetPublicPlayerMaster: () => ({ identity: FriendPetIdentity_Friend_Enum.Tourist }),
});

/**
 * The default name '' of `ChangeName` is refused here too. As a `const` below the `feature` call,
 * this can be used only once the module has loaded, which suits handlers that run on later
 * requests.
 */
const isRoleName = (name: string): boolean =>
  name !== '' && name.length <= PlayerInfoProto.NAME_LENGTH && HttpMgr.Ins.checkStrLegal(name, true);

/** The second price is for those who can't pay the first. */
function renamePrice(player: Player): readonly Triple[] {
  // If no price can be paid, the first one is returned and `pay` has to deal with it. Without
  // configured prices the result is an empty price.
  const prices = ConstLO.value('ChangeNameExpense') ?? [];
  return prices.find((price) => canPay(player, price)) ?? prices[0] ?? [];
}

/**
 * Must run after the gain has been added, because the old total is computed as `total - gained`.
 * One gain can cross several levels: from level 3 to 5 it brings 20 * 2 = 40 diamonds. The grant
 * is money, which is registered without a callback, so it doesn't lead back here.
 */
function rewardNewLevels(player: Player, code: number, gained: number): void {
  if (code !== EExpType_Exp_Enum.EExpTypePlayer) return;
  const total = exp(player)[code];
  const [oldLevel, level] = [total - gained, total].map((sum) => raiseLevel(1, 0, sum).level);
  if (level === oldLevel) return;
  const diamonds = LEVEL_REWARD * (level - oldLevel);
  const clientReward = grant(player, [[EEntityTypeMoney, EPropertyType_Property_Enum.EPropertyTypeDiamond, diamonds]]);
  player.tell(PlayerInfoProto.LevelUpRewardP_PlayerInfo_S2C, { oldLevel, level, clientReward });
}
