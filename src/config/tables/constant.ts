import { Json } from '#extension/collection/Json';
import { Int, nameIn, Text } from '../schema/Column';
import type { EntityTriple } from '../schema/entities';
import { table } from '../schema/table';

/** Every constant that holds a number or JSON. The game server adds those that only it reads. */
export interface Constants {
  ActivityTrailer: readonly [
    start: number,
    days: number,
    unused1: number,
    unused2: number,
    images: readonly (readonly [name: string])[],
  ];
  /** Where the host platforms keep the pictures of their users. */
  AvatarHosts: readonly string[];
  BindPhoneRewards: readonly EntityTriple[];
  CanyonMopUpSectionNum: number;
  ChangeGuildNameCosts: readonly EntityTriple[];
  /** The usual price, and that for who can't pay it. */
  ChangeNameExpense: readonly (readonly EntityTriple[])[];
  /** What the pages of the host's community promise: for following the account, and for a day there or before an audience. */
  CommunityAccountRewards: readonly EntityTriple[];
  CommunityClubRewards: readonly EntityTriple[];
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
  /** What a match of guilds pays each of its fighters, and how much more of it for each foe that he has beaten. */
  GuildWarMatchRewards: Readonly<Record<'win' | 'draw' | 'lose', EntityTriple>> & { readonly foe: number };
  GuildWarRocketTime: number;
  GuildWarRoundNum: number;
  /** Seconds. */
  HangUpInviteAssistTime: number;
  HangUpInviteMaxNum: number;
  /** Seconds. */
  HangUpSystemCD: number;
  /** The stars with which a hero of a colour gives its face. */
  HeroAvatarUnlock: readonly (readonly [color: number, star: number])[];
  /** Seconds. */
  QuitGuildTimeLimit: number;
  /** What a fight costs that isn't free. */
  SeasonArenaChallengeCosts: readonly EntityTriple[];
  ServerBossDailyChallengeCount: number;
  SystemMessageShowMax: number;
  maxMailNum: number;
}

/** Those that hold a plain text. */
export type TextConstant = 'GuildDefaultInviteContent';

export class ConstLO extends table(
  { key: 'constName' },
  { constName: nameIn<keyof Constants | TextConstant>(), constValue: Text, constValueEx: Int, valueType: Int },
) {
  /** What a constant holds; nothing when there is no row for it. */
  static value<K extends keyof Constants>(name: K): Constants[K] | undefined {
    return Json.parse<Constants[K]>(ConstLO.get(name)?.constValue);
  }
}

export class ErrorCodeLO extends table(
  { key: 'errorCode' },
  { errorCode: Int, errorName: Text, errorStr: Text, showServerMsg: Int },
) {}
