/*
 * Keeps a player's profile, money and experience, derives level, displayed looks and server from
 * them, and handles the client's requests about player info. `toPlayerInfo` builds the record for
 * the player, while the source registered with `extendBaseInfo` supplies the part that others see
 * through `baseInfoOf`. Gains of experience arrive through the callback given to `registerAmounts`
 * and lead to level rewards or VIP handling. Changes of the formation push the profile again and
 * update the task progress for strength.
 */
import { addPlayerExp, getTotalExpForLevel } from '#config/playerLevel';
import { ConstLO } from '#config/tables/constant';
import { getAvatarSource } from '#core/utils/getAvatarSource';
import { EnumUtils } from '#extension/collection/EnumUtils';
import { HttpMgr } from '#extension/http/HttpMgr';
import { EEntityType_Common_Enum } from '#proxy/CommonProto';
import { EExpType_Exp_Enum } from '#proxy/ExpProto';
import * as PlayerInfoProto from '#proxy/PlayerInfoProto';
import { EPropertyType_Property_Enum } from '#proxy/PropertyProto';
import { TaskSubType_Task_Enum as TaskSubType } from '#proxy/TaskProto';
import { offlineTime } from '#sandbox/common/presence';
import { SERVERS } from '#sandbox/common/servers';
import { computeProgress, countProgress, raiseProgress } from '#sandbox/common/taskProgress';
import { type Amounts, canPay, type EntityTriple, grant, pay, registerAmounts } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { onPlayerEvent } from '#sandbox/core/playerEvents';
import { ErrorCode, RequestError } from '#sandbox/core/RequestError';
import { handleRequests } from '#sandbox/core/requestHandlers';
import { typicalLevelAt } from '#sandbox/core/robots';
import { playerState } from '#sandbox/core/State';
import { NameError } from '#sandbox/errors/player';
import { summonerOf } from '../heroes/leader';
import { mainTeamOf, onFormationChange, strengthOfTeam, toHeroRecord } from '../heroes/strength';
import { masterInfoOf } from '../pets/masterInfoOf';
import { fightersFor } from '../teams/fighters';
import { baseInfoOf, extendBaseInfo } from './baseInfo';
import { canUseAvatar, canUseFrame, leaderPortraitOf } from './portraits';
import { handleVipGain, sellVipGift, toVipRecord, vipOf } from './vip';

const { EEntityTypeMoney, EEntityTypeExp } = EEntityType_Common_Enum;

/** Number of diamonds that a player gets for each new level. */
const DIAMONDS_PER_LEVEL = 20;

/**
 * An empty `avatar` means that the portrait of the leader is shown, and an empty `frame` means
 * none. `isNamed` decides whether the next change of name has to be paid.
 */
export const profileOf = playerState('profile', (player) => ({
  name: player.initialState.name,
  /** Whether the player has chosen a name. */
  isNamed: false,
  createDt: player.now,
  avatar: player.initialState.avatar,
  frame: '',
}));

const moneyOf = playerState('money', (): Amounts => ({}));
/** Amount of experience, by type. */
export const expOf = playerState(
  'exp',
  ({ initialState }): Amounts => ({
    [EExpType_Exp_Enum.EExpTypePlayer]: getTotalExpForLevel(typicalLevelAt(initialState.stage)),
  }),
);
registerAmounts(EEntityTypeMoney, 'money', moneyOf);
// The callback gets the gained amount, while `expOf` already has to contain the new total, because
// `rewardNewLevels` subtracts the gain to find the old level.
registerAmounts(EEntityTypeExp, 'exp', expOf, (player, code, gainedExp) => {
  if (code === EExpType_Exp_Enum.EExpTypePlayer) rewardNewLevels(player, gainedExp);
  else if (code === EExpType_Exp_Enum.EExpTypeVip) handleVipGain(player, gainedExp);
});

/** Raises a player to a level, unless the player has already reached it. */
export function raiseToLevel(player: Player, level: number): void {
  // Writes the total directly instead of granting experience, so the callback above isn't called
  // from here and the skipped levels bring no diamonds. `Math.max` keeps a higher total as it is.
  const amounts = expOf(player);
  const { EExpTypePlayer } = EExpType_Exp_Enum;
  amounts[EExpTypePlayer] = Math.max(amounts[EExpTypePlayer] ?? 0, getTotalExpForLevel(level));
}

/**
 * The position of a code in this list is its position in the `money` list of `toPlayerInfo`.
 * Currencies without an amount are sent as 0, so the positions don't shift.
 */
const currencies = EnumUtils.getDic(EPropertyType_Property_Enum).getValues();

/** Name, portrait and frame to show. A portrait or frame that the player no longer owns is replaced by the default. */
function displayedProfileOf(player: Player) {
  // Only the displayed values are replaced, and the stored ones stay. A frame that the player gets
  // back later is therefore shown again without a new choice. An empty avatar leads to the
  // leader's portrait whatever `canUseAvatar` returns, because '' is falsy.
  const { name, avatar, frame } = profileOf(player);
  return {
    name,
    avatar: (canUseAvatar(player, avatar) && avatar) || leaderPortraitOf(player),
    frame: canUseFrame(player, frame) ? frame : '',
  };
}

/** The player's level, and the experience within that level. */
export const levelAndExpOf = (player: Player) =>
  addPlayerExp(1, 0, expOf(player)[EExpType_Exp_Enum.EExpTypePlayer] ?? 0);

/** Number of the player's server. Robots are spread over all servers. */
export const serverNumberOf = ({ id, isRobot, world }: Player): number =>
  isRobot ? 1 + (id % SERVERS.length) : world.accounts.serverOf(id);

/**
 * Server numbers start at 1 and the list at 0. With five servers, a robot with id 7 is on server 1
 * + 7 % 5 = 3, which is `SERVERS[2]`. A number outside the list gives undefined.
 */
export const nameOfServer = (player: Player): string | undefined => SERVERS[serverNumberOf(player) - 1]?.name;

extendBaseInfo((player) => ({
  ...displayedProfileOf(player),
  level: levelAndExpOf(player).level,
  vipLevel: vipOf(player).vipLevel,
  serverId: serverNumberOf(player),
  serverName: nameOfServer(player),
  offlineTime: offlineTime(player),
}));

export function toPlayerInfo(player: Player) {
  const { createDt } = profileOf(player);
  // The strength shown to the player is that of the main team. `baseInfoOf` takes a module
  // instead, so the value that others see can belong to another team.
  const fightCap = strengthOfTeam(mainTeamOf(player));
  const { sectionLevel: roleSecLevel } = summonerOf(player);
  return {
    info: {
      playerId: player.id,
      ...displayedProfileOf(player),
      ...levelAndExpOf(player),
      fightCap,
      createDt,
      roleSecLevel,
    },
    playerVip: toVipRecord(player),
    playerMoney: { money: currencies.map((code) => moneyOf(player)[code] ?? 0) },
  };
}

/**
 * Sends only `info`; money and VIP data aren't part of this message.
 */
const pushProfile = (player: Player): void =>
  player.push(PlayerInfoProto.PlayerInfoP_PlayerInfo_S2C, { info: toPlayerInfo(player).info });

onFormationChange(pushProfile);
const recordStrength = (player: Player) =>
  raiseProgress(player, TaskSubType.FightCap, strengthOfTeam(mainTeamOf(player)));
onFormationChange(recordStrength);
onPlayerEvent('signIn', recordStrength);
// Login days are counted by an event, whereas the level task below gets a function that reads the
// current level, so a gain of experience needs no extra call to update it.
onPlayerEvent('dayStart', (player) => countProgress(player, TaskSubType.LoginDay));
computeProgress(TaskSubType.LevelUpTeam, (player) => levelAndExpOf(player).level);

handleRequests(PlayerInfoProto, {
  GetPlayerInfo: ({ player }) => toPlayerInfo(player),

  ChangeAvatar({ player }, { avatar = '' }) {
    if (!canUseAvatar(player, avatar)) throw new RequestError(ErrorCode.LookNotOwned);
    // Saves '' if the player has chosen the leader's portrait. So the portrait changes with the leader's skin.
    profileOf(player).avatar = getAvatarSource(avatar) === getAvatarSource(leaderPortraitOf(player)) ? '' : avatar;
    return {};
  },

  ChangeFrame({ player }, { frame = '' }) {
    if (!canUseFrame(player, frame)) throw new RequestError(ErrorCode.LookNotOwned);
    profileOf(player).frame = frame;
    return {};
  },

  // Both checks come before `pay`, so a refused name costs nothing, and the name is stored only
  // after `pay` has returned. The first chosen name is free. Names are compared exactly, so two
  // names that differ only in upper and lower case count as different.
  ChangeName({ player, world }, { name = '' }) {
    const { isNamed } = profileOf(player);
    if (!isValidPlayerName(name)) throw new RequestError(NameError.NameRefused);
    if (world.allPlayers.some((each) => profileOf(each).name === name)) throw new RequestError(NameError.NameTaken);
    const clientCost = isNamed ? pay(player, renamePriceFor(player)) : {};
    Object.assign(profileOf(player), { name, isNamed: true });
    return { clientCost };
  },

  GetPublicPlayer: ({ world }, { playerId, moduleId }) => ({
    info: { baseInfo: baseInfoOf(world.findPlayer(playerId), moduleId) },
  }),

  GetBasePlayerInfo: ({ world }, { playerId }) => ({ baseInfo: baseInfoOf(world.findPlayer(playerId)) }),

  GetMultiBasePlayerInfos: ({ world }, { playerIds = [] }) => ({
    baseInfos: world.findPlayers(playerIds).map((player) => baseInfoOf(player)),
  }),

  GetPublicPlayerDetailInfo({ world }, { playerId, moduleId }) {
    // All lists are built from this one team, so they contain only gear of its fighters. A fighter
    // may lack a toy or a magical item; `?? []` makes `flatMap` leave out the gap.
    const team = fightersFor(world.findPlayer(playerId), moduleId);
    return {
      info: {
        heroList: team.map(toHeroRecord),
        equipList: team.flatMap(({ gear }) => gear.equips),
        heroArtifactList: team.flatMap(({ gear }) => gear.toy ?? []),
        runeList: team.flatMap(({ gear }) => gear.runes),
        magicalList: team.flatMap(({ gear }) => gear.magical ?? []),
      },
    };
  },

  GetVipLevelGift: ({ player }, { level = 0 }) => sellVipGift(player, level),

  GetPublicPlayerMaster: ({ world }, { playerId }) => masterInfoOf(world.findPlayer(playerId)),

  GetPublicPlayerMasters: ({ world }, { playerIds = [] }) => ({
    masters: world.findPlayers(playerIds).map((player) => ({ playerId: player.id, ...masterInfoOf(player) })),
  }),
});

/**
 * `length` counts UTF-16 units, so a character such as an emoji can use up two or more of the
 * allowed length. The empty name, which is also the default in `ChangeName`, is refused.
 */
const isValidPlayerName = (name: string): boolean =>
  name !== '' && name.length <= PlayerInfoProto.MAX_NAME_LENGTH && HttpMgr.Ins.checkStrLegal(name, true);

/**
 * Returns the price for changing the name: the first price in the list that the player can pay, or simply the first one
 * if the player can't pay any.
 */
function renamePriceFor(player: Player): readonly EntityTriple[] {
  // With two prices, a player who can pay only the second gets the second, and one who can pay
  // neither gets the first, which `pay` then has to handle. Without configured prices the result
  // is an empty price.
  const prices = ConstLO.value('ChangeNameExpense') ?? [];
  return prices.find((price) => canPay(player, price)) ?? prices[0] ?? [];
}

function rewardNewLevels(player: Player, gainedExp: number): void {
  const totalExp = expOf(player)[EExpType_Exp_Enum.EExpTypePlayer];
  // Both levels are computed from totals, starting at level 1 with no experience, so a gain that
  // crosses several levels is rewarded in one go: from level 3 to 5 it brings 20 * 2 = 40
  // diamonds.
  const [oldLevel, level] = [totalExp - gainedExp, totalExp].map((sum) => addPlayerExp(1, 0, sum).level);
  if (level === oldLevel) return;
  const diamonds = DIAMONDS_PER_LEVEL * (level - oldLevel);
  // Diamonds are money, which is registered without a callback, so this grant doesn't lead back
  // into this function.
  const clientReward = grant(player, [[EEntityTypeMoney, EPropertyType_Property_Enum.EPropertyTypeDiamond, diamonds]]);
  player.push(PlayerInfoProto.LevelUpRewardP_PlayerInfo_S2C, { clientReward });
}
