/*
 * Lays out the effect for a change of strength: an animated plate with the new total and, below
 * it, the change.
 */
import { bindComponent, component, effect, label, layout, node } from '#component/kit';

const OUTLINED_TEXT = { color: 0xffffff, outline: 5, outlineColor: 0x6e1710 } as const;
const totalLabel = component('MathLabel', { fontSize: 48, color: 0xfff2a6, outlineWidth: 5, outlineColor: 0x6e1710 });

/**
 * The keys of the last argument are both fields of `FightUpEffect` and names of nodes here. Its
 * animation doesn't start unless all four are set.
 */
export default layout(
  'resources/prefabs/view/common/fightUpEffect',
  bindComponent(
    node('fightUpEffect', { size: [460, 200] }, [
      effect('plate', 'ui_zhanlitisheng_1_02'),
      node('fightUpGroup', {}, [
        node('totalFightNum', { at: [0, -2], components: [totalLabel] }),
        label('changeFightNum', '', { at: [0, -74], style: { ...OUTLINED_TEXT, size: 36 } }),
      ]),
    ]),
    'FightUpEffect',
    { plate: 'GameSpine', fightUpGroup: 'Node', changeFightNum: 'Label', totalFightNum: 'MathLabel' },
  ),
);
