import { expect, test, vi } from 'vitest';
import { UIMgr } from '#core/manager/UIMgr';
import { SDKMgr } from '#core/sdk/SDKMgr';
import { PosUtils } from '#extension/pool/PosUtils';
import { EBattleType_Battle_Enum, EEffectStatus_Battle_Enum as Status } from '#proxy/BattleProto';
import { BattleEntityData } from '#rules/battle/BattleEntityData';
import { readTables } from '#sandbox/core/tables';
import { playViews } from '#test/harness/Play';
import { SettingModule } from '../../app/setting/SettingModule';
import { FIELD_PERIOD } from '../../common/field/placeLayers';
import { BattleHUD } from './BattleHUD';
import { battleScene } from './battleScene';
import '../../../game';

readTables();

test('a fight waits for its story, though that covers the screen', async () => {
  const play = playViews();
  const hud = play.add(battleScene([])).getComponent(BattleHUD)!;
  let ends = 0;
  hud.playInterlude({ kind: 'story', id: 10001 }, () => ends++);
  await play.calm();
  // As the home screen does when it is covered.
  hud.leave();
  expect([UIMgr.Ins.isOpen('StoryView'), ends]).toEqual([true, 0]);
  UIMgr.Ins.close('StoryView');
  expect(ends).toBe(1);
  play.end();
});

test('whoever looks away during a march finds the fight on its field again', () => {
  const play = playViews();
  const hud = play.add(battleScene([])).getComponent(BattleHUD)!;
  hud.setScenePos(PosUtils.Ins.implXYZ(-1300, 0, 0));
  hud.leave();
  hud.enter();
  expect(hud.getSceneBgPos()?.x).toBe(-2 * FIELD_PERIOD);
  play.end();
});

test('hard blows on a boss are felt in the hand, until the player switches that off', () => {
  const play = playViews();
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
});
