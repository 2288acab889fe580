import { expect, test } from 'vitest';
import { readTables } from '#sandbox/core/tables';
import { HeroLO, HeroSectionLO } from '../tables/hero';
import { HeroUtils } from './HeroUtils';

test('a hero whose level lies beyond its rank, as after a change of the tables, still rises in rank', () => {
  readTables();
  const [{ code, maxLevel }] = HeroLO.store.getValues();
  const end = HeroUtils.getHeroMaxLevel(code, 1);
  const top = HeroSectionLO.store.length - 1;
  const kinds = [
    [end - 1, 1],
    [end, 1],
    [end, 0],
    [maxLevel, top],
  ].map(([level, sectionLevel]) => HeroUtils.getNextStep({ code, level, sectionLevel }, maxLevel, () => true).kind);
  expect(kinds).toEqual(['level', 'section', 'section', 'none']);
});
