/*
 * Plays through the hero training view in a harness that joins the real client modules to a
 * sandbox player. The tests tap named nodes and step the clock by hand, then compare what the
 * client shows with the state of its modules or with the sandbox's own records. `game` and `uuid`
 * are shared by the tests and replaced before each one, so no upgrade carries over. Where a test
 * edits hero records in the sandbox directly, it calls `game.enter()` afterwards, before it opens
 * the view.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { TabBarComponent } from '#component/tab/TabBarComponent';
import { HeroUtils } from '#config/growth/HeroUtils';
import type { EntityTriple } from '#config/schema/entities';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { pointer } from '#engine/input/Pointer';
import { Label } from '#engine/text/Label';
import { RoleSpine } from '#extension/component/RoleSpine';
import { UILayerType } from '#extension/view/layers';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import { grant } from '#sandbox/common/trade';
import { summonerOf } from '#sandbox/features/heroes/leader';
import { findHero } from '#sandbox/features/heroes/rosterOf';
import { toHeroRecords } from '#sandbox/features/heroes/strength';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { GrowthButton } from '../../growth/GrowthButton';
import { SummonerModule } from '../../summoner/SummonerModule';
import { SummonerProxy } from '../../summoner/SummonerProxy';
import { WalletModule } from '../../wallet/WalletModule';
import { HeroModule } from '../HeroModule';
import { HeroQuickTrainView } from './HeroQuickTrainView';

/**
 * The third number is the amount, just as the tests read a price from `cost[0][2]`.
 */
const STARTING_ITEMS: EntityTriple[] = [
  [1, Money.EPropertyTypeGold, 1_000_000],
  [3, 30000101, 500],
  [4, 41000501, 1],
];

let game: FeatureHarness;
/**
 * The first hero of the formation, which most helpers below refer to.
 */
let uuid: string;

beforeEach(async () => {
  // With the leader at level 40, the hero can climb from 1 to 20, gain a rank and climb on to 40.
  // The first test relies on this.
  game = createFeatureHarness((player) => {
    grant(player, STARTING_ITEMS);
    Object.assign(summonerOf(player), { level: 40, sectionLevel: 1 });
  });
  uuid = HeroModule.Ins.uuidListOnPos[0];
});
afterEach(() => game.end());

/**
 * Waits until the game is idle, because the tests look up and tap nodes of the view right
 * afterwards.
 */
async function openTraining(): Promise<void> {
  JumpMgr.Ins.jumpTo('HeroQuickTrainView', { heroUuid: uuid });
  await game.waitUntilIdle();
}

/**
 * Looks the hero up anew on each call, so an assertion after a tap sees the level of that moment.
 */
const hero = () => HeroModule.Ins.getHero(uuid)!;
const getOwnedGold = () => WalletModule.Ins.getCurrency(Money.EPropertyTypeGold);
const getUpgradeButton = () => game.find('upLevelBtn').getComponent(GrowthButton)!;
/**
 * Searches below the root of the training view, so a node of the same name in another open view
 * can't be picked by mistake.
 */
const textOf = (name: string) => UIMgr.Ins.getView(HeroQuickTrainView)!.root!.find(name)!.getComponent(Label)!.string;

test('a tap upgrades the hero, the numbers count up, and the hero can be upgraded further after its next rank', async () => {
  const voiceSpy = vi.spyOn(HeroModule.Ins, 'playHeroVoice');
  await openTraining();
  const [before, goldBefore] = [hero(), getOwnedGold()];
  // Worked out before the tap, because the next step and its cost differ once the hero has level
  // 20.
  const price = HeroUtils.getNextStep(before, 40, () => true).cost[0][2];
  game.tap('upLevelBtn');
  // One tap buys the whole way to level 20. The module holds the result at once, without any wait,
  // while the label still has to catch up.
  expect([hero().level, goldBefore - getOwnedGold()]).toEqual([20, price]);
  game.step(0.2);
  // The pattern accepts 2 to 9 and 12 to 19, so neither the start at 1 nor the final 20 would
  // pass.
  expect(textOf('lb_level'), 'the level is still counting up').toMatch(/^Lv\.1?[2-9]$/);
  game.step(0.5);
  // At 20/20 the same button changes its text, and its next tap leads to the new rank instead of a
  // level.
  expect([textOf('lb_level'), textOf('lb_cap'), getUpgradeButton().label!.string]).toEqual(['Lv.20', '20/20', '进 阶']);

  await game.tapAndWait('upLevelBtn');
  await game.tapAndWait('upSectionBtn');
  expect([hero().sectionLevel, game.isOpen('HeroUpSectionView')]).toEqual([1, false]);
  game.step(10);
  expect(game.isOpen('HeroUpSectionSuccessView'), 'stays open, so that the player can read about the new skill').toBe(
    true,
  );
  // Closed by hand, because it would otherwise still be open above the upgrade button.
  UIMgr.Ins.close('HeroUpSectionSuccessView');
  await game.waitUntilIdle();
  game.tap('upLevelBtn');
  expect(hero().level).toBe(40);

  // Opening the view, two upgrades and a new rank make one call in total. Switching to the next
  // hero adds exactly one more.
  expect(voiceSpy).toHaveBeenCalledTimes(1);
  await game.tapAndWait('nextOneBtn');
  expect([textOf('lb_level'), textOf('lb_cap')]).toEqual(['Lv.1', '1/20']);
  expect(voiceSpy).toHaveBeenCalledTimes(2);
  expect(game.errors).toEqual([]);
});

test('a hero outside the formation gets stronger with its leader, whether its page is open or closed', async () => {
  // A hero without a `pos` stands outside the formation.
  const reserveHero = HeroModule.Ins.heroList.find(({ pos }) => !pos)!.uuid!;
  const getClientFightCap = () => HeroModule.Ins.getHero(reserveHero)?.fightCap;
  // Computes the strength from the sandbox's records, independently of what the client has
  // received.
  const getServerFightCap = () => toHeroRecords(game.player, [findHero(game.player, reserveHero)])[0].fightCap;
  const openHeroPage = async () => {
    JumpMgr.Ins.jumpTo('HeroQuickTrainView', { heroUuid: reserveHero });
    await game.waitUntilIdle();
  };
  summonerOf(game.player).sectionLevel = 4;
  await openHeroPage();
  const initialFightCap = getServerFightCap();
  SummonerProxy.Ins.UpGradeSummonerRequest({ level: 45 });
  await game.waitUntilIdle();
  const raisedFightCap = getServerFightCap();
  expect(raisedFightCap).toBeGreaterThan(initialFightCap);
  expect(getClientFightCap()).toBe(raisedFightCap);
  UIMgr.Ins.close(HeroQuickTrainView.name);
  // Sent while the page is closed, so the client has to catch up when the page opens again.
  SummonerProxy.Ins.UpGradeSummonerRequest({ level: 50 });
  await openHeroPage();
  // Checked first, because the comparison below would also hold if neither side had changed.
  expect(getServerFightCap()).toBeGreaterThan(raisedFightCap);
  expect(getClientFightCap()).toBe(getServerFightCap());
});

test('the next hero never appears with the model of the previous one', async () => {
  const reserveHero = HeroModule.Ins.heroList.find(({ pos }) => !pos)!.uuid!;
  // The list fixes the order of heroes, so the next one is sure to be the hero outside the
  // formation.
  JumpMgr.Ins.jumpTo('HeroQuickTrainView', { heroUuid: uuid, uuids: [uuid, reserveHero] });
  await game.waitUntilIdle();
  const getModelData = () => game.find('heroDynamicModel').getComponent(RoleSpine)!.skeletonData;
  const previousModel = getModelData();
  game.tap('nextOneBtn');
  game.step(0.1);
  // The first value proves that the previous hero did have a model, so the null after it means
  // that the model was removed.
  expect([previousModel === null, getModelData()], 'no model is shown while the next one is loading').toEqual([
    false,
    null,
  ]);
  await game.waitUntilIdle();
  // The new model must have arrived and must differ from the previous one.
  expect([null, previousModel]).not.toContain(getModelData());
});

test('a second tap while the numbers count up continues the animation, and a swipe switches to the next hero', async () => {
  // Gives hero and leader the same rank in the sandbox. Entering the game again lets the client
  // take over these records.
  findHero(game.player, uuid).sectionLevel = summonerOf(game.player).sectionLevel = 4;
  game.enter();
  await openTraining();
  // Cuts off the three characters of "Lv.", so "Lv.20" becomes 20.
  const level = () => Number(textOf('lb_level').slice(3));
  game.tap('upLevelBtn');
  game.step(0.1);
  const levelBetween = level();
  game.tap('upLevelBtn');
  game.step(0.1);
  expect(hero().level).toBe(41);
  // The label has to move on from the value it had at the second tap. A count that started over
  // from 1, or jumped straight to 41, would fail here.
  expect([levelBetween > 1, level() > levelBetween, level() < 41]).toEqual([true, true, true]);

  const reserveHero = HeroModule.Ins.heroList.find(({ pos }) => !pos)!.uuid!;
  const requestSpy = vi.spyOn(HeroModule.Ins, 'getLastestHeroInfo');
  const { x, y, width, height } = game.find('touchChangeNode').worldRect();
  // Moves the pointer in ten steps of 12, so it ends 120 from the middle of the node. Direction -1
  // goes left to the next hero, 1 goes right to the previous one.
  const swipe = (direction: number) => {
    pointer.down(x + width / 2, y + height / 2);
    for (let i = 1; i <= 10; i++) pointer.move(x + width / 2 + i * 12 * direction, y + height / 2);
    pointer.up(x + width / 2 + 120 * direction, y + height / 2);
    game.step(0.3);
    return textOf('heroName');
  };
  JumpMgr.Ins.jumpTo('HeroQuickTrainView', { heroUuid: uuid, uuids: [uuid, reserveHero] });
  // The elements are evaluated from left to right, so the first name is read before the swipe.
  const [firstName, secondName] = [textOf('heroName'), swipe(-1)];
  expect(secondName).not.toBe(firstName);
  // The first swipe returns to the first hero. The second goes past the start of the list and
  // arrives at its last hero.
  expect([swipe(1), swipe(1)], 'each swipe switches once, and the list wraps around').toEqual([firstName, secondName]);
  // One call with one argument, a list that holds the single uuid, although the hero has been
  // shown twice by now.
  expect(requestSpy.mock.calls, 'data of the hero outside the formation is requested once').toEqual([[[reserveHero]]]);
});

test('a celebration closes by itself once nothing covers it, and a tap while it closes hits nothing below it', async () => {
  const name = 'HeroUpSectionSuccessView';
  // Data of a new rank that brings no new skill. The celebration of such a rank closes by itself.
  const successData = { oldHero: hero(), newHero: { ...hero(), sectionLevel: 4 } };
  await openTraining();
  JumpMgr.Ins.jumpTo(name, successData);
  await game.waitUntilOpen(name);
  const success = UIMgr.Ins.getView(name)!;
  const isOpen = () => game.isOpen(name);
  game.step(1);
  // Opens the view again while it is already playing, as an answer that arrives late would.
  JumpMgr.Ins.jumpTo(name, successData);
  const isVisible = (name: string) => success.node(name).renderable;
  expect([isVisible('titleEffect'), isVisible('modelGroup')], 'a late answer restarts the celebration').toEqual([
    true,
    false,
  ]);
  game.step(1);
  UIMgr.Ins.openByName('AnnouncementPanel', UILayerType.View);
  await game.waitUntilOpen('AnnouncementPanel');
  // Long enough for the celebration to close, if the panel above didn't hold it back.
  game.step(5);
  expect(isOpen()).toBe(true);
  UIMgr.Ins.close('AnnouncementPanel');
  await game.waitUntil('the view has closed by itself', () => !isOpen());

  const { level } = hero();
  const { x, y, width, height } = getUpgradeButton().node.worldRect();
  // Presses and releases by hand instead of with `game.tap`, so that time passes between the two
  // while the view is fading out.
  game.step(0.15);
  pointer.down(x + width / 2, y + height / 2);
  game.step(0.1);
  pointer.up(x + width / 2, y + height / 2);
  expect(hero().level).toBe(level);
  // Proves that the button works afterwards, so the tap before was stopped by the closing view and
  // not by the button.
  game.tap('upLevelBtn');
  expect(hero().level).toBeGreaterThan(level!);
});

test('the tab shows a red dot while currencies and leader allow another upgrade', async () => {
  // The hero has reached the top of its rank, so a further upgrade depends on the leader, whose
  // rank is set back below.
  Object.assign(findHero(game.player, uuid), { level: 20, sectionLevel: 1 });
  summonerOf(game.player).sectionLevel = 0;
  game.enter();
  await openTraining();
  const isLit = () =>
    game.find('tabbar').getComponent(TabBarComponent)!.tabItemNode!.find('notice')!.children.length > 0;
  // Lets a moment pass before it looks, because an update may wait for the next frame, as in
  // `watchUpgradeConditions`.
  const isLitAfter = (change: () => void) => {
    change();
    game.step(0.1);
    return isLit();
  };
  const food = getOwnedGold();
  // Returns a function, so that `isLitAfter` decides when the change happens.
  const setFood = (amount: number) => () => WalletModule.Ins.setCurrency(Money.EPropertyTypeGold, amount);
  expect(isLit()).toBe(false);
  expect(isLitAfter(() => SummonerModule.Ins.updateSummonerInfo({ level: 20, sectionLevel: 1 }))).toBe(true);
  expect([isLitAfter(setFood(0)), isLitAfter(setFood(food))]).toEqual([false, true]);
});

test('after a lost connection during an upgrade, the button works again and nothing is paid twice', async () => {
  await openTraining();
  const goldBefore = getOwnedGold();
  const price = HeroUtils.getNextStep(hero(), 40, () => true).cost[0][2];
  // Holds back the answer, which keeps the button busy until the connection breaks.
  game.network.isStalled = true;
  game.tap('upLevelBtn');
  expect(getUpgradeButton().isBusy).toBe(true);
  game.network.breakConnections();
  game.network.isStalled = false;
  await game.waitUntil('the button is no longer busy', () => !getUpgradeButton().isBusy);
  game.connect();
  game.tap('upLevelBtn');
  // The gold falls by one price over both taps, so the interrupted request has cost nothing.
  expect([hero().level, goldBefore - getOwnedGold()]).toEqual([20, price]);
});
