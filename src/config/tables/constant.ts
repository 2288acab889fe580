import { Json } from '#extension/collection/Json';
import { Int, Text, textOneOf } from '../schema/Column';
import type { EntityTriple } from '../schema/entities';
import { table } from '../schema/table';

/** All constants that hold a number or JSON. The game server declares additional ones that only it reads. */
export interface Constants {
  ActivityTrailer: readonly [
    start: number,
    days: number,
    unused1: number,
    unused2: number,
    images: readonly (readonly [name: string])[],
  ];
  /** Hosts from which avatars of platform users are loaded. */
  AvatarHosts: readonly string[];
  BindPhoneRewards: readonly EntityTriple[];
  CanyonMopUpSectionNum: number;
  ChangeGuildNameCosts: readonly EntityTriple[];
  /** Prices of a name change. Players who can't pay the first price pay the second one. */
  ChangeNameExpense: readonly (readonly EntityTriple[])[];
  /** Rewards shown for following the game's account in the host's community. */
  CommunityAccountRewards: readonly EntityTriple[];
  /** Rewards shown for a day's tasks in the host's community. */
  CommunityClubRewards: readonly EntityTriple[];
  /** Rewards shown for a day's tasks in live streaming. */
  CommunityVideoRewards: readonly EntityTriple[];
  CreateGuildCosts: readonly EntityTriple[];
  DefaultAvatar: readonly string[];
  FriendPetWorkReward: readonly EntityTriple[];
  GuildFortressInitTimes: readonly [free: number, buyable: number];
  GuildNoticeWordCoutLimit: number;
  GuildRecruitingWordCoutLimit: number;
  GuildWarEnrollActiveNum: number;
  GuildWarEnrollFightCapNum: number;
  GuildWarEnrollMemberNum: number;
  /**
   * Reward of each fighter in a guild match, by result. The amount increases by `foe` for each enemy that the fighter
   * has beaten.
   */
  GuildWarMatchRewards: Readonly<Record<'win' | 'draw' | 'lose', EntityTriple>> & { readonly foe: number };
  GuildWarRocketTime: number;
  GuildWarRoundNum: number;
  /** Additional time for which idle rewards accumulate, in seconds per friend who helps. */
  HangUpInviteAssistTime: number;
  HangUpInviteMaxNum: number;
  /** Minimum number of seconds between two collections of idle rewards. */
  HangUpSystemCD: number;
  /** Number of stars at which a hero of each colour unlocks its portrait. */
  HeroAvatarUnlock: readonly (readonly [color: number, star: number])[];
  /** Time that a player must wait after leaving a guild before joining another one, in seconds. */
  QuitGuildTimeLimit: number;
  /** Price of a season arena fight when the day's free fights are used up. */
  SeasonArenaChallengeCosts: readonly EntityTriple[];
  ServerBossDailyChallengeCount: number;
  SystemMessageShowMax: number;
  maxMailNum: number;
}

/** Constants that hold plain text. */
export type TextConstant = 'GuildDefaultInviteContent';

export class ConstLO extends table(
  { key: 'constName' },
  { constName: textOneOf<keyof Constants | TextConstant>(), constValue: Text, constValueEx: Int, valueType: Int },
) {
  /** Returns the constant's decoded value; undefined if it has no row. */
  static value<K extends keyof Constants>(name: K): Constants[K] | undefined {
    return Json.parse<Constants[K]>(ConstLO.get(name)?.constValue);
  }
}

export class ErrorCodeLO extends table(
  { key: 'errorCode' },
  { errorCode: Int, errorName: Text, errorStr: Text, showServerMsg: Int },
) {}
