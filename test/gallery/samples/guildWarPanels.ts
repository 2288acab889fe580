/*
 * Prepares guild war panels with sample state and opening data. Each entry is a function made by
 * `withGuildWar`. When called, it sets up the war at a given second, stores the matches of three
 * rounds in `GuildWarModule` and only then runs the entry's data callback, if there is one. The
 * order matters because several callbacks read the module, for example `ownGuild` or `myRecords`,
 * and would otherwise see the state from before the set-up.
 */
import { toList } from '#extension/collection/List';
import { GuildWarModule } from '#module/social/guild/war/GuildWarModule';
import { RankModule } from '#module/social/rank/RankModule';
import { EBattleResult_Battle_Enum as Result } from '#proxy/BattleProto';
import type { GetBattleListR_GuildWar_S2C } from '#proxy/GuildWarProto';
import { RankingType_Ranking_Enum as Ranking } from '#proxy/RankingProto';
import type { Samples } from '../views';
import { setUpGuildWar } from './guildWarMap';

const [OWN_GUILD_ID, OTHER_GUILD_ID] = [1001, 1002];

/**
 * Times of the samples, in seconds after the start of the round. The first is during the enrolment, the second during
 * the battle.
 */
const [ENROLMENT_SECONDS, BATTLE_SECONDS] = [100, 255 + 31];

/**
 * Rounds 1 and 2 hold a finished match twice, which the left guild wins 2 to 1. Both places refer
 * to the same object, so a change to one shows in the other. Round 3 has one match with guild ids
 * only, so it has neither scores nor a result.
 */
function createMatches(round: number) {
  const left = {
    guildId: OWN_GUILD_ID,
    score: 2,
    points: 5,
    mvp: { name: '阿黄元帅', avatar: 'avatar/summoner_marshal' },
  };
  const right = { guildId: OTHER_GUILD_ID, score: 1, points: 1 };
  const finishedMatch = { left, right, result: Result.EBattleResultWin };
  const list =
    round < 3
      ? [finishedMatch, finishedMatch]
      : [{ left: { guildId: OWN_GUILD_ID }, right: { guildId: OTHER_GUILD_ID } }];
  return { round, matches: toList(list) };
}

/**
 * The numbers fall by fixed steps from guild to guild. For the third one, `i` is 2, which gives
 * rank 3, key 21 - 8 = 13, a fight cap of 113,000,000 and `num` 28.
 */
const createGuildRanks = () =>
  toList(
    ['雷霆联队', '钢牙骑士团', '北风猎手', '月下合唱团', '骨头犬舍'].map((name, i) => ({
      rank: i + 1,
      key: 21 - 4 * i,
      guildBaseInfo: {
        id: i + 1,
        name,
        fightCap: 131_000_000 - i * 9_000_000,
        level: 6,
        num: 30 - i,
        serverName: '荆棘谷1服',
        icon: `gonghui_img_tuan${i + 1}`,
        avatar: `gonghui_img_qizi${i + 1}`,
      },
    })),
  );

/**
 * Sets up the guild war `secondsIntoRound` seconds after the start of the round. Returns the data that the panel opens
 * with.
 */
const withGuildWar =
  (data?: () => unknown, secondsIntoRound = ENROLMENT_SECONDS) =>
  (): unknown => {
    setUpGuildWar(secondsIntoRound);
    // Round 3 supplies the top-level fields, and the two finished rounds go into `earlier`.
    const list = { ...createMatches(3), earlier: toList([createMatches(1), createMatches(2)]) };
    // The cast through `unknown` turns off type checking, so the compiler does not report when the
    // message type and this sample drift apart.
    GuildWarModule.Ins.setMatches(list as unknown as GetBattleListR_GuildWar_S2C);
    return data?.();
  };

/**
 * The tower positions descend in steps of 160, so `y` is 240, 80 and -80. The route entry needs
 * `setUpGuildWar` to have given `self` some routes, because the assertions do not check this at
 * run time.
 */
export default {
  GuildWarAdvNoticeView: withGuildWar(),
  GuildWarPeakednessView: withGuildWar(() =>
    RankModule.Ins.storeRankList({ rankType: Ranking.RankingTypeGuildWarScorePeak }, { ranks: createGuildRanks() }),
  ),
  GuildWarScheduleView: withGuildWar(),
  GuildWarFormationShowView: withGuildWar(),
  GuildWarFightInfoView: withGuildWar(),
  GuildWarMemberView: withGuildWar(() => ({ guild: GuildWarModule.Ins.ownGuild })),
  GuildWarChangeRouteView: withGuildWar(() => ({ playerId: 1, from: 1 })),
  GuildWarSelectRocketView: withGuildWar(() => ({
    towerPos: [-120, 40, 200].map((x, i) => ({ x, y: 240 - 160 * i })),
  })),
  GuildWarRouteInfoView: withGuildWar(() => ({ routeInfo: [...GuildWarModule.Ins.self!.routes!][0] })),
  GuildWarFightDetailView: withGuildWar(
    () => ({
      records: GuildWarModule.Ins.myRecords,
      leftGuildId: OWN_GUILD_ID,
      rightGuildId: OTHER_GUILD_ID,
      round: 3,
      isNeedCal: true,
      isShowLeftNum: true,
    }),
    BATTLE_SECONDS,
  ),
} satisfies Samples;
