import { tableRows } from '#config/AssetWriter';
import type { EntityTriple } from '#config/schema/entities';
import { type Constants, ConstLO, ErrorCodeLO, type TextConstant } from '#config/tables/constant';
import { HOUR } from '#define/Time';
import { FESTIVALS } from '#rules/activities/calendar';
import { FIRST_MONDAY } from '#rules/activities/runs';
import { errorNames, errorTexts } from '#sandbox/core/RequestError';
import { SUMMONERS } from '../../characters/roster';
import { BUDGET } from '../budget';
import { diamonds, food, guildContribution, hero, item } from '../items';
import { STARTING_MAILS } from '../mails';
import { COMMUNITY_GIFTS } from './community';

const GUILD_WAR_PAY = BUDGET.guildWar.day;

const alternativeCosts = (...lists: readonly EntityTriple[][]) => lists;

/** Everything that a new player starts with. */
export const STARTING_ENTITIES: readonly EntityTriple[] = [
  diamonds(1000),
  food(8000),
  item('bone', 20),
  item('call'),
  item('torch'),
  ...['retriever_guard', 'husky_page', 'corgi_rookie'].map(hero),
];

export const CONSTANTS: Constants & Record<TextConstant, string> = {
  // Hosts from which avatars may be loaded. This is an example; each release sets its own hosts.
  AvatarHosts: ['avatars.example'],
  // Pictures that announce the festivals. Each festival is announced in the week before it, so the list starts with the
  // second festival.
  ActivityTrailer: [FIRST_MONDAY, 7, 0, 0, [...FESTIVALS.slice(1), FESTIVALS[0]].map(({ picture }) => [picture])],
  BindPhoneRewards: [diamonds(200), item('call')],
  CanyonMopUpSectionNum: 5,
  ChangeGuildNameCosts: [diamonds(200)],
  ChangeNameExpense: alternativeCosts([item('nameCard')], [diamonds(200)]),
  CommunityAccountRewards: COMMUNITY_GIFTS.account,
  CommunityClubRewards: COMMUNITY_GIFTS.club,
  CommunityVideoRewards: COMMUNITY_GIFTS.video,
  CreateGuildCosts: [diamonds(500)],
  DefaultAvatar: [`avatar/${SUMMONERS[0].id}`],
  FriendPetWorkReward: [food(1)],
  GuildDefaultInviteContent: '汪！我们联盟正在招人，快来一起啃骨头！',
  GuildFortressInitTimes: [3, 2],
  GuildNoticeWordCoutLimit: 60,
  GuildRecruitingWordCoutLimit: 40,
  // Activity points that are required for the guild war. The founder of a guild can reach this number on the second
  // day.
  GuildWarEnrollActiveNum: 500,
  GuildWarEnrollFightCapNum: 80000,
  GuildWarEnrollMemberNum: 5,
  GuildWarMatchRewards: {
    win: guildContribution(Math.round(1.1 * GUILD_WAR_PAY.devotion)),
    draw: guildContribution(GUILD_WAR_PAY.devotion),
    lose: guildContribution(Math.round(0.8 * GUILD_WAR_PAY.devotion)),
    foe: 10,
  },
  GuildWarRocketTime: 5,
  GuildWarRoundNum: 7,
  HangUpInviteAssistTime: HOUR,
  HangUpInviteMaxNum: 4,
  HangUpSystemCD: 60,
  // Number of stars that a hero needs before the player can use the hero's face as an avatar: [colour of the hero,
  // stars].
  HeroAvatarUnlock: [1, 2, 3, 4, 5, 6, 7].map((color) => [color, Math.max(1, color - 2)]),
  maxMailNum: 100,
  NewPlayerMails: STARTING_MAILS,
  NewPlayerRewards: STARTING_ENTITIES,
  QuitGuildTimeLimit: HOUR,
  SeasonArenaChallengeCosts: [item('arenaTicket')],
  SeasonArenaDailyTickets: [item('arenaTicket', 5)],
  ServerBossDailyChallengeCount: 3,
  SystemMessageShowMax: 50,
};

import.meta.glob('../../../sandbox/errors/*.ts', { eager: true });

/** Table rows that the client loads before all others. */
export default [
  tableRows(
    ConstLO,
    Object.entries(CONSTANTS).map(([constName, value]) => ({
      constName,
      constValue: typeof value === 'string' ? value : JSON.stringify(value),
      constValueEx: 0,
      valueType: 0,
    })),
  ),
  tableRows(
    ErrorCodeLO,
    Object.entries(errorTexts).map(([code, errorStr]) => ({
      errorCode: Number(code),
      errorName: errorNames[Number(code)],
      errorStr,
      showServerMsg: 0,
    })),
  ),
];
