import {
  bindComponent,
  component,
  frame,
  hidden,
  label,
  layout,
  node,
  screen,
  scroller,
  sprite,
  TEXT_COLORS,
  withComponents,
} from '#component/kit';

const earSprite = (side: 1 | -1) => sprite('ear', 'word/ear', { at: [side * 148, 346], scale: [-side, 1] });

const featureIcon = node('gp_fly', { size: [160, 160] }, [
  sprite('ground', 'item_frame/common_img_newpinzhikuang_4', { size: [150, 150] }),
  sprite('picture', '', { size: [112, 112] }),
]);

const featureList = node('gp_center', { at: [-320, 0], size: [640, 200], anchor: [0, 0.5] });

/** Cloth that covers the features until a pup pulls it off and gets tangled in it. */
const coveringCloth = bindComponent(
  node('veil', {}, [
    sprite('cloth', 'unveiling/fold', { size: [720, 306] }, { type: 'tiled' }),
    sprite('runner', 'unveiling/runner', { at: [284, -96] }),
  ]),
  'SlideOffScreen',
  {},
);
const tangledPup = withComponents(
  sprite('tangled', 'unveiling/tangled', { at: [284, 146], anchor: [0.5, 0] }),
  component('PopUpAnimation', { delay: 0.3, depth: -30 }),
);

export default layout(
  'resources/prefabs/view/common/moduleOpenView',
  screen([
    // One node for the whole content, so that it opens as a whole.
    node('content', { size: [720, 1280] }, [
      sprite('rays', 'joy/rays', { at: [0, 200], scale: 0.8, angle: 4.5, color: 0xcdebff }),
      earSprite(-1),
      earSprite(1),
      sprite('lb_title', 'word/new_feature', { at: [0, 260] }),
      frame('band', 'scrim/band', { size: [720, 300] }, [
        scroller('sl_content', { at: [0, 32], size: [640, 200], isSideways: true }, featureList),
        frame('img_descBg', 'pill/dark', { at: [0, -106], size: [640, 56] }, [
          label('lb_desc', '', { size: [600, 48], style: { size: 28, color: TEXT_COLORS.number } }),
        ]),
        hidden(featureIcon),
      ]),
      label('hint', '点击任意地方关闭', { at: [0, -210], style: { color: TEXT_COLORS.lightSoft, outline: 3 } }),
      tangledPup,
      coveringCloth,
    ]),
  ]),
);
