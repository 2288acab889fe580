/*
 * Guards the table layout that published clients depend on, and the handling of sample rows. The
 * first test compares the tables of both client assets with recorded weights and a recorded number
 * of tables. The second matters to the type checker, as the errors it expects exist only at
 * compile time. The third writes one row as an asset and parses it again to check a derived price.
 */
import { expect, test } from 'vitest';
import { BinaryReader } from '#extension/stream/BinaryReader';
import { tableRows, writeAsset } from './AssetWriter';
import { MAIN_TABLES, PRELOAD_TABLES } from './assetTables';
import { NameLO } from './tables/item';
import { VipUpgradeLO } from './tables/vip';

/** Weights of the tables that must keep their columns. A table's weight is the sum of the weights of its columns. */
// biome-ignore format: as many to a line as fit
const PUBLISHED_WEIGHTS: Readonly<Record<string, number>> = {
  ConstLO: 8, ErrorCodeLO: 8, ItemLO: 34, ItemTypeLO: 4, PropertyColorLO: 22, AttributeDescLO: 10, NameLO: 7, MailLO: 13,
  ModuleOpenLO: 19, ModuleHelpLO: 4, WayLO: 12, VipLO: 12, VipUpgradeLO: 21, PublicBuyCostLO: 8, BroadcastLO: 21,
  BroadcastLinkLO: 7, BroadcastSentencesLO: 4, GuideStepLO: 25, StorySubLO: 15, ActivityImgLO: 22, ActivityTaskLO: 11,
  HonorOrderLevelLO: 12, TargetRewardsLO: 15, TargetTaskChapterLO: 17, EntranceTimeLO: 17, HeroSectionLO: 8,
  HeroHaloLO: 32, HeroResonateLO: 15, HeroResonateLevelLO: 10, HeroRollbackLO: 11, HeroDefendLO: 30, SkillBaseLO: 52,
  SkillBaseInstantLO: 3, SkillEffectLO: 36, BuffResLO: 18, SummonerUpGradeLO: 8, SummonerUpSectionLO: 8,
  SummonerDestinyLO: 13, EquipUpgradeCostsLO: 8, EquipUpsectionCostsLO: 16, GemResonanceLO: 7, GemUpGradeCostsLO: 20,
  HeroArtifactLO: 42, HangUpChapterLO: 7, HangUpLO: 29, DailyStageLO: 33, DailyFortressChapterLO: 19,
  DailyFortressLO: 22, DailyFortressStageLO: 37, CanyonLO: 15, CanyonAchievementLO: 7, ChampionLO: 32,
  TrialBossBossLO: 24, ServerBossBossLO: 23, TrialBossTargetLO: 11, ServerBossTargetLO: 11, ShopLO: 53, ShopWorkLO: 10,
  RefreshShopLO: 14, SecondAchievementTaskLO: 37, FriendCansLO: 20, FriendPetInteractLO: 23, FriendPetWorkEndLO: 7,
  GuildSkillLO: 27, GuildSkillResetLO: 7, GuildRandomNameLO: 7, GuildIconLO: 16, GuildAvatarLO: 16,
  GuildTranscriptLO: 36, GuildDailyActNumRewardLO: 8,
};

const NEW_DATA_HINT = `Published clients read tables by position, so these tables keep their columns, and clients get no new tables.
Put new data into a column that no code reads, a constant (ConstLO) or the rows of an activity (ActivityRowsLO).
If only the server needs the data, add a table to SERVER_TABLES.`;

test('published clients can read the tables', () => {
  const tables = [...PRELOAD_TABLES, ...MAIN_TABLES];
  // A table without a recorded weight is compared with its own weight, so it passes. ConstLO, for
  // example, is reported as soon as its weight is not 8.
  const changedTables = tables.filter(({ name, weight }) => weight !== (PUBLISHED_WEIGHTS[name] ?? weight));
  expect(
    changedTables.map(({ name }) => name),
    `${NEW_DATA_HINT}\nTables with changed columns`,
  ).toEqual([]);
  // The set counts a table once even if it is listed twice. A new table in either client list
  // raises the number, while one in SERVER_TABLES has no effect.
  expect(new Set(tables).size, `${NEW_DATA_HINT}\nNumber of tables`).toBe(135);
});

test('sample rows with a wrong or missing column do not compile', () => {
  // @ts-expect-error a column is missing
  tableRows(NameLO, [{ id: 1, adjective: '勇敢的' }]);
  // @ts-expect-error a column is misspelt
  tableRows(NameLO, [{ id: 1, adjective: '勇敢的', noun: '小狗', nuon: '' }]);
  // @ts-expect-error a column has the wrong kind
  tableRows(NameLO, [{ id: '1', adjective: '勇敢的', noun: '小狗' }]);
});

test('a VIP gift without a discount has the full price 0', () => {
  const fullPriceWithDiscount = (discount: number) => {
    const row = { level: 1, exp: 0, gifts: [], costs: [[1, 1, 300]], discount, wholeLifeCardEmailRewards: [] } as const;
    const reader = new BinaryReader().init(writeAsset([VipUpgradeLO], [tableRows(VipUpgradeLO, [row])], 1, ''));
    // parseData reads from the current position, so the skip has to end where the row begins. It
    // depends on the layout that writeAsset produces for a single table.
    reader.skip(16);
    return VipUpgradeLO.parseData(reader).fullPrice;
  };
  // The cost of 300 is 30 percent of 1000. With discount 0, no full price can be derived from the
  // cost, so the result has to be 0 and not Infinity.
  expect([fullPriceWithDiscount(30), fullPriceWithDiscount(0)]).toEqual([1000, 0]);
});
