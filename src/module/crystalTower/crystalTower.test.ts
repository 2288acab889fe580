import { afterEach, expect, test } from 'vitest';
import { CrystalTowerLO, CrystalTowerTargetLO } from '#config/tables/challenge';
import { JumpMgr } from '#core/jump/JumpMgr';
import { MAX_CRYSTALS_AT_ONCE } from '#define/CrystalTower';
import { Label } from '#engine/text/Label';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { TaskSubType_Task_Enum as TaskSubType } from '#proxy/TaskProto';
import { copyProgressCounts } from '#sandbox/common/taskProgress';
import { amountOf, grant } from '#sandbox/common/trade';
import { errorTexts } from '#sandbox/core/RequestError';
import { CrystalError } from '#sandbox/errors/crystalTower';
import { advanceToStage } from '#sandbox/features/campaign/stages';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { BagProxy } from '../bag/BagProxy';
import { CrystalTowerModule, countOwnedCrystals } from './CrystalTowerModule';
import { openCrystalExchange } from './crystalExchange';

let game: FeatureHarness;
afterEach(() => game.end());

const [GREEN, BLUE] = [1, 2];
const crystalItemOf = (code: number) => CrystalTowerLO.get(code)!.costs!.triples[0];
const countOwned = (code: number) => countOwnedCrystals(CrystalTowerLO.get(code)!);
const labelText = (name: string) => game.find(name).getComponent(Label)!.string;
const noop = () => {};

/** Opens the tower for a player with exactly these numbers of crystals and points. */
async function openTower(green: number, blue = 0, points = 0): Promise<void> {
  game = createFeatureHarness((player) => advanceToStage(player, 9));
  await game.waitUntilOpen('HangUpView');
  const { player } = game;
  const [point] = CrystalTowerTargetLO.get(1)!.costs!.triples;
  // Grants only the missing number, because the player already has some crystals from beaten bosses.
  for (const [[type, code], num] of [
    [crystalItemOf(GREEN), green] as const,
    [crystalItemOf(BLUE), blue] as const,
    [point, points] as const,
  ]) {
    grant(player, [[type, code, num - amountOf(player, type, code)]]);
  }
  BagProxy.Ins.GetPlayerItemRequest();
  game.network.deliver();
  JumpMgr.Ins.jumpTo(Module.CrystalTower);
  await game.waitUntilOpen('CrystalTowerMainView');
}

test('three hits break a crystal, and the next kind follows when there are none left', async () => {
  await openTower(1, 1);
  // The rarest kind is selected first.
  expect(labelText('name_lb')).toBe('蓝水晶');
  for (let i = 0; i < 2; i++) game.tap('open_btn');
  game.step(1);
  expect([countOwned(BLUE), game.find('loot').active]).toEqual([1, false]);
  game.tap('open_btn');
  await game.waitUntil('the crystal has burst', () => game.find('loot').active);
  expect([countOwned(BLUE), countOwned(GREEN)]).toEqual([0, 1]);
  await game.waitUntil('a green crystal appears', () => labelText('name_lb') === '绿水晶');
  expect([
    CrystalTowerModule.Ins.pointsTarget.points,
    copyProgressCounts(game.player)[TaskSubType.CrystalTowerOpenTowerBox],
  ]).toEqual([5, 1]);
  expect(game.errors).toEqual([]);
});

test('carries out each request only once, even if it is sent twice: opening a hundred crystals, exchanging, claiming', async () => {
  await openTower(MAX_CRYSTALS_AT_ONCE + 12, 0, 20);
  const tower = CrystalTowerModule.Ins;
  const callTwice = (request: () => void) => {
    request();
    request();
    game.step(0.5);
  };
  game.tap('hundred_btn');
  game.tap('hundred_btn');
  await game.waitUntilOpen('CommonRewardView');
  expect([countOwned(GREEN), tower.pointsTarget.points]).toEqual([12, 20 + MAX_CRYSTALS_AT_ONCE]);

  callTwice(() => tower.open(GREEN, 2, noop));
  expect(countOwned(GREEN)).toBe(10);
  callTwice(() => tower.exchange(BLUE, 1));
  await game.waitUntil('the exchanged crystal is added', () => countOwned(BLUE) > 0);
  expect([countOwned(GREEN), countOwned(BLUE)]).toEqual([5, 1]);
  const { points, need } = tower.pointsTarget;
  callTwice(() => tower.claimTarget(noop));
  expect(tower.pointsTarget.points).toBe(points - need);
  expect(game.errors).toEqual([]);
});

test('shows why a request for too many crystals is refused, and lets the player break crystals again', async () => {
  await openTower(1);
  const tower = CrystalTowerModule.Ins;
  for (const request of [
    () => tower.open(GREEN, 5, noop),
    () => tower.exchange(BLUE, 1),
    () => tower.claimTarget(noop),
  ]) {
    request();
    game.step(1);
  }
  const { NoCrystal, NoPoints } = CrystalError;
  expect(game.shownMessages).toEqual([NoCrystal, NoCrystal, NoPoints].map((code) => errorTexts[code]));
  for (let i = 0; i < 3; i++) game.tap('open_btn');
  await game.waitUntil('the crystal has burst', () => game.find('loot').active);
  expect(countOwned(GREEN)).toBe(0);
});

test('shows the contents in the reward view if the player leaves before the answer', async () => {
  await openTower(1);
  game.network.isStalled = true;
  for (let i = 0; i < 3; i++) game.tap('open_btn');
  JumpMgr.Ins.jumpTo(Module.Risk);
  await game.waitUntil('the tower has closed', () => !game.isOpen('CrystalTowerMainView'));
  game.network.isStalled = false;
  await game.waitUntilOpen('CommonRewardView');
  expect(countOwned(GREEN)).toBe(0);
});

test('the exchange offers no more crystals than the player can pay for', async () => {
  await openTower(17);
  openCrystalExchange(CrystalTowerLO.get(BLUE)!);
  await game.waitUntilOpen('ItemBuyView');
  game.tap('btn_max');
  game.tap('btn_ope');
  await game.waitUntil('the blue crystals are added', () => countOwned(BLUE) > 0);
  expect([countOwned(GREEN), countOwned(BLUE)]).toEqual([2, 3]);
});
