import { figure, label, type NodeSpec, node, pinned, sprite, type TextStyle } from '#component/kit';

const picture = (name: string) => `login/ui/login/${name}`;

/** A dog with its shadow. `groundY` is the height at which it stands. */
function dog(model: string, x: number, feet: number, scale: number): NodeSpec {
  return node(model, { at: [x, feet], scale }, [
    sprite('shadow', picture('shadow'), { scale: 1.4 }),
    figure('figure', model),
  ]);
}

/**
 * Background of the login screen: the dogs on a meadow in the morning. Aligned to the lower edge; tall screens show
 * more sky.
 */
export const loginBackground = (): NodeSpec[] => [
  pinned(sprite('sky', picture('sky'), { size: [720, 900] }), { top: 0, bottom: 380 }),
  pinned(sprite('land', picture('back'), { size: [720, 1160] }), { bottom: 380 }),
  pinned(
    node('scene', { size: [720, 1280] }, [
      sprite('banner_left', picture('banner'), { at: [-200, 20] }),
      sprite('banner_right', picture('banner'), { at: [200, 20] }),
      sprite('meadow', picture('front'), { at: [0, -362] }),
      node('pack', {}, [
        dog('samoyed_snowball', -275, -130, 0.42),
        dog('shiba_flame', -125, -130, 0.44),
        dog('collie_star', 127, -130, 0.44),
        dog('dalmatian_night', 285, -130, 0.42),
        // The home screen starts with these three.
        dog('retriever_guard', -222, -270, 0.54),
        dog('husky_page', 225, -270, 0.54),
        dog('summoner_marshal', 0, -308, 0.56),
      ]),
    ]),
    { bottom: 0 },
  ),
];

const small: TextStyle = { size: 20, color: 0x3d5f5d, lineHeight: 29 };

/** Health notice that players must see by law before they play. */
export const healthNotice = (): NodeSpec =>
  pinned(
    node('health', { size: [720, 128] }, [
      sprite('mist', picture('mist'), { size: [720, 128] }),
      label('tipText2_1', '健康游戏公告', { at: [0, 26], style: { ...small, size: 22 } }),
      label(
        'tipText2',
        '抵制不良游戏，拒绝盗版游戏。注意自我保护，谨防受骗上当。\n适度游戏益脑，沉迷游戏伤身。合理安排时间，享受健康生活。',
        { at: [0, -20], style: small },
      ),
    ]),
    { bottom: 0 },
  );

const outlined: TextStyle = { size: 22, color: 0xfff8e2, outline: 3.8 };

/** Loading bar. `movingNodes` move along it. */
export function loadingBar(width: number, ...runners: NodeSpec[]): NodeSpec {
  const height = 30;
  const trough = sprite('trough', picture('trough'), { size: [width, height] }, { type: 'sliced' });
  const filling = sprite(
    'bar',
    picture('filling'),
    { at: [3 - width / 2, 0], size: [width - 6, height - 6], anchor: [0, 0.5] },
    { type: 'sliced' },
  );
  return pinned(
    node('loadingBarInfo', { size: [width, 110] }, [
      trough,
      filling,
      label('percentText', '', { style: { ...outlined, outline: 3 } }),
      label('tipText', '', { at: [0, -42], size: [680, 36], style: { ...outlined, size: 24 } }),
      ...runners,
    ]),
    { bottom: 150 },
  );
}
