import { label } from '#component/kit/basics';
import { layout, node, nodeRef, part, partRef } from '#engine/layout/kit';

const name = 'ui_zhanlitisheng_1_02';
const rim = { color: 0xffffff, outline: 5, outlineColor: 0x6e1710 } as const;

export default layout(
  'resources/prefabs/view/common/fightUpEffect',
  node(
    'fightUpEffect',
    {
      at: [0, 220],
      size: [460, 200],
      parts: [
        part('FightUpEffect', {
          plate: partRef('GameSpine', 'plate'),
          fightUpGroup: nodeRef('fightUpGroup'),
          changeFightNum: partRef('Label', 'changeFightNum'),
          totalFightNum: partRef('MathLabel', 'totalFightNum'),
        }),
      ],
    },
    [
      node('plate', { parts: [part('GameSpine', { source: `resources/spine/newui/${name}/${name}` })] }),
      node('fightUpGroup', {}, [
        node('totalFightNum', {
          at: [0, -2],
          parts: [part('MathLabel', { fontSize: 48, color: 0xfff2a6, outlineWidth: 5, outlineColor: 0x6e1710 })],
        }),
        label('changeFightNum', '', { at: [0, -74], style: { ...rim, size: 36 } }),
      ]),
    ],
  ),
);
