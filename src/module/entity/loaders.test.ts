/*
 * Checks the entity loaders against the real tables and the list of published pictures. The first
 * test runs through all codes of the tables that belong to an entity type; the others take single
 * entities and check their counts, levels, sources, purchases and views. Loaders are obtained
 * through `EntityDataLoader`, so the registration by type is tested too. Jumps are replaced by
 * spies, and the views are checked by name only.
 */
import { readFileSync } from 'node:fs';
import { afterEach, expect, test, vi } from 'vitest';
import { EntityActionType } from '#component/item/entities';
import { MAIN_TABLES } from '#config/assetTables';
import { EntityLO, type EntityRecord, RewardList } from '#config/schema/entities';
import type { Table } from '#config/schema/table';
import { CreepLO } from '#config/tables/creep';
import { ItemLO, PropertyColorLO } from '#config/tables/item';
import { WayLO } from '#config/tables/module';
import { JumpMgr } from '#core/jump/JumpMgr';
import { GeneralConfig } from '#core/utils/GeneralConfig';
import { BaseItemType } from '#define/Quality';
import { clearSingletons } from '#extension/base/singleton';
import type { Dictionary } from '#extension/collection/Dictionary';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { readTables } from '#sandbox/core/tables';
import { BagModule } from '../bag/BagModule';
import { RegisterEntityLoader } from './BaseEntityDataLoader';
import { EntityDataLoader } from './EntityDataLoader';
import { EntityHooks } from './EntityHooks';
import { ItemDataLoader } from './loader/ItemDataLoader';

// Must run while the file loads and not in a hook, because the lists given to `test.each` read the
// tables before the first test starts.
readTables();

// The tests fill the bag and replace a method of `EntityHooks`. That method is assigned directly,
// so `restoreAllMocks` alone wouldn't undo it.
afterEach(() => {
  clearSingletons();
  vi.restoreAllMocks();
});

/**
 * The keys are picture paths with their extension, which is why the checks below append `.png`.
 * The path is relative, so the tests must start in the folder that contains `.cache`.
 */
const picturePaths = new Set(Object.keys(JSON.parse(readFileSync('.cache/content/ext-res/version.json', 'utf8'))));
const HUSKY_CODE = 41000201;
/**
 * The `!` hides that a type without a loader gives `undefined`; the test of that case calls
 * `getDataLoader` itself.
 */
const loaderOf = (entity: EntityRecord) => EntityDataLoader.Ins.getDataLoader(entity)!;
const renderDataOf = (entity: EntityRecord, style = BaseItemType.Normal) => loaderOf(entity).getItemRenderData(style);

/**
 * One table holds currencies and experience, so their codes are separated by the type of the row.
 */
const propertyCodes = (type: number) =>
  PropertyColorLO.store.filter((row) => row.type === type).map(({ code }) => code);
/**
 * `store` is read by name, because the cast is what tells the compiler its type here.
 */
const codesOf = (table: Table) => [...(Reflect.get(table, 'store') as Dictionary<number, unknown>).getKeys()];

// A table in `MAIN_TABLES` that names an entity type is covered without a change here. Currencies,
// experience and creeps are listed by hand, the first two because they share a table.
test.each([
  { type: Entity.EEntityTypeMoney, codes: propertyCodes(1) },
  { type: Entity.EEntityTypeExp, codes: propertyCodes(2) },
  { type: Entity.EEntityTypeCreep, codes: codesOf(CreepLO) },
  ...MAIN_TABLES.flatMap((table) => (table.entity ? [{ type: table.entity, codes: codesOf(table) }] : [])),
])('every entity of type $type has a name, a text and a picture', ({ type, codes }) => {
  // With an empty list the loop would check nothing and the test would pass.
  expect(codes.length).toBeGreaterThan(0);
  for (const code of codes) {
    const loader = loaderOf({ type, code, num: 2 });
    const renderData = loader.getItemRenderData(BaseItemType.Plus);
    expect([renderData.name, loader.desc], String(code)).not.toContain('');
    // The icon is checked twice, because a loader such as the hero's puts another picture into the
    // render data. The count of 2 must survive the overrides as well.
    expect([
      picturePaths.has(`${loader.icon}.png`),
      picturePaths.has(`${renderData.icon}.png`),
      renderData.num,
    ]).toEqual([true, true, 2]);
    // `GeneralConfig` finds name and icon by a separate call, which has to agree with the loader.
    const config = GeneralConfig.getEntityConfigByCode(type, code);
    expect([config?.name, picturePaths.has(`shuzhi/${config?.icon}.png`)], 'in sentences').toEqual([loader.name, true]);
  }
});

test('a hero shows its count as a reward, and its level when it is owned', () => {
  const hero = { type: 4, code: HUSKY_CODE, num: 1 };
  const owned = { ...hero, originData: { level: 30 } };
  const unownedHero = renderDataOf(hero, BaseItemType.Plus);
  // The level is -1 because the hero has neither `originData` nor `showLevel`.
  expect(unownedHero).toMatchObject({
    num: 1,
    level: -1,
    starInfo: { starLevel: 1, gap: -10 },
    iconPos: { x: 0, y: 13 },
  });
  // A count of 0 is left out instead of being shown as 0.
  expect(renderDataOf({ ...hero, num: 0 }).num).toBeUndefined();
  expect(renderDataOf(owned)).toMatchObject({ num: undefined, level: 30 });
  // Two loaders of the same entity show that a level or look set on one doesn't reach the other.
  const [first, second] = [loaderOf(owned), loaderOf(owned)];
  first.showLevel = 50;
  first.showAvatar = 130001;
  expect([first.getItemRenderData(BaseItemType.Normal).level, first.model]).toEqual([50, 'corgi_knight']);
  expect([second.getItemRenderData(BaseItemType.Normal).level, second.model]).toEqual([30, 'husky_page']);
  const toy = { type: 9, code: 60101, num: 2 };
  // For a toy, the count in `originData` takes precedence: 2 without it, 5 with it.
  expect([renderDataOf(toy).num, renderDataOf({ ...toy, originData: { num: 5 } }).num]).toEqual([2, 5]);
});

test('reports an unknown code, and ignores an entity type without a loader', () => {
  expect(() => loaderOf({ type: 1, code: 77 }).name).toThrow('货币配置不存在 code: 77');
  // Unlike the loader, this lookup returns `undefined` for an unknown code.
  expect([1, 3, 4, 5].map((type) => GeneralConfig.getEntityConfigByCode(type, 77))).toEqual(Array(4).fill(undefined));
  expect(EntityDataLoader.Ins.getDataLoader({ type: 5, code: 1 })).toBeUndefined();
  // The first entity disappears because type 5 has no loader. The last has no count, and gets 0.
  const list = EntityDataLoader.Ins.getRewardList([new EntityLO(5, 1, 1), new EntityLO(1, 2, 3), { type: 3, code: 9 }]);
  expect(list.entites.map(({ type, num }) => [type, num])).toEqual([
    [1, 3],
    [3, 0],
  ]);
  // The entities are copied even if the argument is already a reward list, so changing the copy
  // leaves the source alone.
  expect(EntityDataLoader.Ins.getRewardList(list).get(0)).not.toBe(list.get(0));
  expect(new RewardList([[1, 2, 3]]).get(0)?.name, 'a reward list created from table rows').toBe('狗粮');
});

test('uses the loader class that was registered last', () => {
  class OtherItemLoader extends ItemDataLoader {}
  // The decorator is called as a plain function, which registers the class at this point of the
  // test.
  RegisterEntityLoader(3)(OtherItemLoader);
  expect(loaderOf({ type: 3, code: 1 })).toBeInstanceOf(OtherItemLoader);
  // Registers the usual class again, because the tests below need it for items.
  RegisterEntityLoader(3)(ItemDataLoader);
});

// The cases are a list of codes, a number, the name of a view, an unknown name and text that can't
// be parsed.
test.each([
  {
    jumpCode: '[1,2]',
    places: WayLO.store
      .getValues()
      .slice(0, 2)
      .map(({ moduleId }) => moduleId),
  },
  { jumpCode: '1701', places: [1701] },
  { jumpCode: 'HeroMainView', places: ['HeroMainView'] },
  { jumpCode: 'NoSuchView', places: [] },
  { jumpCode: '{"', places: [] },
  { jumpCode: '', places: [] },
])('an item with "$jumpCode" can be obtained at $places', ({ jumpCode, places }) => {
  // Only two targets are known here, so the result doesn't depend on the real views. The list of
  // codes doesn't use this check.
  vi.spyOn(JumpMgr.Ins, 'hasTarget').mockImplementation((target) => [1701, 'HeroMainView'].includes(target));
  // Replaces the getter of a single row; `restoreAllMocks` brings the real value back.
  vi.spyOn(ItemLO.get(30000101)!, 'jumpCode', 'get').mockReturnValue(jumpCode);
  expect(loaderOf({ type: 3, code: 30000101 }).sources.map(({ moduleId }) => moduleId)).toEqual(places);
});

test('buying an item offers the missing amount, if the shop sells the item', () => {
  const jumpTo = vi.spyOn(JumpMgr.Ins, 'jumpTo').mockReturnValue(true);
  const [torch, bone] = [30000131, 30000101];
  // Declared with `let`, because the callback below reads the variable at each call and the last
  // purchase needs it empty.
  let records = [{ id: 1003, grid: 4 }];
  const requestedShops: number[] = [];
  // Answers at once, so the jumps can be checked without waiting.
  EntityHooks.Ins.getBuyRecords = (shopType, onRecords) => {
    requestedShops.push(shopType);
    onRecords(records);
  };
  // With 3 torches in the bag, needing 10 gives 7, and needing 2 gives the minimum of 1.
  BagModule.Ins.updateItemInfo([{ code: torch, num: 3 }]);
  for (const num of [10, 2]) loaderOf({ type: 3, code: torch, num }).showBuyView();
  loaderOf({ type: 3, code: bone, num: 10 }).showBuyView();
  records = [];
  loaderOf({ type: 3, code: torch, num: 10 }).showBuyView();
  // Four purchases make three requests, because the bone ends before it asks for records. The last
  // torch does ask, but the empty records prevent its jump.
  expect(requestedShops).toEqual([1, 1, 1]);
  expect(jumpTo.mock.calls.map(([view, data]) => [view, data])).toEqual([
    ['ShopBuyNumView', expect.objectContaining({ buyNum: 7, id: 1003, grid: 4, type: 1 })],
    ['ShopBuyNumView', expect.objectContaining({ buyNum: 1 })],
  ]);
});

// The cases vary one thing at a time: `originData`, then `playerId`, then the action. A brief tap
// opens the simple view even for the player's own magical.
test.each([
  { entity: { type: 1, code: 2 }, view: 'ItemSimpleDetailView' },
  { entity: { type: 3, code: 30000101 }, view: 'ItemDetailView' },
  { entity: { type: 3, code: 30000163 }, view: 'ItemSimpleDetailView_Box' },
  { entity: { type: 4, code: HUSKY_CODE }, view: 'HandBookHeroDetailView' },
  { entity: { type: 4, code: HUSKY_CODE, originData: { level: 3 } }, view: 'HeroQuickTrainView' },
  { entity: { type: 4, code: HUSKY_CODE, playerId: 7, originData: { level: 3 } }, view: 'HandBookHeroDetailView' },
  { entity: { type: 11, code: 80001, uuid: 'm' }, view: 'MagicalDetailPanel' },
  { entity: { type: 13, code: 130001 }, view: undefined },
  { entity: { type: 3, code: 30000101 }, action: EntityActionType.Brief, view: 'ItemSimpleDetailView' },
  { entity: { type: 11, code: 80001, uuid: 'm' }, action: EntityActionType.Brief, view: 'ItemSimpleDetailView' },
])('a tap on $entity opens $view', ({ entity, action = EntityActionType.Detial, view }) => {
  const jumpTo = vi.spyOn(JumpMgr.Ins, 'jumpTo').mockReturnValue(true);
  loaderOf(entity).showDetails(action);
  // The `?.` gives `undefined` if no jump happened, which is what the skin of type 13 expects.
  expect(jumpTo.mock.calls[0]?.[0]).toBe(view);
});
