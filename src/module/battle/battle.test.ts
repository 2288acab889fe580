import { afterEach, beforeAll, beforeEach, expect, test } from 'vitest';
import { UIMgr } from '#core/manager/UIMgr';
import { Log } from '#engine/base/Log';
import { engine } from '#engine/frame/Engine';
import { Node } from '#engine/scene/Node';
import { EBattleType_Battle_Enum as Type } from '#proxy/BattleProto';
import { BattleAIMode } from '#rules/battle/BattleClientDef';
import { readTables } from '#sandbox/core/tables';
import { evenTeams } from '#test/harness/fights';
import { createViewHarness, type ViewHarness } from '#test/harness/ViewHarness';
import { BattleMgr } from './BattleMgr';
import { BattleModule, BattleModuleEventType } from './BattleModule';

let play: ViewHarness;
/** Events that the feature has received, in order. */
let heard: string[];

beforeAll(readTables);

beforeEach(() => {
  play = createViewHarness();
  Log.setSink(() => {});
  heard = [];
  const scenes = new Node('scenes');
  engine.root.addChild(scenes);
  BattleMgr.Ins.init(scenes);
  BattleModule.Ins.addListener(BattleModuleEventType.BattleViewClose, (_, [{ uuid }]) => {
    // The record must still exist during this event.
    heard.push(`closed ${BattleModule.Ins.getBattleByUUID(uuid)?.uuid}`);
  });
});

afterEach(() => {
  BattleModule.Ins.onExitGame();
  play.end();
  Log.setSink(null);
});

/** Registers a feature whose fights are simulated by the client. */
function feature(type: Type, openResultView?: (uuid: string) => boolean) {
  BattleModule.Ins.setConfig(type, { name: 'test', hasOwnScreen: true, openResultView });
  BattleMgr.Ins.addListener(type, (_, [uuid]) => {
    const record = BattleModule.Ins.getBattleByUUID(uuid)!;
    record.aiMode = BattleAIMode.NORMAL;
    record.maxRound = 3;
    record.clientKey = BattleModule.Ins.cacheCustomParams({ battleType: type });
    BattleMgr.Ins.startBattle(type);
  });
}

const arrive = (uuid: string, battleType: Type) =>
  BattleModule.Ins.addNewBattle({ uuid, battleType, teams: evenTeams(1) });

function playOn(isSo: () => boolean): void {
  for (let i = 0; i < 10_000 && !isSo(); i++) play.step();
  expect(isSo()).toBe(true);
}

test('fights of one type play one after another, and each record exists until its result is closed', () => {
  feature(Type.EBattleTypeHangUpSystem, (uuid) => {
    const { result, entityLifeResult } = BattleModule.Ins.getBattleByUUID(uuid)!;
    heard.push(`over ${uuid} ${result} ${entityLifeResult.length}`);
    return false;
  });
  arrive('a', Type.EBattleTypeHangUpSystem);
  arrive('b', Type.EBattleTypeHangUpSystem);
  playOn(() => heard.length === 4);
  expect(heard).toEqual(['over a 2 10', 'closed a', 'over b 2 10', 'closed b']);
  expect(BattleModule.Ins.getBattleByUUID('a')).toBeUndefined();
  expect(BattleModule.Ins.getRuntime(Type.EBattleTypeHangUpSystem).isInBattle).toBe(false);
});

test('the next fight starts after one was replayed, or after its record was removed', () => {
  feature(Type.EBattleTypeFriend, (uuid) => {
    heard.push(`over ${uuid}`);
    if (heard.length === 1) BattleMgr.Ins.replayBattle(uuid);
    return heard.length === 1;
  });
  arrive('a', Type.EBattleTypeFriend);
  playOn(() => heard.length === 3);
  expect(heard).toEqual(['over a', 'over a', 'closed a']);

  arrive('b', Type.EBattleTypeFriend);
  arrive('c', Type.EBattleTypeFriend);
  play.step(0.2);
  BattleModule.Ins.removeBattle('b');
  playOn(() => heard.length === 5);
  expect(heard.slice(3)).toEqual(['over c', 'closed c']);
});

test('a result is shown in the common view if the feature has none', () => {
  BattleModule.Ins.addListener(BattleModuleEventType.CustomResultView, (_, [uuid]) => heard.push(`custom ${uuid}`));
  BattleModule.Ins.addListener(BattleModuleEventType.OneBattleOver, (_, [uuid]) => heard.push(`common ${uuid}`));
  feature(Type.EBattleTypeArena);
  feature(Type.EBattleTypeChampion);
  BattleModule.Ins.setDefaultResultView(Type.EBattleTypeChampion, true);
  arrive('a', Type.EBattleTypeArena);
  playOn(() => heard.length === 1);
  arrive('b', Type.EBattleTypeChampion);
  playOn(() => heard.length === 2);
  UIMgr.Ins.close('BattleResultView');
  expect(heard).toEqual(['common a', 'custom b', 'closed a']);
});

test('a fight that the player leaves early is still decided, and its feature gets the result', () => {
  feature(Type.EBattleTypeFriend, (uuid) => {
    heard.push(`over ${uuid} ${BattleModule.Ins.getBattleByUUID(uuid)?.result}`);
    return false;
  });
  arrive('a', Type.EBattleTypeFriend);
  playOn(() => BattleModule.Ins.getBattleByUUID('a')!.rounds.length > 1);
  BattleMgr.Ins.sceneOf(Type.EBattleTypeFriend).leaveFight();
  play.step();
  expect(heard).toEqual(['over a 2', 'closed a']);
});
