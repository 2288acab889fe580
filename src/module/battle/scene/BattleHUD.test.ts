import { expect, test } from 'vitest';
import { UIMgr } from '#core/manager/UIMgr';
import { PosUtils } from '#extension/pool/PosUtils';
import { readTables } from '#sandbox/core/tables';
import { playViews } from '#test/harness/Play';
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
