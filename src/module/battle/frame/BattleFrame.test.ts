import { afterEach, beforeAll, beforeEach, expect, test } from 'vitest';
import '#component/register';
import { UIMgr } from '#core/manager/UIMgr';
import { RefClass } from '#engine/base/ClassUtils';
import { Log } from '#engine/base/Log';
import { engine } from '#engine/frame/Engine';
import { Label } from '#engine/text/Label';
import { EBattleType_Battle_Enum as Type } from '#proxy/BattleProto';
import { BattleAIMode } from '#rules/battle/BattleClientDef';
import { readTables } from '#sandbox/core/tables';
import { evenTeams } from '#test/harness/fights';
import { createViewHarness, type ViewHarness } from '#test/harness/ViewHarness';
import { BattleMgr } from '../BattleMgr';
import { BattleModule } from '../BattleModule';
import { BattleFrame } from './BattleFrame';

import.meta.glob(
  ['../**/*.ts', '../../common/field/*.ts', '../../../rules/**/*.ts', '!**/*.test.ts', '!**/*.layout.ts'],
  { eager: true },
);

const { EBattleTypePvP: sparring, EBattleTypeBattleBack: replay } = Type;

let play: ViewHarness;
/** Ids of the fights that were played to their end. */
let over: string[];

beforeAll(readTables);

beforeEach(() => {
  play = createViewHarness();
  Log.setSink(() => {});
  over = [];
  BattleMgr.Ins.init(engine.root);
  for (const type of [sparring, replay]) {
    BattleModule.Ins.setConfig(type, { name: 'test', openResultView: (uuid) => over.push(uuid) === 0 });
    BattleMgr.Ins.addListener(type, (_, [uuid]) => {
      Object.assign(BattleModule.Ins.getBattleByUUID(uuid)!, { aiMode: BattleAIMode.NORMAL, maxRound: 3 });
      BattleMgr.Ins.startBattle(type);
    });
  }
});

afterEach(() => {
  BattleModule.Ins.onExitGame();
  play.end();
  Log.setSink(null);
});

const arrive = (uuid: string, battleType: Type) =>
  BattleModule.Ins.addNewBattle({ uuid, battleType, teams: evenTeams(1) });

/** Advances the engine in large steps of a quarter of a second, as fights take long. */
function playOn(seconds: number): void {
  for (let passed = 0; passed < seconds; passed += 0.25) engine.step(0.25);
}

const isLoading = () => play.find('loading').active;

async function arriveToLoad(uuid: string): Promise<void> {
  arrive(uuid, sparring);
  while (!UIMgr.Ins.isOpen('BattleFrame')) await play.rest();
  expect(isLoading()).toBe(true);
}

test('a fight is still played if its screen opens for another fight', async () => {
  arrive('a', sparring);
  arrive('b', replay);
  await play.waitForLoading();
  playOn(90);
  expect(over.sort()).toEqual(['a', 'b']);
});

test('a fight is still played if it loses its screen while loading', async () => {
  await arriveToLoad('a');
  arrive('b', replay);
  await play.waitForLoading();
  playOn(90);
  expect(over.sort()).toEqual(['a', 'b']);
});

test('a fight never starts if its record is removed while it loads', async () => {
  await arriveToLoad('a');
  BattleModule.Ins.removeBattle('a');
  await play.waitForLoading();
  playOn(2);
  expect([BattleMgr.Ins.sceneOf(sparring).battleUUID, UIMgr.Ins.isOpen('BattleFrame')]).toEqual(['', false]);
});

test("a loading scene that the player left early doesn't show up for the next fight", async () => {
  await arriveToLoad('a');
  await play.waitForLoading();
  expect(isLoading()).toBe(true);
  UIMgr.Ins.closeAllViewAndPanel();
  playOn(90);
  expect(over).toEqual(['a']);
  arrive('b', sparring);
  expect(isLoading()).toBe(false);
});

test('the loading scene blocks taps on the buttons behind it', async () => {
  await arriveToLoad('a');
  play.step(0.5);
  play.tap('btn_pause');
  expect(BattleMgr.Ins.sceneOf(sparring).isPaused).toBe(false);
});

test("a pause ends with the fight or its screen, and doesn't affect the next fight", async () => {
  const text = () => play.find('btn_pause').find('text')!.getComponent(Label)!.string;
  arrive('a', sparring);
  arrive('b', sparring);
  await play.waitForLoading();
  playOn(2);
  play.tap('btn_pause');
  playOn(90);
  expect([over, text()]).toEqual([[], '继续']);
  play.tap('btn_skip');
  playOn(1);
  expect([over, text()]).toEqual([['a'], '暂停']);
  play.tap('btn_pause');
  UIMgr.Ins.closeAllViewAndPanel();
  playOn(90);
  expect(over).toEqual(['a', 'b']);
});

test('a type of fights can have its own screen, which replaces the common one', async () => {
  @RefClass
  class OtherFrame extends BattleFrame {}
  const { name } = OtherFrame;
  BattleModule.Ins.setConfig(replay, { ...BattleModule.Ins.getConfig(replay)!, frame: name });
  const shown = () => ['BattleFrame', name].map((view) => UIMgr.Ins.isOpen(view));
  arrive('a', sparring);
  await play.waitForLoading();
  expect(shown()).toEqual([true, false]);
  arrive('b', replay);
  await play.waitForLoading();
  expect(shown()).toEqual([false, true]);
  playOn(90);
  expect([over.sort(), shown()]).toEqual([
    ['a', 'b'],
    [false, false],
  ]);
});
