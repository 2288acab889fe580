/*
 * Checks the finished game tables as a whole, and checks the checkers too. The real rows in
 * `TABLE_ROWS` must give no errors; then a table is left out or a bad row is added, and the
 * matching message must appear. The damaged rows are copies, so the shared tables stay intact for
 * the other tests. The remaining tests look at rules of single tables, such as unique codes,
 * ranking tiers and the length of guide lines.
 */
import { expect, test } from 'vitest';
import { tableRows } from '#config/AssetWriter';
import { RankingRewardLO } from '#config/tables/activity';
import { GuideStepLO, type GuideTexts } from '#config/tables/guide';
import { GuildAvatarLO, GuildIconLO } from '#config/tables/guild';
import { HeroSectionLO, HeroUpgradeCostsLO } from '#config/tables/hero';
import { ItemLO } from '#config/tables/item';
import { HangUpCreepLO } from '#config/tables/stage';
import { SummonerDermaLO } from '#config/tables/summoner';
import { DRAWN_PICTURES } from '#test/harness/drawnPictures';
import { checkTables, TABLE_ROWS } from '.';
import { checkPrices, checkRows } from './check';
import { checkItems } from './checkItems';
import { item } from './items';

test('all rows and pictures that tables refer to exist', () => {
  expect(checkTables((path) => DRAWN_PICTURES.has(path))).toEqual([]);
});

test('every item has a source and a use, and no box is empty', () => {
  expect(checkItems(TABLE_ROWS)).toEqual([]);
  const remainingRows = TABLE_ROWS.filter(({ table }) => table !== HeroSectionLO);
  // Without the hero sections, exactly one item loses its source or use, which shows that the
  // check follows references from that table.
  expect(checkItems(remainingRows)).toEqual(['将军牛排 lacks a source or a use']);
  const rowsWithEmptyBag = TABLE_ROWS.filter(({ table }) => table === ItemLO).map(({ table, rows }) => {
    const luckyBag = rows.find(({ name }) => name === '幸运福袋');
    // Copying into a new object keeps the real bag as it is. The copy is added beside the real
    // rows, so the empty effect is the only thing to report.
    return { table, rows: [Object.assign({}, luckyBag, { effect: [] })] };
  });
  expect(checkItems([...TABLE_ROWS, ...rowsWithEmptyBag])).toEqual(['幸运福袋 is an empty box']);
});

test('summoner skins, guild icons and guild avatars have different codes', () => {
  const tables: object[] = [SummonerDermaLO, GuildIconLO, GuildAvatarLO];
  const rows = TABLE_ROWS.flatMap((each) => (tables.includes(each.table) ? each.rows : []));
  // The tables name their key column differently, so the id stands in where a row has no code. A
  // code used twice shrinks the set below the length of the list.
  const codes = rows.map((row) => row.code ?? row.id);
  expect(new Set(codes).size).toBe(codes.length);
});

test('reports upgrade costs in items that only shops sell', () => {
  const shopOnlyCosts = tableRows(HeroUpgradeCostsLO, [{ level: 1, costs: [item('yarn'), item('bigTorch')] }]);
  // Both items are costs, but only the torch is reported, so the yarn must count as available
  // outside the shops. The exact list also proves that the real tables cause no message.
  expect(checkPrices([...TABLE_ROWS, shopOnlyCosts])).toEqual([
    `HeroUpgradeCostsLO, costs: only shops give EEntityTypeItem ${item('bigTorch')[1]}`,
  ]);
});

test('reports missing rows, missing pictures and unknown columns with table and row', () => {
  const remainingRows = (table: object) => TABLE_ROWS.filter((each) => each.table !== table);
  const rowsWithUnknownColumn = TABLE_ROWS.filter((each) => each.table === HangUpCreepLO).map(({ table, rows }) => {
    return { table, rows: [Object.assign({}, rows[0], { battleRuond: 15 })] };
  });
  const missingPictures = ['shuzhi/skill/bark', 'activity/ui/icon/crown'];
  // Each call damages one thing, except the second, which lacks both the items and two pictures.
  // One missing table breaks many references, so the assertions look for single messages and not
  // for the whole list.
  const errors = [
    ...checkRows(remainingRows(HangUpCreepLO), () => true),
    ...checkRows(remainingRows(ItemLO), (path) => !missingPictures.includes(path)),
    ...checkRows(rowsWithUnknownColumn, () => true),
  ];
  expect(errors).toContain('HangUpLO 1, round: HangUpCreepLO 1100101');
  expect(errors).toContain('HangUpLO 4, passRewards: EEntityTypeItem 30000116');
  expect(errors).toContain('SkillBaseLO 2001, iconName: shuzhi/skill/bark');
  expect(errors).toContain('ActivityImgLO 94, img_icon: activity/ui/icon/crown');
  expect(errors).toContain('HangUpCreepLO 1100101 has an unknown column battleRuond');
});

test('the first three ranks of each ranking have separate rewards', () => {
  const rankingRows = TABLE_ROWS.flatMap(({ table, rows }) => (table === RankingRewardLO ? rows : []));
  // Keeps the tiers that end at rank 3 or above it and returns where they start. A shared tier for
  // ranks 1 to 3 would give [1], and one for ranks 2 and 3 would give [1, 2], so both fail.
  const topRanks = (type: unknown) =>
    rankingRows.filter((tier) => tier.type === type && Number(tier.rankUpper) <= 3).map((tier) => tier.rankLower);
  for (const type of new Set(rankingRows.map((tier) => tier.type)))
    expect(topRanks(type), `ranking ${type}`).toEqual([1, 2, 3]);
});

test("each line of a guide's speech fits into its bubble", () => {
  const steps = TABLE_ROWS.flatMap(({ table, rows }) => (table === GuideStepLO ? rows : []));
  const speeches = steps.flatMap(({ tips }) => (tips as readonly GuideTexts[]).map(([, speech = '']) => speech));
  // Markup takes no room in the bubble, so it goes before counting. The match is lazy: a greedy
  // one would swallow the words between two tags as well.
  const lines = speeches.flatMap((speech) => speech.replace(/<.*?>/g, '').split('\n'));
  // Guards against passing with no text at all, for example if the speech moved to another place
  // in `tips`.
  expect(lines.length).toBeGreaterThan(steps.length);
  expect(lines.filter((line) => line.length > 11)).toEqual([]);
});
