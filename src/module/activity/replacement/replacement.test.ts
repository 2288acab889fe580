/*
 * Plays the rune replacement from end to end: real taps go through the view and the choice window
 * to the sandbox, and the tests compare the shown state with what the player owns. Every test
 * starts from a fresh game with two runes of one kind, opens the activity with `openReplacement`
 * and picks runes with `choose`. `state` sums up the view in four values, so one expectation
 * covers both places, the bar and the button.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { commonProgressBar } from '#component/widget/commonProgressBar';
import { diamonds } from '#content/tables/items';
import { UIMgr } from '#core/manager/UIMgr';
import { GameButton } from '#extension/component/GameButton';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { amountOf, grant, pay } from '#sandbox/common/trade';
import { openAllActivities } from '#sandbox/features/activity/runs';
import { advanceToStage } from '#sandbox/features/campaign/stages';
import { runes } from '#sandbox/features/gear/runes';
import { raiseToLevel } from '#sandbox/features/player/toPlayerInfo';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { RuneModule } from '../../gear/RuneModule';
import { RuneProxy } from '../../gear/RuneProxy';
import { HeroModule } from '../../hero/HeroModule';
import { ActivityModule } from '../common/ActivityModule';
import type { ActView338 } from './ActView338';
import type { ChoosableRune } from './ActView338RuneShowItemComp';

/**
 * The first three share a colour and the last one has another. The test with the worn rune relies
 * on this: FLAME can become CLAWS or FANGS there, but not CLOVER.
 */
const [FLAME, CLAWS, FANGS, CLOVER] = [70011, 70021, 70031, 70041];
/**
 * Takes the type and the code from a diamond record and drops the amount, as `amountOf` needs only
 * these two.
 */
const [MONEY, DIAMOND] = diamonds(1);

let game: FeatureHarness;
beforeEach(async () => {
  game = createFeatureHarness((player) => {
    openAllActivities(player.world);
    advanceToStage(player, 60);
    raiseToLevel(player, 20);
    // The tests count on these numbers: of two FLAME runes one is left after a single replacement,
    // and the diamonds cover its price of 30.
    grant(player, [diamonds(1000), [Entity.EEntityTypeRune, FLAME, 2]]);
  });
  await game.waitUntilIdle();
});
// Fails a test if the game recorded an error, even when all its own expectations hold.
afterEach(() => {
  expect(game.errors).toEqual([]);
  game.end();
});

/**
 * Call this after the player's runes are set up. It waits for the view first and then until the
 * game is idle, so `state` does not read a half-prepared view.
 */
async function openReplacement(): Promise<void> {
  ActivityModule.Ins.openViewByCode(Code.Replacement);
  await game.waitUntilOpen('ActView338');
  await game.waitUntilIdle();
}

const view = () => UIMgr.Ins.getView('ActView338') as ActView338;
const ownedDiamonds = () => amountOf(game.player, MONEY, DIAMOND);
const ownedRunes = () => Object.fromEntries(RuneModule.Ins.runeList.map(({ code, num }) => [code, num]));
/** Whether each place is empty, the value of the bar, and whether the button is waiting for an answer. */
const state = () => [
  ...['item_mask0', 'item_mask1'].map((name) => view().node(name).active),
  view().component('commonProgressBar', commonProgressBar).curValue,
  view().node('btn_displace').getComponent(GameButton)!.isBusy,
];
const list = () => game.find('runeScrollView').getComponent(ScrollerListComponent)!;

/** Taps an item slot and chooses the rune with the code `runeCode`. Returns the codes of all runes on offer. */
async function choose(slotName: string, runeCode: number): Promise<number[]> {
  await game.tapAndWait(slotName);
  // The order of the data is also the order of the rows, so the index of a code in this array
  // finds the row to tap.
  const codes = [...list().dataProvider].map((entry) => (entry as ChoosableRune).runeConfig.code);
  await game.tapAndWait(list().getItemByIndex(codes.indexOf(runeCode))!.find('btn_Node')!);
  // A choice has to close the window by itself; otherwise it would still be open at the next tap
  // on a slot.
  expect(game.isOpen('ActView338RuneSelect')).toBe(false);
  return codes;
}

test('two quick taps replace a rune once, and the player can choose again after the reward', async () => {
  await openReplacement();
  expect(state()).toEqual([true, true, 0, false]);
  await choose('item_mask1', FLAME);
  // The tap was on the second slot, yet the first place is filled: while no old rune is chosen,
  // either slot asks for the old one.
  expect(state()).toEqual([false, true, 0, false]);
  expect(await choose('item_mask1', CLOVER)).toHaveLength(8);
  const before = ownedDiamonds();
  // The second tap comes before the answer to the first. If both counted, the player would lose 60
  // diamonds instead of 30.
  game.tapTwice('btn_displace');
  await game.waitUntilOpen('CommonRewardView');
  expect(state()).toEqual([false, false, 100, false]);
  await game.tapAndWait('sure_btn');
  // One FLAME of two has become a CLOVER, and the price was taken once.
  expect([ownedRunes(), before - ownedDiamonds()]).toEqual([{ [FLAME]: 1, [CLOVER]: 1 }, 30]);
  expect(state()).toEqual([true, true, 0, false]);
});

test('a rune that a hero wears is replaced with one of the same colour and stays on the hero', async () => {
  const heroUuid = HeroModule.Ins.uuidListOnPos[0];
  RuneProxy.Ins.PutOnRuneRequest({ uuid: `rune-${FLAME}`, heroUuid, pos: 10 });
  await game.waitUntilIdle();
  // Takes away the spare FLAME, so the only one left is the one on the hero. With a spare rune,
  // the limit to the same colour would not show.
  pay(game.player, [[Entity.EEntityTypeRune, FLAME, 1]]);
  // The payment was made directly in the sandbox, so the client asks for its runes again before
  // the view opens.
  RuneProxy.Ins.GetRuneInfoRequest();
  await openReplacement();
  await choose('item_mask0', FLAME);
  // Only the two other runes of the same colour are on offer, compared with eight for the unused
  // rune in the test above.
  expect(await choose('item_mask1', FANGS)).toEqual([CLAWS, FANGS]);
  game.tap('btn_displace');
  await game.waitUntilOpen('CommonRewardView');
  await game.tapAndWait('sure_btn');
  // The new rune has to take over position 10 from the old one.
  expect(RuneModule.Ins.getHeroRunes(heroUuid).map(({ code, pos }) => [code, pos])).toEqual([[FANGS, 10]]);
});

test('does not replace a rune before both runes are chosen and differ', async () => {
  await openReplacement();
  game.tap('btn_displace');
  expect(game.shownMessages.at(-1)).toBe('请正确放入符文');
  await choose('item_mask0', FLAME);
  // Simulates an invalid choice: the new rune is of the same kind as the rune to be replaced.
  ActivityModule.Ins.actTargetRuneCode = FLAME;
  game.tap('btn_displace');
  await game.waitUntilIdle();
  // The second message belongs to the second tap. The second place still counts as empty because
  // the target was set directly, without the event that `chooseTargetRune` sends.
  expect([game.shownMessages.length, state(), ownedRunes()]).toEqual([2, [false, true, 0, false], { [FLAME]: 2 }]);
});

test('a request error, a lost connection or a timeout empties the bar, unlocks the button and keeps the choice', async () => {
  await openReplacement();
  await choose('item_mask0', FLAME);
  await choose('item_mask1', CLOVER);
  // The player has spent all diamonds in another tab.
  const allDiamonds = ownedDiamonds();
  // The client still lets the player tap, so the refusal comes as an answer to the request.
  pay(game.player, [diamonds(allDiamonds)]);
  game.tap('btn_displace');
  await game.waitUntilIdle();
  expect([state(), game.shownMessages.length]).toEqual([[false, false, 0, false], 1]);
  grant(game.player, [diamonds(allDiamonds)]);

  // Both ways of losing the answer run through the same steps: first the connection breaks, then
  // the request waits until it times out.
  for (const interrupt of [() => game.network.breakConnections(), () => game.step(6)]) {
    game.network.isStalled = true;
    game.tap('btn_displace');
    game.step(0.2);
    // The bar is full and the button locked while the answer is held back.
    expect(state()).toEqual([false, false, 100, true]);
    interrupt();
    game.step(0.1);
    expect(state()).toEqual([false, false, 0, false]);
    // Drops the stalled connection before the network runs again, so the old request cannot be
    // carried out late. The unchanged diamonds below confirm this.
    game.network.breakConnections();
    game.network.isStalled = false;
    game.connect();
    await game.waitUntilIdle();
    expect([state(), ownedDiamonds()]).toEqual([[false, false, 0, false], allDiamonds]);
  }
});

test('clears both places when the chosen rune no longer exists', async () => {
  await openReplacement();
  await choose('item_mask0', FLAME);
  await choose('item_mask1', CLOVER);
  // Uses up both FLAME runes, so the chosen uuid no longer belongs to any rune. The target is
  // cleared too, as it means nothing without an old rune.
  RuneProxy.Ins.ResolveRuneRequest({ costs: [{ uuid: `rune-${FLAME}`, num: 2 }] });
  await game.waitUntilIdle();
  expect([runes.allPieces(game.player), state()]).toEqual([[], [true, true, 0, false]]);
});
