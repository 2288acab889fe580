import type { BossModuleId } from '#config/challenges/bosses';
import { NoticeType } from '#core/notice/NoticeType';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { RankingType_Ranking_Enum as Ranking } from '#proxy/RankingProto';

interface BossTab {
  readonly module: BossModuleId;
  readonly text: string;
  readonly fontFixedColor: string;
  readonly frame: string;
  readonly icon: string;
  readonly notice: number;
  /** Heading on the poster that shows the next boss. */
  readonly nextBossHeading: string;
  readonly background: string;
  readonly ranking: Ranking;
  /** Prefix of the keys in `RankConfig` for this boss's ranking and reward panels. */
  readonly rankingConfigPrefix: string;
}

/** Differences between the trial boss and the server boss on their screen. */
export const BOSS_TABS: readonly BossTab[] = [
  {
    module: Module.TrialBoss,
    text: '野外boss',
    fontFixedColor: 'f9e38a',
    frame: 'sjbs_img_xk1',
    icon: 'field',
    notice: 0,
    nextBossHeading: '明日\n   预告',
    background: 'sjbs_bg_sjbscj',
    ranking: Ranking.RankingTypeTrialBossHurt,
    rankingConfigPrefix: 'TrialBoss',
  },
  {
    module: Module.ServerBoss,
    text: '世界boss',
    fontFixedColor: 'ff9887',
    frame: 'sjbs_img_xk2',
    icon: 'world',
    notice: NoticeType.ServerBoss,
    nextBossHeading: '下周\n   预告',
    background: 'sjbs_bg_sjbscj2',
    ranking: Ranking.RankingTypePlayerServerBossHurt,
    rankingConfigPrefix: 'ServerBoss',
  },
];

export const bossTabOf = (module: BossModuleId): BossTab => BOSS_TABS.find((tab) => tab.module === module)!;
