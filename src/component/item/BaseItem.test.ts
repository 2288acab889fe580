import { afterEach, beforeEach, expect, test } from 'vitest';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { EEntityType_Common_Enum as Type } from '#proxy/CommonProto';
import { createViewHarness, type ViewHarness } from '#test/harness/ViewHarness';
import { itemCell } from '../kit/cells';
import '../register';
import { BaseItem } from './BaseItem';
import { BaseItemRenderData } from './BaseItemRenderData';
import { EntityActionType, type ItemLoader } from './entities';

let play: ViewHarness;
let cell: BaseItem;
let details: EntityActionType[];

beforeEach(() => {
  play = createViewHarness();
  details = [];
  const node = play.add(itemCell('cell'));
  cell = node.getComponent(BaseItem)!;
});
afterEach(() => play.end());

function loader(look: Partial<BaseItemRenderData>, type = Type.EEntityTypeItem): ItemLoader {
  return {
    entity: { type, code: 1 },
    type,
    code: 1,
    num: 0,
    name: '',
    icon: '',
    color: 2,
    hasNum: 0,
    getItemRenderData: () => Object.assign(new BaseItemRenderData(), look),
    iconName: '',
    isKnown: true,
    greetingView: '',
    showDetails: (action) => details.push(action),
  };
}

const part = (name: string) => cell.node.find(name)!;
const star = ResPathUtils.getCommonTexturePath('star/common_img_');

test('a cell draws its entity as soon as it is enabled', () => {
  cell.node.active = false;
  const look = {
    icon: 'shuzhi/bone',
    num: 5,
    level: 68,
    levelPos: { x: 1, y: 2, z: 0 },
    starInfo: { starLevel: 7, gap: -10 },
  };
  cell.data = loader(look);
  expect(cell.icon?.source).toBe('');
  cell.node.active = true;
  expect([cell.icon?.source, cell.num?.string, cell.level?.string]).toEqual(['shuzhi/bone', '5', '68']);
  expect([part('level').x, part('level').y]).toEqual([1, 2]);
  const stars = ['star0', 'star1', 'star2'].map((name) => part(name).active);
  expect(stars).toEqual([true, true, false]);
  expect(part('star0').getComponent('GameSprite')).toMatchObject({ source: `${star}xxzi` });

  cell.isShowNumLabel = false;
  expect(part('num').active).toBe(false);
  cell.reset();
  expect(cell.icon?.source).toBe('');
  expect(['num', 'level', 'heroStarBig', 'runeLevel'].some((name) => part(name).active)).toBe(false);
});

test.each([
  ['a rune', 3, Type.EEntityTypeRune, 'Ⅲ'],
  ['a rune without a numeral', 0, Type.EEntityTypeRune, ''],
  ['no rune', 3, Type.EEntityTypeItem, ''],
])('%s of level %i shows "%s"', (_, runeLevel, type, text) => {
  cell.loader = loader({ runeLevel }, type);
  expect([cell.runeLevel?.string, part('runeLevel').active]).toEqual([text, text !== '']);
});

test('a tap shows the details only if `touchEnable` is on', () => {
  cell.loader = loader({});
  play.tap(cell.node);
  cell.touchEnable = true;
  play.tap(cell.node);
  cell.touchEnable = false;
  play.tap(cell.node);
  expect(details).toEqual([EntityActionType.Detial]);
});
