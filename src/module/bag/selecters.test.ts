/*
 * Tests the tabs of the bag without any view: which stacks a tab lists and in what order, and when
 * a tab for separately stored things is visible.
 */
import { afterEach, expect, test } from 'vitest';
import { clearSingletons } from '#extension/base/singleton';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { readTables } from '#sandbox/core/tables';
import { entityStores, registerStore } from '../entity/entityStores';
import { BagModule } from './BagModule';
import { BAG_ITEM_TYPE } from './BagSelecter';
import { selecters } from './selecters';

readTables();

const PURPLE_ITEM = 30000204;
const NAME_CARD = 30000121;
const ORANGE_ITEM = 30000205;
const FOOD_BAG = 30000117;

// Drops the bag filled by one test before the next one starts.
afterEach(clearSingletons);

test('the rarest items come first, then the largest amounts', () => {
  BagModule.Ins.updateItemInfo([
    { code: PURPLE_ITEM, num: 5 },
    { code: NAME_CARD, num: 9 },
    { code: ORANGE_ITEM, num: 1 },
    { code: FOOD_BAG, num: 99 },
  ]);
  const [materialsTab] = selecters;
  const { filterConfig, sorters } = materialsTab;
  // Filters and sorts as the tab is configured to. Quality 0 lets every quality pass, while 5
  // leaves just the orange item.
  const getShownCodes = (quality: number) =>
    [...materialsTab.getAllInfo()]
      .filter((info) => filterConfig.filterFunc(quality, info))
      .sort(sorters[0].sortFunc)
      .map(({ code }) => code);
  // The food bag has the largest amount but is missing here, because it doesn't belong to this
  // tab.
  expect([getShownCodes(0), getShownCodes(5)]).toEqual([[ORANGE_ITEM, NAME_CARD, PURPLE_ITEM], [ORANGE_ITEM]]);
});

test('a tab of the bag is hidden until a feature supplies the entries', () => {
  const runes = selecters.find(({ type }) => type === BAG_ITEM_TYPE.RUNE)!;
  // `entityStores` is shared, so the store is remembered here and put back at the end.
  const originalStore = entityStores.get(Entity.EEntityTypeRune);
  entityStores.delete(Entity.EEntityTypeRune);
  expect(runes.isShown).toBe(false);
  registerStore(Entity.EEntityTypeRune, { all: () => [{ uuid: 'a', code: 1 }], add() {}, remove() {} });
  expect([runes.isShown, runes.getAllInfo().map(({ code }) => code)]).toEqual([true, [1]]);
  if (originalStore) entityStores.set(Entity.EEntityTypeRune, originalStore);
  else entityStores.delete(Entity.EEntityTypeRune);
});
