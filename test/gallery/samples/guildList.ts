/*
 * Prepares the views for a player who is looking for a guild, and those for a president who is
 * recruiting. Both start from the same list of guilds; the president's setup runs the other one
 * first and then stores a guild and a position on top.
 */
import { toList } from '#extension/collection/List';
import { PlayerModule } from '#module/player/PlayerModule';
import { GuildModule } from '#module/social/guild/GuildModule';
import { EGuildPositionType_Guild_Enum as Position } from '#proxy/GuildProto';
import { createSampleHeroes } from '../sampleHeroes';
import type { Samples } from '../views';

/**
 * Name, level, number of members, strength, minimum strength to join, whether all applicants are accepted, and notice.
 */
const GUILDS = [
  ['汪汪护卫队', 12, 38, 128_000_000, 0, true, '没有永恒的游戏，只有永恒的朋友。'],
  ['骨头突击队', 4, 26, 131_000_000, 0, false, '勇夺全服联盟第一，一起用双手成就自己的梦想。'],
  ['草坪自由犬', 6, 21, 86_400_000, 0, false, '有福同享，有难同当，系兄弟就来砍我！'],
  ['狗冠骑士团', 9, 34, 206_000_000, 800_000, false, '来了就是兄弟，来了就是主力!只要你够稳定，福利不是问题。'],
  ['月下犬舍', 3, 14, 9_200_000, 2_000_000, false, '诚邀诸位英豪，与我并肩作战，让我们把名字刻印在Thornvale世界！'],
  ['北风合唱团', 2, 5, 860_000, 0, true, '朋友相聚刨肝胆,兄弟不欺同相挽.三分胆魄战苍穹,唯我逆天揽狂澜。'],
] as const;

/**
 * Ids and avatars count from 1 in the order of the rows. The icons are shifted by four and wrap
 * around after 7, so the six guilds get icons 5, 6, 7, 1, 2 and 3.
 */
const createGuilds = () =>
  GUILDS.map(([name, level, num, fightCap, requireFightCap, agreeAll, notice], i) => ({
    id: i + 1,
    name,
    level,
    num,
    fightCap,
    notice,
    requireInfo: { agreeAll, requireFightCap },
    icon: `gonghui_img_tuan${((i + 4) % 7) + 1}`,
    avatar: `gonghui_img_qizi${i + 1}`,
  }));

function setUpWithoutGuild(): void {
  createSampleHeroes();
  // A strength of 864,000 meets the fourth guild's minimum of 800,000 but not the fifth's
  // 2,000,000, so the list shows both cases.
  PlayerModule.Ins.onRequestPlayerInfo({ playerId: 100001, name: '阿黄元帅', fightCap: 864_000 });
  // The player has already applied to the guild with id 3.
  GuildModule.Ins.setPlayerGuildData({ applications: { guilds: toList([createGuilds()[2]]) } });
  GuildModule.Ins.setGuildList(createGuilds());
}

function setUpAsPresident(): void {
  setUpWithoutGuild();
  // Changes only a copy: the first guild in the list keeps its own icon and avatar.
  const guild = { ...createGuilds()[0], icon: 'gonghui_img_tuan2', avatar: 'gonghui_img_qizi3' };
  GuildModule.Ins.setPlayerGuildData({
    playerGuild: { position: Position.EGuildPositionTypePresident },
    detail: { guild, exp: 84_000, inviteContent: '汪！我们联盟正在招人，快来一起啃骨头！' },
  });
}

export default {
  GuildApplicationView: setUpWithoutGuild,
  GuildCreationView: setUpWithoutGuild,
  GuildCreationView2: setUpWithoutGuild,
  GuildUpdateRecruitmentView: setUpAsPresident,
  GuildUpdateRecruitmentView2: setUpAsPresident,
} satisfies Samples;
