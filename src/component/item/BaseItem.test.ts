/*
 * Tests `BaseItem` on a cell that `itemCell` lays out inside a view harness. Each test gives the
 * cell a loader from `createLoader` and then reads its labels, sprites and child nodes. The
 * harness, the cell and `details` are made anew before each test, so no state passes from one to
 * the next.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { EEntityType_Common_Enum as Type } from '#proxy/CommonProto';
import { createViewHarness, type ViewHarness } from '#test/harness/ViewHarness';
import { itemCell } from '../kit/cells';
import '../registerComponents';
import { BaseItem } from './BaseItem';
import { BaseItemRenderData } from './BaseItemRenderData';
import { EntityActionType, type ItemLoader } from './entities';

let harness: ViewHarness;
let cell: BaseItem;
let details: EntityActionType[];

beforeEach(() => {
  harness = createViewHarness();
  details = [];
  const node = harness.add(itemCell('cell'));
  cell = node.getComponent(BaseItem)!;
});
afterEach(() => harness.end());

/**
 * Fields missing from `renderData` keep the defaults of `BaseItemRenderData`. `type` must be set
 * on the loader itself, because the cell looks there to decide whether to show a rune level.
 */
function createLoader(renderData: Partial<BaseItemRenderData>, type = Type.EEntityTypeItem): ItemLoader {
  return {
    entity: { type, code: 1 },
    type,
    code: 1,
    num: 0,
    name: '',
    icon: '',
    color: 2,
    hasNum: 0,
    getItemRenderData: () => Object.assign(new BaseItemRenderData(), renderData),
    iconName: '',
    isKnown: true,
    introductionView: '',
    // Records the action instead of opening a view, so that a test can count the taps that reached
    // the loader.
    showDetails: (action) => details.push(action),
  };
}

const findChild = (name: string) => cell.node.find(name)!;
const starPath = ResPathUtils.getCommonTexturePath('star/common_img_');

test('a cell draws its entity as soon as it is enabled', () => {
  // While the node is inactive, setting `data` only stores the loader, so the icon's source is
  // still empty below. Activating the node draws everything.
  cell.node.active = false;
  const renderData = {
    icon: 'shuzhi/bone',
    num: 5,
    level: 68,
    levelPos: { x: 1, y: 2, z: 0 },
    starInfo: { starLevel: 7, gap: -10 },
  };
  cell.data = createLoader(renderData);
  expect(cell.icon?.source).toBe('');
  cell.node.active = true;
  expect([cell.icon?.source, cell.num?.string, cell.level?.string]).toEqual(['shuzhi/bone', '5', '68']);
  expect([findChild('level').x, findChild('level').y]).toEqual([1, 2]);
  // Star level 7 is two above five, so the row starts again and shows two stars in the next
  // colour.
  const stars = ['star0', 'star1', 'star2'].map((name) => findChild(name).active);
  expect(stars).toEqual([true, true, false]);
  expect(findChild('star0').getComponent('GameSprite')).toMatchObject({ source: `${starPath}xxzi` });

  cell.isShowNumLabel = false;
  expect(findChild('num').active).toBe(false);
  cell.reset();
  expect(cell.icon?.source).toBe('');
  expect(['num', 'level', 'heroStarBig', 'runeLevel'].some((name) => findChild(name).active)).toBe(false);
});

// A rune of level 0 has no numeral, so its label is hidden, just like that of an item whose render
// data says level 3.
test.each([
  ['a rune', 3, Type.EEntityTypeRune, 'Ⅲ'],
  ['a rune without a numeral', 0, Type.EEntityTypeRune, ''],
  ['no rune', 3, Type.EEntityTypeItem, ''],
])('%s of level %i shows "%s"', (_, runeLevel, type, text) => {
  cell.loader = createLoader({ runeLevel }, type);
  expect([cell.runeLevel?.string, findChild('runeLevel').active]).toEqual([text, text !== '']);
});

test('a tap shows the details only if `touchEnable` is on', () => {
  cell.loader = createLoader({});
  harness.tap(cell.node);
  cell.touchEnable = true;
  harness.tap(cell.node);
  cell.touchEnable = false;
  harness.tap(cell.node);
  // Of the three taps only the second is recorded, which also proves that switching `touchEnable`
  // off removes the listener again.
  expect(details).toEqual([EntityActionType.Detial]);
});
