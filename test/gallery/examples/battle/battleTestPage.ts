import {
  bindComponent,
  button,
  checkBox,
  commonButton,
  component,
  componentRef,
  editBox,
  FILL_PARENT,
  frame,
  itemCell,
  label,
  type NodeSpec,
  node,
  nodeRef,
  type Props,
  pinned,
  scrollerList,
  sprite,
  TEXT_COLORS,
  withComponents,
} from '#component/kit';
import type { ComponentTypes } from '#engine/layout/ComponentTypes';
import { battleScene } from '#module/battle/scene/battleScene';

/** An edit box with a caption above it. `position` is the centre of the box. */
export const captionedInput = (
  name: string,
  caption: string,
  position: [x: number, y: number],
  width: number,
  props?: Props<ComponentTypes['EditBox']>,
): NodeSpec[] => [
  label(`${name}_caption`, caption, {
    at: [position[0] - width / 2 + 6, position[1] + 40],
    align: 'left',
    style: { size: 20, color: TEXT_COLORS.soft },
  }),
  editBox(name, { at: position, size: [width, 50], props }),
];

const speedRow = (position: [x: number, y: number]): NodeSpec => {
  const slider = node('rateSlider', { at: [-100, 0], size: [260, 50] }, [
    frame('track', 'panel/value', { size: [260, 20] }),
    sprite('handle', 'bar/level_ours'),
  ]);
  const row = node('speed', { at: position }, [
    editBox('rateText', { at: [-298, 0], size: [82, 50], align: 'center' }),
    withComponents(slider, component('Slider', { handle: nodeRef('handle') })),
    commonButton('pauseBtn', '暂停', { at: [110, 0], size: [110, 50], skin: 'brown' }),
    button('stepBtn', '下一帧', { at: [226, 0], size: [110, 50], skin: 'brown' }),
  ]);
  const fields = {
    rateText: 'EditBox',
    rateSlider: 'Slider',
    pauseBtn: 'CommonButtonComponent',
    stepBtn: 'GameButton',
  } as const;
  return bindComponent(row, 'FightSpeed', fields);
};

/** References to the components that all battle test pages have, by field name. */
export const SHARED_FIELDS = {
  render: componentRef('BattleHUD', 'battle_scene'),
  heroes: componentRef('ScrollerListComponent', 'heroes'),
  speed: componentRef('FightSpeed', 'speed'),
  replace: componentRef('Toggle', 'replace'),
  log_label: componentRef('Label', 'log_label'),
};

/**
 * Layout of a battle test page: a fight, a list of heroes above it, and below it a panel with `inputs` and the controls
 * that all these pages have.
 */
export const battleTestPage = (inputs: NodeSpec[]): NodeSpec =>
  pinned(
    node('bench', { size: [720, 1280] }, [
      battleScene([]),
      pinned(
        scrollerList('heroes', {
          size: [720, 92],
          type: 'horizontal',
          gap: 6,
          padding: [10, 0],
          item: itemCell('hero', { width: 80, props: { isShowNumLabel: false } }),
        }),
        { top: 8 },
      ),
      pinned(label('log_label', '', { size: [700, 40], style: { size: 24, color: TEXT_COLORS.light, outline: 3.5 } }), {
        top: 108,
      }),
      pinned(
        frame('panel', 'panel/biscuit', { size: [740, 280] }, [
          ...inputs,
          checkBox('replace', '每次复原', { at: [242, -24] }),
          speedRow([0, -92]),
        ]),
        { bottom: -12 },
      ),
    ]),
    FILL_PARENT,
  );
