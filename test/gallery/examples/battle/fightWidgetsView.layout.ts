/*
 * Puts the campaign and versus widgets, the trial boss info and the damage board into one battle
 * scene, to be seen together. The close button is pinned to the screen itself, outside the scene.
 */
import { button, layout, pinned, screen } from '#component/kit';
import { battleScene } from '#module/battle/scene/battleScene';
import { damageBoard, trialBossInfo } from '#module/battle/widgets/barLayouts';
import { campaignWidgets, versusWidgets } from '#module/battle/widgets/widgetLayouts';

export default layout(
  'gallery/prefabs/fightWidgetsView',
  screen([
    battleScene([
      ...campaignWidgets(),
      ...versusWidgets(),
      pinned(trialBossInfo(), { bottom: 220 }),
      pinned(damageBoard(), { bottom: 150 }),
    ]),
    pinned(button('btn_close', '离开', { skin: 'red' }), { bottom: 40 }),
  ]),
);
