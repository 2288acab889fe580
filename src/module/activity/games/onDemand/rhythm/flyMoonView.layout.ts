import {
  bindComponent,
  characterModel,
  component,
  hidden,
  label,
  layout,
  type NodeSpec,
  node,
  pinned,
  plainBackground,
  sprite,
  withComponents,
} from '#component/kit';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { gameScreen } from '../frame/gameScreen';

const ui = (name: string): string => `activity/ui/17/${name}`;

/** A singer of the choir. `direction` 1 lets the singer look to the right, -1 to the left. */
const singer = (name: string, x: number, direction: 1 | -1): NodeSpec =>
  node(`${name}_place`, { at: [x, -228], scale: [0.96 * direction, 0.96] }, [
    sprite('shadow', 'shadow'),
    bindComponent(
      node(name, {}, [sprite('body', ui(name), { at: [0, 70] }), sprite('head', ui(`${name}_head`), { at: [0, 128] })]),
      'Singer',
      { head: 'Node' },
    ),
  ]);

/** Button for one of the two voices, large enough for a thumb. */
const voiceButton = (i: 1 | 2, caption: string, key: string, outlineColor: number): NodeSpec =>
  pinned(
    withComponents(
      node(`btn_${i}`, { size: [232, 232] }, [
        sprite('face', ui(`voice${i}`)),
        label('word', caption, { at: [0, -50], style: { size: 50, color: 0xffffff, outline: 6, outlineColor } }),
        hidden(label('key', key, { at: [0, -96], style: { size: 24, color: 0xffffff, outline: 4, outlineColor } })),
      ]),
      component('GameButton', { countsEveryTap: true, PressSound: '' }),
    ),
    { bottom: 38, ...(i === 1 ? { left: 20 } : { right: 20 }) },
  );

const verdictEffect = (name: string): NodeSpec =>
  node(name, { at: [0, -206], components: [component('GameSpine', { source: 'activity/spine/ui_ymbd_pingjia' })] });

export default layout(
  'activity/prefabs/views/flyMoonView',
  gameScreen(Code.FairyFlying, {
    score: '分数',
    left: { caption: '连击', name: 'comboLb' },
    right: { caption: '剩余次数', name: 'timesLb', color: 0xc9f78a },
    scenery: [
      plainBackground(0x16205c),
      sprite('clearing', ui('clearing')),
      sprite('moonlight', ui('moonlight'), { at: [0, 230] }),
      node('moon', { at: [0, 230] }, [
        sprite('moon1', ui('moon1')),
        hidden(sprite('moon2', ui('moon2'))),
        hidden(sprite('moon3', ui('moon3'))),
      ]),
      sprite('runWayNode', ui('runway'), { anchor: [0.5, 1] }),
      sprite('cloud', ui('cloud'), { at: [0, 16] }),
      characterModel('MainSpine', 'poodle_rose', { at: [0, 32], scale: 0.64 }),
      singer('husky', -246, 1),
      singer('collie', 246, -1),
      sprite('posClick', ui('ring'), { at: [0, -304] }),
    ],
    gameNodes: [
      hidden(sprite('wave', ui('wave'), { at: [0, -304] })),
      node('bulletLayer', {}, [
        bindComponent(node('flyBulletNode', { at: [-3000, 0] }, [sprite('icon', '')]), 'flyMoonBullet', {
          icon: 'GameSprite',
        }),
      ]),
      ...['popShine_miss', 'popShine_good', 'popShine_prefect'].map(verdictEffect),
      voiceButton(1, '汪!', 'F', 0x8a1e14),
      voiceButton(2, '嗷~', 'J', 0x174a85),
    ],
  }),
);
