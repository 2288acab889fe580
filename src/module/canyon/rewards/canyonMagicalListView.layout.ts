import {
  bindComponent,
  celebrationBackdrop,
  cellGrid,
  component,
  effect,
  FILL_PARENT,
  frame,
  itemCell,
  label,
  layout,
  node,
  pinned,
  screen,
  tapLayer,
} from '#component/kit';

/** The item and its effects are all in the middle of the cell. */
const magicalCell = bindComponent(
  node('magical', { size: [126, 140] }, [
    itemCell('baseItemNode', { props: { touchEnable: true } }),
    ...['cxEff', 'xhEff', 'jsEff'].map((name) => node(name, { components: [component('GameSpine')] })),
  ]),
  'CanyonMagicalListItem',
  { baseItemNode: 'Node', cxEff: 'GameSpine', xhEff: 'GameSpine', jsEff: 'GameSpine' },
);

export default layout(
  'canyon/prefabs/view/canyon_magical_list_view',
  screen([
    celebrationBackdrop(200),
    tapLayer('touch'),
    effect('title_light', 'ui_hdxsb_02', { at: [0, 300] }, { defaultAnimation: 'ui_hdxsb_02' }),
    effect('title_effect', 'ui_hdxsb_01', { at: [0, 300] }, { defaultAnimation: 'ui_hdxsb_01' }),
    frame('band', 'scrim/band', { at: [0, -40], size: [720, 400] }, [cellGrid('magical_list', 376, magicalCell)]),
    label('hint', '点击空白区域关闭', {
      at: [0, -300],
      style: { size: 26, color: 0xdcebff, outline: 3, outlineColor: 0x1a1a4c },
    }),
    // Blocks touches, so that the player can't close the view before all items have appeared.
    pinned(node('block', { size: [720, 1280], components: [component('BlockInput')] }), FILL_PARENT),
  ]),
);
