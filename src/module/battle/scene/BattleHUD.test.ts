/*
 * Calls `BattleHUD` directly, as the rules of a fight would, on a battle scene without a running
 * fight. The tests cover interludes, the background position, vibration and the slow motion of
 * `BossBite`. Boss behaviour depends on `updateData`, which enables it only if the data contains
 * `bossHpInfo`.
 */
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
import { BATTLEFIELD_DISTANCE } from '../../common/field/backgroundLayers';
import { BattleHUD } from './BattleHUD';
import { battleScene } from './battleScene';
import '../../../game';

readTables();

test('a fight waits for its story, even while the story covers the screen', async () => {
  const harness = createViewHarness();
  const hud = harness.add(battleScene([])).getComponent(BattleHUD)!;
  let endCalls = 0;
  hud.playInterlude({ kind: 'story', id: 10001 }, () => endCalls++);
  await harness.waitUntilIdle();
  // The home screen also calls `leaveFight` when a story covers the screen.
  hud.leaveFight();
  // `leaveFight` only ends boss interludes, so the story stays open and the fight is still
  // waiting.
  expect([UIMgr.Ins.isOpen('StoryView'), endCalls]).toEqual([true, 0]);
  UIMgr.Ins.close('StoryView');
  expect(endCalls).toBe(1);
  harness.end();
});

test('if a fight leaves the screen while the heroes march to the next field, the background is aligned to a field when the fight returns', () => {
  const harness = createViewHarness();
  const hud = harness.add(battleScene([])).getComponent(BattleHUD)!;
  // −1300 lies between two fields. `leaveFight` doesn't move the background; `enterFight` aligns
  // it to the second field.
  hud.setScenePos(PosUtils.Ins.implXYZ(-1300, 0, 0));
  hud.leaveFight();
  hud.enterFight();
  expect(hud.getSceneBgPos()?.x).toBe(-2 * BATTLEFIELD_DISTANCE);
  harness.end();
});

test('critical hits on a boss vibrate, unless the player has switched that off', () => {
  stubStorage();
  const harness = createViewHarness();
  const hud = harness.add(battleScene([])).getComponent(BattleHUD)!;
  const vibrate = vi.spyOn(SDKMgr.Ins.sdk, 'vibrateShort');
  SettingModule.Ins.onEnterGame();
  const boss = { name: 'boss', icon: '' };
  // `status` is a set of bits, and the enum value is the position of the bit.
  const criticalStatus = 1 << Status.Crit;
  const countVibrations = (entityId: number, status: number, bossHpInfo?: typeof boss) => {
    const battleType = EBattleType_Battle_Enum.EBattleTypeTrialBoss;
    hud.updateData({ battleType, round: 1, maxRound: 0, params: { battleType, bossHpInfo } });
    hud.playHit(new BattleEntityData(entityId), 0, status);
    // One second lets the camera shake run out. Otherwise `shakeCamera` would refuse the next one,
    // and `playHit` vibrates only if a new shake has begun.
    harness.step(1);
    // `splice(0)` empties the list of calls, so each count starts from zero.
    return vibrate.mock.calls.splice(0).length;
  };
  // Only a critical hit on defender 2101 in a boss fight counts. The other cases lack the critical
  // bit, hit an attacker, or have no boss.
  expect([
    countVibrations(2101, criticalStatus, boss),
    countVibrations(2101, 0, boss),
    countVibrations(1101, criticalStatus, boss),
    countVibrations(2101, criticalStatus),
  ]).toEqual([1, 0, 0, 0]);
  SettingModule.Ins.shakeEnable = false;
  expect(countVibrations(2101, criticalStatus, boss)).toBe(0);
  harness.end();
  vi.unstubAllGlobals();
});

test('a boss shows a warning before a critical hit, and the fight slows down when the hit lands', () => {
  const harness = createViewHarness();
  const hud = harness.add(battleScene([])).getComponent(BattleHUD)!;
  const battleType = EBattleType_Battle_Enum.EBattleTypeTrialBoss;
  const setBoss = (bossHpInfo?: { name: string; icon: string }) =>
    hud.updateData({ battleType, round: 1, maxRound: 0, params: { battleType, bossHpInfo } });
  // A negative `value` is damage and a positive one is healing.
  const speedAfterHit = (entityId: number, status: number, value = -9) => {
    hud.addDamage(entityId, PosUtils.Ins.implXYZ(0, 0, 0), value, status, 0);
    return hud.bossBite.speedFactor;
  };
  const criticalStatus = 1 << Status.Crit;
  // Without a boss there is no warning and the speed stays at 1.
  expect([hud.announceAttack(2101, [1101]), speedAfterHit(1101, criticalStatus)]).toEqual([0, 1]);
  setBoss({ name: 'boss', icon: '' });
  // Attacks on the boss and critical healing don't trigger the effect either.
  expect([
    hud.announceAttack(1101, [2101]),
    speedAfterHit(2101, criticalStatus),
    speedAfterHit(1101, criticalStatus, 9),
  ]).toEqual([0, 1, 1]);
  expect(hud.announceAttack(2101, [1101])).toBeGreaterThan(0.3);
  expect(speedAfterHit(1101, criticalStatus)).toBeLessThan(0.2);
  // Half a second later the fight is back at normal speed.
  harness.step(0.5);
  expect(hud.bossBite.speedFactor).toBe(1);
  harness.end();
});
