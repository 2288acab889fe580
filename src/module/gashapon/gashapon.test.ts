import { afterEach, expect, test, vi } from 'vitest';
import { AgentEventType } from '#core/agent/AgentEventType';
import { AgentMgr } from '#core/agent/AgentMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { GashaponConfig } from '#define/GashaConfig';
import { DAY } from '#define/Time';
import { Toggle } from '#engine/form/Toggle';
import { Label } from '#engine/text/Label';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { grant } from '#sandbox/common/trade';
import { advanceToStage } from '#sandbox/features/campaign/stages';
import { heroesOf } from '#sandbox/features/heroes/rosterOf';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { isExtra, omitOptionalFields } from '#test/harness/omitOptionalFields';
import { BagModule } from '../bag/BagModule';
import { BagProxy } from '../bag/BagProxy';
import { HeroModule } from '../hero/HeroModule';
import { HeroModelPreloader } from './fishing/HeroModelPreloader';
import { GashaponModule } from './GashaponModule';
import { GashaponResultItemComponent } from './GashaponResultItemComponent';

let game: FeatureHarness;
afterEach(() => game.end());

const { Type, Once, Ten } = GashaponConfig.High;
const TICKET_CODE = 30000116;
const countTickets = () => BagModule.Ins.getItemNumByID(TICKET_CODE);
const poolInfo = () => GashaponModule.Ins.getInfoByType(Type);
const labelText = (name: string) => game.find(name).getComponent(Label)!.string;
const isBusy = () => game.find('busy').active;
const hasRedDot = (button: string) => game.find(button).find('notice_dot')?.active ?? false;

/**
 * Opens the recruitment for a player with exactly `count` tickets. The daily free draw is already used, unless `isFree`
 * is set.
 */
async function openRecruitment(count: number, isFree = false): Promise<void> {
  game = createFeatureHarness((player) => advanceToStage(player, 5));
  await game.waitUntilOpen('HangUpView');
  // Grants only the missing number, because the player already has some tickets from beaten bosses.
  grant(game.player, [[Entity.EEntityTypeItem, TICKET_CODE, count - countTickets()]]);
  requestBag();
  if (!isFree) {
    GashaponModule.Ins.draw(Once);
    await waitAndCloseResult();
  }
  await game.tapAndWait('Gacha');
}

function requestBag(): void {
  BagProxy.Ins.GetPlayerItemRequest();
  game.network.deliver();
}

/** Waits for the result. Closes the views for rare new heroes that open before it. */
const untilResult = () =>
  game.waitUntil('the result view is open', () => {
    if (game.isOpen('NewHeroGetView')) UIMgr.Ins.close('NewHeroGetView');
    return game.isOpen('GashaponResultView');
  });

async function waitAndCloseResult(): Promise<number> {
  const start = game.clock.now();
  await untilResult();
  const seconds = (game.clock.now() - start) / 1000;
  await game.waitForLoading();
  UIMgr.Ins.close('GashaponResultView');
  game.step(0.5);
  return seconds;
}

test('allows one free draw per day and ten draws at once, and adds the catches before the animation starts', async () => {
  await openRecruitment(10, true);
  expect([hasRedDot('btn_1'), hasRedDot('btn_10'), labelText('lb_limit')]).toEqual([true, true, '再招募10次必得红将']);
  const before = HeroModule.Ins.heroList.length;
  game.tap('btn_1');
  game.step();
  expect([countTickets(), poolInfo()?.draws, HeroModule.Ins.heroList.length]).toEqual([10, 1, before + 1]);
  const singleDuration = await waitAndCloseResult();
  expect(singleDuration).toBeLessThan(3.5);
  expect([game.find('gp_free_time').active, labelText('lb_limit')]).toEqual([true, '再招募9次必得红将']);

  game.tap('btn_10');
  game.step();
  expect([countTickets(), poolInfo()?.draws]).toEqual([0, 11]);
  expect(HeroModule.Ins.heroList.length).toBe(heroesOf(game.player).length);
  await waitAndCloseResult();
  expect([isBusy(), hasRedDot('btn_1'), hasRedDot('btn_10')]).toEqual([false, false, false]);

  game.clock.step(DAY * 1000);
  await game.waitUntil('the daily free draw is available again', () => hasRedDot('btn_1'));
  expect(game.errors).toEqual([]);
});

test('shows the catches of ten draws if the answer only has the total reward', async () => {
  await openRecruitment(10);
  omitOptionalFields(isExtra);
  const before = new Set(HeroModule.Ins.heroList.map(({ uuid }) => uuid));
  game.tap('btn_10');
  await untilResult();
  await game.waitForLoading();
  const rows = game.find('gp_rewards').getComponentsInChildren(GashaponResultItemComponent);
  const shown = rows
    .filter(({ node, data }) => node.activeInHierarchy && data.isHero)
    .map(({ data }) => data.loader.code);
  const newHeroCodes = HeroModule.Ins.heroList.filter(({ uuid }) => !before.has(uuid)).map(({ code }) => code);
  expect(newHeroCodes.length).toBeGreaterThan(0);
  expect(shown.sort()).toEqual(newHeroCodes.sort());
  expect(game.errors).toEqual([]);
});

test('a tap shows the next catch, the close button shows all of them, and skipping leaves out the animation', async () => {
  await openRecruitment(31);
  game.tap('btn_10');
  game.step(1.5);
  for (let taps = 0; taps < 40 && !game.isOpen('GashaponResultView'); taps++) {
    if (game.isOpen('NewHeroGetView')) UIMgr.Ins.close('NewHeroGetView');
    else if (isBusy()) game.tap('busy');
    await game.waitForLoading();
  }
  expect(await waitAndCloseResult()).toBeLessThan(0.5);

  game.tap('btn_10');
  game.step(1.5);
  game.tap('btn_close');
  expect(await waitAndCloseResult()).toBeLessThan(0.5);
  expect(game.isOpen('GashaponMainView')).toBe(true);

  await game.tapAndWait('toggle_skip');
  expect(GashaponModule.Ins.isSkipping).toBe(true);
  game.tap('btn_10');
  await waitAndCloseResult();
  expect([countTickets(), poolInfo()?.draws]).toEqual([1, 31]);
  expect(game.errors).toEqual([]);
});

test('skipping that is turned on in the result applies to the next draw, and to the main screen', async () => {
  await openRecruitment(11);
  game.tap('btn_1');
  await untilResult();
  const skipToggles = () =>
    ['GashaponMainView', 'GashaponResultView'].map((view) => UIMgr.Ins.getView(view)!.component('toggle_skip', Toggle));
  await game.tapAndWait(skipToggles()[1].node);
  expect(skipToggles().map(({ isChecked }) => isChecked)).toEqual([true, true]);
  game.tap(UIMgr.Ins.getView('GashaponResultView')!.node('btn_10'));
  expect(await waitAndCloseResult()).toBeLessThan(0.5);
  expect([countTickets(), poolInfo()?.draws]).toEqual([0, 12]);
});

test('pays a draw once despite a double tap, a lost connection, a closed screen or a reload, and unblocks the screen', async () => {
  await openRecruitment(5);
  const draw = () => GashaponModule.Ins.draw(Once);
  draw();
  draw();
  await waitAndCloseResult();
  expect([countTickets(), poolInfo()?.draws]).toEqual([4, 2]);

  // The answer gets lost.
  draw();
  game.network.enqueue(() => {
    game.network.isStalled = true;
  });
  game.network.deliver();
  game.network.breakConnections();
  game.network.isStalled = false;
  await game.waitUntil('the screen accepts taps again', () => !isBusy());
  // The client still sends the old number of draws, so the server treats the request as a repetition and ignores it.
  game.connect();
  draw();
  game.network.deliver();
  await game.waitUntil('the screen accepts taps again', () => !isBusy());
  AgentMgr.Ins.dispatchEvent(AgentEventType.LoginGameSuccess, {});
  requestBag();
  expect([countTickets(), poolInfo()?.draws]).toEqual([3, 3]);

  // If the player leaves before the answer, the result is shown all the same.
  game.network.isStalled = true;
  game.tap('btn_1');
  game.tap('btn_close');
  game.network.isStalled = false;
  await waitAndCloseResult();
  expect([countTickets(), game.isOpen('GashaponMainView')]).toEqual([2, false]);

  // The page is reloaded during the animation.
  await game.tapAndWait('Gacha');
  game.tap('btn_1');
  game.step(1);
  game.enter();
  await game.waitUntilOpen('HangUpView');
  expect([countTickets(), poolInfo()?.draws, HeroModule.Ins.heroList.length]).toEqual([
    1,
    5,
    heroesOf(game.player).length,
  ]);
});

test('without enough 招募令, a draw shows where to get them', async () => {
  await openRecruitment(3);
  game.tap('btn_10');
  await game.waitUntilOpen('ItemDetailView');
  expect([countTickets(), isBusy(), poolInfo()?.draws]).toEqual([3, false, 1]);
  GashaponModule.Ins.draw(Ten);
  expect(poolInfo()?.draws).toBe(1);
});

test('on a slow connection, waits until the model of the catch has loaded, and the close button skips to the result', async () => {
  await openRecruitment(2);
  const load = vi.spyOn(HeroModelPreloader.prototype, 'load').mockImplementation(() => {});
  const has = vi.spyOn(HeroModelPreloader.prototype, 'has').mockReturnValue(false);
  const isCaught = () => game.find('catch1').active;
  game.tap('btn_1');
  game.step(8);
  expect([isBusy(), isCaught()]).toEqual([true, false]);
  has.mockReturnValue(true);
  load.mock.calls[0][1]();
  expect(isCaught()).toBe(true);
  await waitAndCloseResult();

  has.mockReturnValue(false);
  game.tap('btn_1');
  game.step(8);
  game.tap('btn_close');
  await waitAndCloseResult();
  expect([isBusy(), countTickets()]).toEqual([false, 0]);
  vi.restoreAllMocks();
});

test('a tap ends an animation that another screen has interrupted', async () => {
  await openRecruitment(1);
  game.tap('btn_1');
  game.step(0.2);
  game.find('scene').active = false;
  game.find('scene').active = true;
  game.step(5);
  expect(isBusy()).toBe(true);
  game.tap('busy');
  await waitAndCloseResult();
  expect(isBusy()).toBe(false);
});
