import { characterModel, frame, label, type NodeSpec, node, pinned, sprite } from '#component/kit';
import { ROLE_ACTION } from '#extension/component/modelEnums';
import { battleBackground } from '../../common/field/backgroundLayout';

const BAR_WIDTH = 480;
const OUTLINED_STYLE = { color: 0xfff8e2, outline: 3.8 };

/** Layout of the loading scene: a running dog and a progress bar. Controlled by `BattleLoading`. */
export const battleLoadingScene = (name = 'loading'): NodeSpec =>
  node(name, { size: [720, 1280] }, [
    battleBackground(),
    node('runner', { at: [0, -90], scale: 0.6 }, [
      sprite('shadow', 'shadow', { scale: 1.5 }),
      characterModel('figure', 'corgi_rookie', { action: ROLE_ACTION.PB }),
    ]),
    pinned(
      node('loadingBarInfo', { size: [BAR_WIDTH, 110] }, [
        frame('trough', 'bar/trough', { size: [BAR_WIDTH, 30] }),
        frame('bar', 'bar/gold', { at: [3 - BAR_WIDTH / 2, 0], size: [BAR_WIDTH - 6, 24], anchor: [0, 0.5] }),
        label('percentText', '', { style: { ...OUTLINED_STYLE, size: 22, outline: 3 } }),
        label('tipText', '', { at: [0, -44], size: [680, 36], style: { ...OUTLINED_STYLE, size: 25 } }),
      ]),
      { bottom: 330 },
    ),
  ]);
