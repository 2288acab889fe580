import { toList } from '#extension/collection/List';
import { GuildWarModule } from '#module/social/guild/war/GuildWarModule';
import { RankModule } from '#module/social/rank/RankModule';
import { EBattleResult_Battle_Enum as Result } from '#proxy/BattleProto';
import type { GetBattleListR_GuildWar_S2C } from '#proxy/GuildWarProto';
import { RankingType_Ranking_Enum as Ranking } from '#proxy/RankingProto';
import type { Samples } from '../views';
import { stand } from './guildWarMap';

const [OWN, OTHER] = [1001, 1002];

/** Seconds after the start of the round: during enrolment, and during the battle. */
const [ADJUST, BATTLE] = [100, 255 + 31];

function matches(round: number) {
  const left = { guildId: OWN, score: 2, points: 5, mvp: { name: '阿黄元帅', avatar: 'avatar/summoner_marshal' } };
  const right = { guildId: OTHER, score: 1, points: 1 };
  const ended = { left, right, result: Result.EBattleResultWin };
  const list = round < 3 ? [ended, ended] : [{ left: { guildId: OWN }, right: { guildId: OTHER } }];
  return { round, matches: toList(list) };
}

const ranks = () =>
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
const inWar =
  (data?: () => unknown, after = ADJUST) =>
  (): unknown => {
    stand(after);
    const list = { ...matches(3), earlier: toList([matches(1), matches(2)]) };
    GuildWarModule.Ins.setMatches(list as unknown as GetBattleListR_GuildWar_S2C);
    return data?.();
  };

export default {
  GuildWarAdvNoticeView: inWar(),
  GuildWarPeakednessView: inWar(() =>
    RankModule.Ins.takeRankList({ rankType: Ranking.RankingTypeGuildWarScorePeak }, { ranks: ranks() }),
  ),
  GuildWarScheduleView: inWar(),
  GuildWarFormationShowView: inWar(),
  GuildWarFightInfoView: inWar(),
  GuildWarMemberView: inWar(() => ({ guild: GuildWarModule.Ins.ownGuild })),
  GuildWarChangeRouteView: inWar(() => ({ playerId: 1, from: 1 })),
  GuildWarSelectRocketView: inWar(() => ({ towerPos: [-120, 40, 200].map((x, i) => ({ x, y: 240 - 160 * i })) })),
  GuildWarRouteInfoView: inWar(() => ({ routeInfo: [...GuildWarModule.Ins.self!.routes!][0] })),
  GuildWarFightDetailView: inWar(
    () => ({
      records: GuildWarModule.Ins.myRecords,
      leftGuildId: OWN,
      rightGuildId: OTHER,
      round: 3,
      isNeedCal: true,
      isShowLeftNum: true,
    }),
    BATTLE,
  ),
} satisfies Samples;
