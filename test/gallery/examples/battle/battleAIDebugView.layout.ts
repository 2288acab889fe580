/*
 * Lays out the test page for whole fights: two captioned inputs, each with its own apply button,
 * go into the common battle test page, which is then bound to `BattleAIDebug`.
 */
import { bindComponent, button, layout, screen } from '#component/kit';
import { battleTestPage, captionedInput, SHARED_FIELDS } from './battleTestPage';

const applyButton = (name: string, position: [number, number]) =>
  button(name, '应用', { at: position, size: [100, 50], skin: 'brown' });

const testPage = battleTestPage([
  ...captionedInput('playerCodes', '英雄', [-66, 56], 548),
  applyButton('playerCodesBtn', [270, 56]),
  ...captionedInput('passID', '关卡', [-290, -24], 100),
  applyButton('passIDBtn', [-170, -24]),
]);

/**
 * Each key repeats the name of a node built above, so a renamed node needs the same change here.
 */
const FIELDS = {
  playerCodes: 'EditBox',
  playerCodesBtn: 'GameButton',
  passID: 'EditBox',
  passIDBtn: 'GameButton',
} as const;

export default layout(
  'gallery/prefabs/battleAIDebugView',
  screen([bindComponent(testPage, 'BattleAIDebug', FIELDS, SHARED_FIELDS)]),
);
