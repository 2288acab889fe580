import { beforeAll, expect, test } from 'vitest';
import { HeroLO } from '#config/tables/hero';
import { BroadcastLO } from '#config/tables/notice';
import { BROADCAST } from '#define/Chat';
import { ChatInfo_Chat_S2C, ChatValue_Chat_S2C } from '#proxy/ChatProto';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { readTables } from '#sandbox/core/tables';
import { copyRowWith, stubRows } from '#test/harness/stubRows';
import { EntityDataLoader } from '../../entity/EntityDataLoader';
import { getTextFlow, makeTextStyle, textFlow2BBCode } from './chatText';

beforeAll(readTables);

const emoji = (number: string) => `<img src="chat/ui/emoji/bq_icon_expression${number}" width=26 height=26 />`;

test.each([
  ['汪', '汪'],
  ['/0011/001', `${emoji('001')}1${emoji('001')}`],
  ['/1005 /099', `${emoji('100')}5 ${emoji('099')}`],
  ['/000 /101 /12 //', '/000 /101 /12 //'],
  ['<size=99>&"/002', `&lt;size=99&gt;&amp;&quot;${emoji('002')}`],
])('%s is shown as typed, except that emoji codes become images', (text, shown) => {
  expect(textFlow2BBCode([makeTextStyle(text)])).toBe(`<color=e0bc66>${shown}</color>`);
});

test('a guild invitation contains a link to the guild', () => {
  const link = Object.assign(new ChatValue_Chat_S2C(), { type: Entity.EEntityTypeGuild, id: 12, text: '加入<犬舍>' });
  const text = getTextFlow(Object.assign(new ChatInfo_Chat_S2C(), { content: '来', values: [link] }));
  expect(text).toMatch(/>来<.*param="\[1,12,4010\]"><color=1e645f>加入&lt;犬舍&gt;</);
});

test('a broadcast contains the names of the player and the hero, with links to details where there are any', () => {
  const { code } = HeroLO.store.getValues()[0];
  const hero = EntityDataLoader.Ins.getDataLoaderByTypeCode(Entity.EEntityTypeHero, code)!;
  const values = [
    Object.assign(new ChatValue_Chat_S2C(), { type: Entity.EEntityTypePlayer, id: 7, text: '<b>阿黄' }),
    Object.assign(new ChatValue_Chat_S2C(), { type: Entity.EEntityTypeHero, id: code }),
  ];
  const info = Object.assign(new ChatInfo_Chat_S2C(), { broadcastId: BROADCAST.LegendRecruited, values });
  const text = getTextFlow(info);
  expect(text).toMatch(
    /^<color=fff6dc>恭喜<\/color><u><on click="onLinkJump" param="\[2,7,5\]"><color=ffdf99>&lt;b&gt;阿黄</,
  );
  expect(text).toContain(`>${hero.name}</color><color=fff6dc>！`);
  expect(text).toMatch(/param="\[1,0,\d+\]"><color=8fdcff>去招募<\/color><\/on><\/u>$/);
});

test('a broadcast without a colour uses the default colour', () => {
  const row = copyRowWith(BroadcastLO.get(BROADCAST.LegendRecruited)!, { colorOffect: '' });
  const restoreRows = stubRows(BroadcastLO.store, [[999, row]]);
  const text = getTextFlow(Object.assign(new ChatInfo_Chat_S2C(), { broadcastId: 999 }));
  restoreRows();
  expect(text).toMatch(/^<color=e0bc66>恭喜/);
});
