/*
 * Creates a guild with its members, applicants and logs, and stores it in the shared guild module
 * for the guild views. createMembers and setUpGuild are exported, because other samples build on
 * the same guild. Views that need more than the guild call setUpGuild first and then add skills
 * and currency, or return a member.
 */
import { TimerManager } from '#core/time/TimerManager';
import { DAY, HOUR, MINUTE } from '#define/Time';
import { toList } from '#extension/collection/List';
import { PlayerModule } from '#module/player/PlayerModule';
import '#module/social/chat/GuildMiniChatItemComp';
import { GuildModule } from '#module/social/guild/GuildModule';
import { WalletModule } from '#module/wallet/WalletModule';
import { EGuildActionLogType_Guild_Enum as Log, EGuildPositionType_Guild_Enum as Position } from '#proxy/GuildProto';
import { HeroProfessionType_Hero_Enum as Profession } from '#proxy/HeroProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import { createSampleHeroes } from '../sampleHeroes';
import type { Samples } from '../views';

const OWN_PLAYER = {
  playerId: 100001,
  name: '阿黄元帅',
  serverName: '月牙湾4服',
  level: 68,
  fightCap: 864_000,
  avatar: 'avatar/summoner_marshal',
};

const { EGuildPositionTypePresident, EGuildPositionTypeVicePresident, EGuildPositionTypePresbyter } = Position;
const { EGuildPositionTypeOridinary } = Position;

/** Name, portrait, strength, rank in the guild, and seconds since the member was last online. */
const MEMBERS = [
  ['雷霆大金毛', 'retriever_marshal', 982_000, EGuildPositionTypeVicePresident, 0],
  ['爱拆家的二哈', 'husky_wrecker', 910_000, EGuildPositionTypePresbyter, 0],
  ['可可不吃糖', 'poodle_cocoa', 861_000, EGuildPositionTypeOridinary, 0],
  ['老斗船长', 'bulldog_pirate', 887_000, EGuildPositionTypeOridinary, 3 * HOUR],
  ['星海小牧', 'collie_scholar', 835_000, EGuildPositionTypeOridinary, 20 * MINUTE],
  ['奔跑的柯基', 'corgi_wind', 86_400, EGuildPositionTypeOridinary, 5 * DAY],
  ['月下斑点', 'dalmatian_fire', 12_000, EGuildPositionTypeOridinary, 40 * DAY],
] as const;

/**
 * The own player comes first, followed by the others with ids 1 to 7, and callers pick members by
 * position, so the order matters. Each call builds new objects with offline times relative to now:
 * a value of 0 stays 0, and 3 * HOUR becomes the moment three hours ago.
 */
export const createMembers = () => [
  { baseInfo: OWN_PLAYER, position: EGuildPositionTypePresident },
  ...MEMBERS.map(([name, avatar, fightCap, position, secondsAway], i) => ({
    baseInfo: {
      playerId: i + 1,
      name,
      fightCap,
      avatar: `avatar/${avatar}`,
      level: 60 + i,
      offlineTime: secondsAway && TimerManager.Ins.getServerTime() - secondsAway,
    },
    position,
  })),
];

/**
 * The number of members, 8, matches what createMembers returns: the own player and seven others.
 */
const GUILD = {
  id: 1001,
  name: '汪汪护卫队',
  level: 12,
  num: 8,
  fightCap: 128_000_000,
  icon: 'gonghui_img_tuan2',
  avatar: 'gonghui_img_qizi1',
  notice: '诚邀各位英豪，与我并肩作战，让我们把名字刻印在Thornvale世界！',
  requireInfo: { agreeAll: false, requireFightCap: 50_000 },
};

/**
 * The applicants reuse the data of the members at positions 2 to 6. Their ids are raised by 50,
 * from 2 to 6 up to 52 to 56, so that no applicant shares an id with a member.
 */
export function setUpGuild(): void {
  createSampleHeroes();
  PlayerModule.Ins.onRequestPlayerInfo(OWN_PLAYER);
  GuildModule.Ins.setPlayerGuildData({
    playerGuild: { position: EGuildPositionTypePresident },
    detail: { guild: GUILD, exp: 84_000, inviteContent: '汪！我们联盟正在招人，快来一起啃骨头！' },
    applicants: toList(
      createMembers()
        .slice(2, 7)
        .map(({ baseInfo }) => ({ ...baseInfo, playerId: baseInfo.playerId + 50 })),
    ),
  });
  GuildModule.Ins.setMembers(createMembers());
  const now = TimerManager.Ins.getServerTime();
  // The logs run from oldest to newest, nine hours apart: the first is 7 * 9 = 63 hours old and
  // the last 9 hours. Their player ids, 1 to 7, are those of the members other than the own
  // player.
  GuildModule.Ins.setLogs(
    [Log.Join, Log.Devote, Log.Quit, Log.Devote, Log.TickOut, Log.Devote, Log.Join].map((logType, i) => ({
      dt: now - (7 - i) * 9 * HOUR,
      playerId: i + 1,
      logType,
    })),
  );
}

/** Sets up a guild in which the player has learnt some skills for warriors, and has guild contribution for more. */
function setUpGuildSkills(): void {
  setUpGuild();
  const levels = [5, 4, 5, 3, 3, 1];
  // The position in the list gives the skill type, so types 1 to 6 get the levels 5, 4, 5, 3, 3
  // and 1.
  GuildModule.Ins.skills.setData({
    skills: levels.map((level, i) => ({ professionType: Profession.Warrior, type: i + 1, level })),
  });
  WalletModule.Ins.setCurrency(Money.EPropertyTypeDevote, 460);
}

export default {
  GuildTrainingCenterView: setUpGuildSkills,
  GuildManagerCenterView: setUpGuild,
  GuildApplicantListView: setUpGuild,
  GuildUpdateNameView: setUpGuild,
  GuildUpdateNoticeView: setUpGuild,
  GuildLeaveView: setUpGuild,
  GuildTransferringView: () => {
    setUpGuild();
    // Position 1 is the vice president with id 1, as position 0 is the own player, who is already
    // president.
    return createMembers()[1];
  },
  GuildLogView: setUpGuild,
} satisfies Samples;
