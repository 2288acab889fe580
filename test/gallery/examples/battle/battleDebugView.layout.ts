/*
 * Lays out the test page for a single skill: four captioned inputs and a second log label go into
 * the common battle test page, which is then bound to `BattleDebug`.
 */
import { bindComponent, label, layout, screen } from '#component/kit';
import { battleTestPage, captionedInput, SHARED_FIELDS } from './battleTestPage';

/**
 * The second log label starts at x -336 and is 470 wide, so it ends at 134, left of the `replace`
 * check box at 242.
 */
const testPage = battleTestPage([
  ...captionedInput('playerCode', '英雄', [-269, 56], 150),
  ...captionedInput('skillID', '技能', [-84, 56], 196),
  ...captionedInput('effectID', '效果', [139, 56], 226),
  ...captionedInput('enemyNum', '敌人', [304, 56], 80),
  label('log_label_2', '', { at: [-336, -22], align: 'left', size: [470, 36] }),
]);

const FIELDS = {
  playerCode: 'EditBox',
  skillID: 'EditBox',
  effectID: 'EditBox',
  enemyNum: 'EditBox',
  log_label_2: 'Label',
} as const;

export default layout(
  'gallery/prefabs/battleDebugView',
  screen([bindComponent(testPage, 'BattleDebug', FIELDS, SHARED_FIELDS)]),
);
