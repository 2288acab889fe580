import {
  bindComponent,
  component,
  costButton,
  frame,
  hidden,
  itemCell,
  label,
  layout,
  type NodeSpec,
  node,
  sprite,
  TEXT_COLORS,
  type TextStyle,
  tapLayer,
  window,
} from '#component/kit';

const uiPath = (name: string) => `touchGold/ui/${name}`;

/** Outline colours of the dial's labels, from the lowest factor to the highest. */
const OUTLINE_COLORS = [undefined, 0x4a2089, 0x174a85, 0x235c1f];

/** Label for a factor on the dial. */
const factorLabel = (outlineColor: number | undefined, i: number): NodeSpec => {
  const angle = 67.5 - 45 * i;
  const [x, y] = [-Math.sin((angle * Math.PI) / 180) * 113, Math.cos((angle * Math.PI) / 180) * 113];
  const style: TextStyle = outlineColor ? { size: 27, color: 0xffffff, outline: 3.2, outlineColor } : { size: 27 };
  return label(`field${i}`, '', { at: [x, y], angle, style });
};

const foodScale = bindComponent(
  node('scale', { at: [0, -72] }, [
    node('post', { at: [0, 200] }, [
      node('load', {}, [
        sprite('pan', uiPath('pan'), { at: [0, 60] }),
        node('sitter', { at: [-4, -6] }, [sprite('corgi', uiPath('sitter'), { at: [-14, 160] })]),
      ]),
    ]),
    sprite('body', uiPath('scale'), { at: [0, 17] }),
    ...OUTLINE_COLORS.map(factorLabel),
    sprite('needle', uiPath('needle')),
    sprite('axle', uiPath('axle')),
  ]),
  'FoodScale',
  { load: 'Node', sitter: 'Node', needle: 'Node' },
);

/** Base of the scale. It contains the minimum amount of food, and a button that shows the chances. */
const scaleBase = node('foot', { at: [0, -153] }, [
  itemCell('base_item', { at: [-225, 0], width: 90, props: { touchEnable: true, isShowNumLabel: false } }),
  label('least', '至少可获得', { at: [-164, 21], align: 'left', style: { size: 23, color: TEXT_COLORS.lightSoft } }),
  label('itemNum', '', {
    at: [-165, -16],
    align: 'left',
    size: [210, 50],
    style: { size: 40, color: TEXT_COLORS.number },
  }),
  node('luck', { at: [156, 0], size: [220, 80], components: [component('GameButton')] }, [
    sprite('touchIcon', uiPath('luck'), { at: [-78, 0] }),
    label('chance', '( 概率暴击 )', { at: [30, 4], style: { size: 26, color: 0xfff777 } }),
  ]),
]);

const exchangeCounter = frame('counts', 'panel/biscuit', { at: [0, -277], size: [604, 48] }, [
  label('left_today', '今日剩余 ：', { at: [-278, 0], align: 'left', style: { size: 26, color: TEXT_COLORS.soft } }),
  label('numTimes', '', { at: [-142, 0], align: 'left', style: { size: 27, color: TEXT_COLORS.stress } }),
  label('reset', '每日0点重置兑换次数', { at: [280, 0], align: 'right', style: { size: 22, color: TEXT_COLORS.soft } }),
]);

export default layout(
  'touchGold/prefabs/touchGoldView',
  window({ title: '兑换狗粮', size: [680, 956] }, [
    sprite('land', uiPath('land'), { at: [0, 110] }),
    sprite('buyer', uiPath('buyer'), { at: [-256, -34] }),
    sprite('eater', uiPath('eater'), { at: [254, -34] }),
    foodScale,
    scaleBase,
    exchangeCounter,
    costButton('freeBtn', '免费', { at: [-229, -373], size: [148, 114], skin: 'green' }),
    costButton('tenBtn', '兑换10次', { at: [0, -373], size: [286, 114] }),
    costButton('oneBtn', '兑换', { at: [229, -373], size: [148, 114], skin: 'blue' }),
    hidden(tapLayer('skip')),
  ]),
);
