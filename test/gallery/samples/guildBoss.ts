/*
 * Adds a half-beaten boss with a damage ranking to the sample guild, for the guild's main view and
 * the boss views. The main view also gets chat messages and active notices, while the battle view
 * plays a sample fight instead of using this setup.
 */
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { toList } from '#extension/collection/List';
import { GuildModule } from '#module/social/guild/GuildModule';
import { EBattleType_Battle_Enum as Type } from '#proxy/BattleProto';
import { EChatChannelType_Chat_Enum as Channel } from '#proxy/ChatProto';
import type { Samples } from '../views';
import { playSampleFight } from './battle';
import { fillChatChannel } from './chat';
import { createMembers, setUpGuild } from './guild';

/** A guild boss that every member has damaged. */
function setUpGuildBoss(killedId = 2): void {
  setUpGuild();
  const [lifeMax, damageStep] = [900_000, 38_000];
  const [self, ...others] = createMembers();
  // Moves the own player to the end, at rank 8. Damage falls by 38,000 per rank, from 342,000 to
  // 76,000, so it agrees with the order.
  const ranks = [...others, self].map(({ baseInfo }, i) => ({
    rank: i + 1,
    key: (9 - i) * damageStep,
    playerBaseInfo: baseInfo,
  }));
  // The current boss is the one after the last killed: with killedId 2 it is boss 3, with 558,000
  // of 900,000 life left.
  GuildModule.Ins.bosses.updateData({
    info: { killedId, num: 1, purchasedNum: 0 },
    boss: {
      id: killedId + 1,
      life: 0.62 * lifeMax,
      lifeMax,
      ranks: toList(ranks),
    },
  });
}

export default {
  GuildMainView: () => {
    setUpGuildBoss();
    fillChatChannel(Channel.EChatChannelTypeGuild);
    for (const type of [NoticeType.GuildManager, NoticeType.GuildSkill, NoticeType.GuildBoss, NoticeType.GuildWar]) {
      NoticeMgr.Ins.registerCB(type, () => true, setUpGuildBoss);
    }
  },
  // The wrapper keeps the URL parameters, which samples receive as their first argument, from
  // ending up as killedId.
  GuildTranscriptMainView: () => setUpGuildBoss(),
  GuildTranscriptBossListView: () => setUpGuildBoss(),
  GuildTranscriptBattleView: () =>
    playSampleFight('guild', { battleType: Type.EBattleTypeGuildTranscript, enemies: ['boss_cat'] }),
} satisfies Samples;
