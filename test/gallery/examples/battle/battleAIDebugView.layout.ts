import { bindComponent, button, layout, screen } from '#component/kit';
import { fightBench, input, SHARED_FIELDS } from './bench';

const applyButton = (name: string, position: [number, number]) =>
  button(name, '应用', { at: position, size: [100, 50], skin: 'brown' });

const testPage = fightBench([
  ...input('playerCodes', '英雄', [-66, 56], 548),
  applyButton('playerCodesBtn', [270, 56]),
  ...input('passID', '关卡', [-290, -24], 100),
  applyButton('passIDBtn', [-170, -24]),
]);

const fields = {
  playerCodes: 'EditBox',
  playerCodesBtn: 'GameButton',
  passID: 'EditBox',
  passIDBtn: 'GameButton',
} as const;

export default layout(
  'gallery/prefabs/battleAIDebugView',
  screen([bindComponent(testPage, 'BattleAIDebug', fields, SHARED_FIELDS)]),
);
