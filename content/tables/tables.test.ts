import { expect, test } from 'vitest';
import { GuildAvatarLO, GuildIconLO } from '#config/tables/guild';
import { ItemLO } from '#config/tables/item';
import { HangUpCreepLO } from '#config/tables/stage';
import { SummonerDermaLO } from '#config/tables/summoner';
import { checkTables, MAIN_ROWS } from '.';
import { checkRows } from './check';

test('whatever a row names exists', () => {
  expect(checkTables(() => true)).toEqual([]);
});

test('summoner skins, guild icons and guild avatars can be told apart by their codes', () => {
  const tables: object[] = [SummonerDermaLO, GuildIconLO, GuildAvatarLO];
  const rows = MAIN_ROWS.flatMap((each) => (tables.includes(each.table) ? each.rows : []));
  const codes = rows.map((row) => row.code ?? row.id);
  expect(new Set(codes).size).toBe(codes.length);
});

test('a missing row or picture is reported with the place that names it', () => {
  const without = (table: object) => MAIN_ROWS.filter((each) => each.table !== table);
  const faults = [
    ...checkRows(without(HangUpCreepLO), () => true),
    ...checkRows(without(ItemLO), (path) => path !== 'shuzhi/skill/bark'),
  ];
  expect(faults).toContain('HangUpLO 1, round: HangUpCreepLO 11');
  expect(faults).toContain('HangUpLO 4, passRewards: ItemLO 30000116');
  expect(faults).toContain('SkillBaseLO 2001, iconName: shuzhi/skill/bark');
});
