import { afterEach, beforeEach, expect, test } from 'vitest';
import { thing } from '#content/tables/things';
import { UIMgr } from '#core/manager/UIMgr';
import { HOUR } from '#define/Time';
import { Label } from '#engine/text/Label';
import { UILayerType } from '#extension/view/layers';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { contentOf } from '#sandbox/features/activity/activity';
import { openAll } from '#sandbox/features/activity/runs';
import { items } from '#sandbox/features/bag';
import { advance } from '#sandbox/features/campaign/stages';
import { raise } from '#sandbox/features/player/playerInfo';
import { grant } from '#sandbox/trade';
import { type FeaturePlay, playFeature } from '#test/harness/playFeature';
import { BagModule } from '../../bag/BagModule';
import { ActivityModule } from '../common/ActivityModule';

let play: FeaturePlay;

beforeEach(async () => {
  play = playFeature((player) => {
    advance(player, 30);
    raise(player, 20);
    grant(player, [thing('moonCake', 15)]);
    openAll(player.world);
  });
  await play.calm();
});
afterEach(() => play.end());

const cakeCodes = () => contentOf(Code.MoonCakeEating)[0].map(([code]) => code);
/** What the player has by his client, and by the server. */
const stocks = () => [BagModule.Ins.allItems.map(({ code, hasNum: num }) => ({ code, num })), items(play.player).items];
const cakes = () =>
  stocks().map((stock) => stock.reduce((sum, { code, num }) => sum + (cakeCodes().includes(code) ? num : 0), 0));
const purses = () => stocks().map((stock) => stock.map(({ code, num }) => `${code} ${num}`).sort());
const text = (name: string): string => play.find(name).getComponent(Label)!.string;

async function open(code: Code): Promise<void> {
  ActivityModule.Ins.openViewByCode(code);
  await play.untilOpen(`ActView${code}`);
}

test('from the table to the tree, and back with cakes', async () => {
  UIMgr.Ins.openByName('ActMidAutumnEntrance', UILayerType.View);
  await play.untilOpen('ActMidAutumnEntrance');
  await play.calm();
  expect(text('lb_tree')).toBe('可收获16个月饼');
  play.tap('btn_tree');
  await play.untilOpen('ActView19');
  await play.until('they are down', () => cakes()[0] === 31);
  expect(cakes()).toEqual([31, 31]);
  play.clock.step(HOUR * 1000);
  await play.until('two more have fallen', () => cakes()[0] === 33);
  expect([cakes(), play.errors]).toEqual([[33, 33], []]);
});

const endings: [what: string, end: () => unknown][] = [
  ['its own end', () => play.step(3)],
  ['a tap', () => play.tap('cover')],
  ['the closing of the page', () => UIMgr.Ins.close('ActView18')],
  ['a reload', () => play.enter()],
];
test.each(endings)('%s ends a bite, which pays once', async (_, end) => {
  await open(Code.MoonCakeEating);
  await play.calm();
  play.tap('ColorBtn');
  await play.until('the answer has come', () => cakes()[1] === 5);
  end();
  await play.calm();
  if (play.isOpen('CommonRewardView')) await play.follow('sure_btn');
  const [shown, kept] = purses();
  expect([cakes(), shown, play.errors]).toEqual([[5, 5], kept, []]);
});
