import { expect, test, vi } from 'vitest';
import { UIMgr } from '#core/manager/UIMgr';
import { SDKMgr } from '#core/sdk/SDKMgr';
import { PosUtils } from '#extension/pool/PosUtils';
import { EBattleType_Battle_Enum, EEffectStatus_Battle_Enum as Status } from '#proxy/BattleProto';
import { BattleEntityData } from '#rules/battle/BattleEntityData';
import { readTables } from '#sandbox/core/tables';
import { stubStorage } from '#test/harness/stubStorage';
import { createViewHarness } from '#test/harness/ViewHarness';
import { SettingModule } from '../../app/setting/SettingModule';
import { FIELD_PERIOD } from '../../common/field/placeLayers';
import { BattleHUD } from './BattleHUD';
import { battleScene } from './battleScene';
import '../../../game';

readTables();

test('a fight waits for its story, even while the story covers the screen', async () => {
  const play = createViewHarness();
  const hud = play.add(battleScene([])).getComponent(BattleHUD)!;
  let ends = 0;
  hud.playInterlude({ kind: 'story', id: 10001 }, () => ends++);
  await play.waitUntilIdle();
  // The home screen does the same when it is covered.
  hud.leave();
  expect([UIMgr.Ins.isOpen('StoryView'), ends]).toEqual([true, 0]);
  UIMgr.Ins.close('StoryView');
  expect(ends).toBe(1);
  play.end();
});

test('a fight that left the screen during a march comes back with the background aligned to a field', () => {
  const play = createViewHarness();
  const hud = play.add(battleScene([])).getComponent(BattleHUD)!;
  hud.setScenePos(PosUtils.Ins.implXYZ(-1300, 0, 0));
  hud.leave();
  hud.enter();
  expect(hud.getSceneBgPos()?.x).toBe(-2 * FIELD_PERIOD);
  play.end();
});

test('critical hits on a boss vibrate, unless the player has switched that off', () => {
  stubStorage();
  const play = createViewHarness();
  const hud = play.add(battleScene([])).getComponent(BattleHUD)!;
  const vibrate = vi.spyOn(SDKMgr.Ins.sdk, 'vibrateShort');
  SettingModule.Ins.onEnterGame();
  const boss = { name: 'boss', icon: '' };
  const hard = 1 << Status.Crit;
  const felt = (entityId: number, status: number, bossHpInfo?: typeof boss) => {
    const battleType = EBattleType_Battle_Enum.EBattleTypeTrialBoss;
    hud.updateData({ battleType, round: 1, maxRound: 0, params: { battleType, bossHpInfo } });
    hud.playHit(new BattleEntityData(entityId), 0, status);
    play.step(1);
    return vibrate.mock.calls.splice(0).length;
  };
  expect([felt(2101, hard, boss), felt(2101, 0, boss), felt(1101, hard, boss), felt(2101, hard)]).toEqual([1, 0, 0, 0]);
  SettingModule.Ins.shakeEnable = false;
  expect(felt(2101, hard, boss)).toBe(0);
  play.end();
  vi.unstubAllGlobals();
});

test('a boss shows a warning before a critical hit, and the fight slows down when it lands', () => {
  const play = createViewHarness();
  const hud = play.add(battleScene([])).getComponent(BattleHUD)!;
  const battleType = EBattleType_Battle_Enum.EBattleTypeTrialBoss;
  const meet = (bossHpInfo?: { name: string; icon: string }) =>
    hud.updateData({ battleType, round: 1, maxRound: 0, params: { battleType, bossHpInfo } });
  const tempoAfter = (entityId: number, status: number, value = -9) => {
    hud.addDamage(entityId, PosUtils.Ins.implXYZ(0, 0, 0), value, status, 0);
    return hud.bite.speedFactor;
  };
  const hard = 1 << Status.Crit;
  expect([hud.announceAttack(2101, [1101]), tempoAfter(1101, hard)]).toEqual([0, 1]);
  meet({ name: 'boss', icon: '' });
  expect([hud.announceAttack(1101, [2101]), tempoAfter(2101, hard), tempoAfter(1101, hard, 9)]).toEqual([0, 1, 1]);
  expect(hud.announceAttack(2101, [1101])).toBeGreaterThan(0.3);
  expect(tempoAfter(1101, hard)).toBeLessThan(0.2);
  play.step(0.5);
  expect(hud.bite.speedFactor).toBe(1);
  play.end();
});
