/*
 * Builds the static node tree of the fruit game and passes it to `gameScreen`, which adds the
 * score, counters and start page. `ActView2017` finds these nodes by name, so a renamed node must
 * be renamed there too. One fruit spec serves both as the template of the fruit pool and as the
 * three upcoming fruits.
 */
import {
  bindComponent,
  component,
  label,
  layout,
  type NodeSpec,
  node,
  plainBackground,
  sprite,
  withComponents,
} from '#component/kit';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { gameScreen } from '../frame/gameScreen';

const ui = (name: string): string => `activity/ui/2017/${name}`;

/** Vertical position of the ground under the fruits. */
const GROUND_Y = -510;
/** Vertical position of the beam's upper edge. */
const BEAM_Y = 324;

/**
 * Both pictures start empty because `init` sets the skin and `show` picks the face.
 */
const fruit: NodeSpec = bindComponent(
  node('PrefabFruit', {}, [sprite('skin', ''), sprite('face', '', { anchor: [0.5, 0.736] })]),
  'ActView2017Fruit',
  { skin: 'GameSprite', face: 'GameSprite' },
);

const PENNANT_COUNT = 11;
const redLine = node('Line', { at: [0, 146] }, [
  withComponents(
    node(
      'pennants',
      {},
      Array.from({ length: PENNANT_COUNT }, (_, i) => {
        const ratio = (i + 0.5) / PENNANT_COUNT;
        // Spaces the pennants 56 pixels apart along a sagging curve: the first is at x = -280, y ≈
        // 9.7, the middle one (ratio 0.5) at x = 0, y = -1.
        const position: [number, number] = [616 * (ratio - 0.5), 12 - 52 * ratio * (1 - ratio)];
        // The anchor near the upper edge makes a pennant swing from its top when `Pennants`
        // changes its angle.
        return sprite(`pennant${i}`, ui(i % 2 ? 'pennant_white' : 'pennant_red'), {
          at: position,
          anchor: [0.5, 0.95],
        });
      }),
    ),
    component('Pennants'),
  ),
  sprite('wool', ui('wool')),
]);

/**
 * Copies the fruit under the names `next1` to `next3`, which `showNext` looks up; index 0 is the
 * held fruit.
 */
const queuedFruit = (i: number): NodeSpec => ({ ...fruit, name: `next${i + 1}` });

/**
 * Later nodes are drawn in front, so the beam covers the keeper's head but not the arms and the
 * held fruit. That is why `keeper` and `held` are separate nodes that `moveKeeper` shifts
 * together. `FruitContent`, `SpContent` and `damageLayer` share one origin, as `onMerge` uses the
 * same coordinates for the splash and the number.
 */
export default layout(
  'activity/prefabs/views/ActView2017',
  gameScreen(Code.HitWatermelon, {
    score: '当前分数',
    left: { caption: '结束倒计时', name: 'LabelTime', color: 0xc9f78a },
    right: { caption: '剩余水果', name: 'LabelCount' },
    scenery: [
      plainBackground(0x3aa9ee),
      sprite('orchard', ui('orchard')),
      redLine,
      sprite('dots', ui('dots'), { at: [0, 160], anchor: [0.5, 1] }),
      node('FruitContent', { at: [0, GROUND_Y] }, [fruit]),
      sprite('basket', ui('basket'), { at: [0, BEAM_Y], anchor: [0.5, 1] }),
      node('keeper', {}, [sprite('head', ui('keeper'), { at: [0, 376] })]),
      sprite('beam', ui('beam'), { at: [0, BEAM_Y + 3], anchor: [0.5, 1] }),
      node('held', {}, [queuedFruit(0), sprite('arms', ui('arms'), { at: [0, BEAM_Y - 44] })]),
      node('queue', { at: [0, BEAM_Y] }, [queuedFruit(1), queuedFruit(2)]),
      node('SpContent', { at: [0, GROUND_Y] }, [
        node('SpBoom', { components: [component('GameSpine', { source: 'activity/spine/ui_daxigua_1' })] }),
      ]),
      bindComponent(
        node('damageLayer', { at: [0, GROUND_Y] }, [
          label('number', '', { style: { size: 46, color: 0xfff6dc, outline: 6, outlineColor: 0x8e1b12 } }),
        ]),
        'ActView337DamageComp',
        { number: 'Node' },
      ),
      node('button_touch', { at: [0, -60], size: [720, 900] }),
    ],
    gameNodes: [],
  }),
);
