import { bindComponent, component, label, layout, type NodeSpec, node, sprite, withComponents } from '#component/kit';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { gameScreen } from '../frame/gameScreen';

const ui = (name: string): string => `activity/ui/2017/${name}`;

/** Vertical positions of the ground under the fruits and of the beam's upper edge. */
const GROUND = -510;
const BEAM = 324;

const fruit: NodeSpec = bindComponent(
  node('PrefabFruit', {}, [sprite('skin', ''), sprite('face', '', { anchor: [0.5, 0.736] })]),
  'ActView2017Fruit',
  { skin: 'GameSprite', face: 'GameSprite' },
);

const PENNANTS = 11;
const line = node('Line', { at: [0, 146] }, [
  withComponents(
    node(
      'pennants',
      {},
      Array.from({ length: PENNANTS }, (_, i) => {
        const share = (i + 0.5) / PENNANTS;
        const place: [number, number] = [616 * (share - 0.5), 12 - 52 * share * (1 - share)];
        return sprite(`pennant${i}`, ui(i % 2 ? 'pennant_white' : 'pennant_red'), { at: place, anchor: [0.5, 0.95] });
      }),
    ),
    component('Pennants'),
  ),
  sprite('wool', ui('wool')),
]);

const queued = (i: number): NodeSpec => ({ ...fruit, name: `next${i + 1}` });

export default layout(
  'activity/prefabs/views/ActView2017',
  gameScreen(Code.HitWatermelon, {
    score: '当前分数',
    left: { caption: '结束倒计时', name: 'LabelTime', color: 0xc9f78a },
    right: { caption: '剩余水果', name: 'LabelCount' },
    place: [
      sprite('orchard', ui('orchard')),
      line,
      sprite('dots', ui('dots'), { at: [0, 160], anchor: [0.5, 1] }),
      node('FruitContent', { at: [0, GROUND] }, [fruit]),
      sprite('basket', ui('basket'), { at: [0, BEAM], anchor: [0.5, 1] }),
      node('keeper', {}, [sprite('head', ui('keeper'), { at: [0, 376] })]),
      sprite('beam', ui('beam'), { at: [0, BEAM + 3], anchor: [0.5, 1] }),
      node('held', {}, [queued(0), sprite('arms', ui('arms'), { at: [0, BEAM - 44] })]),
      node('queue', { at: [0, BEAM] }, [queued(1), queued(2)]),
      node('SpContent', { at: [0, GROUND] }, [
        node('SpBoom', { components: [component('GameSpine', { source: 'activity/spine/ui_daxigua_1' })] }),
      ]),
      bindComponent(
        node('damageLayer', { at: [0, GROUND] }, [
          label('number', '', { style: { size: 46, color: 0xfff6dc, outline: 6, outlineColor: 0x8e1b12 } }),
        ]),
        'ActView337DamageComp',
        { number: 'Node' },
      ),
      node('button_touch', { at: [0, -60], size: [720, 900] }),
    ],
    play: [],
  }),
);
