/*
 * Lays out the victory screen after a boss: a scene, a panel with the rewards, a button for
 * statistics and a line of text. All but the backdrop hangs under `shaken`, so whatever moves that
 * node leaves the backdrop in place. The reward rows don't react to taps, because
 * `flyingRewardRow` is called without its second argument. `lb_cd` starts empty and shows nothing
 * until it is given a text.
 */
import { button, celebrationBackdrop, frame, label, layout, list, node, screen } from '#component/kit';
import { groupHeading, resultPicture, victoryScene } from '../../battle/result/victoryScene';
import { flyingRewardRow } from './flyingRewardRow';

export default layout(
  'hangup/prefabs/view/hangup_battle_result_view',
  screen([
    celebrationBackdrop(340),
    node('shaken', {}, [
      victoryScene('ui_shengli_1', 'img2', 'img1'),
      frame('gp_reward', 'panel/sheet', { at: [0, -152], size: [660, 278], anchor: [0.5, 1] }, [
        groupHeading('通关BOSS关卡获得如下奖励', -2, resultPicture('ribbon')),
        list('ScrollView_reward', {
          at: [0, -152],
          type: 'vertical',
          gap: 12,
          item: flyingRewardRow({ height: 360, delay: 0.2 }),
        }),
      ]),
      button('btn_statistics', '数据', { at: [-262, -516], size: [150, 80], skin: 'blue' }),
      label('lb_cd', '', {
        at: [0, -606],
        size: [400, 36],
        style: { size: 26, color: 0xdcebff, outline: 3, outlineColor: 0x1a1a4c },
      }),
    ]),
  ]),
);
