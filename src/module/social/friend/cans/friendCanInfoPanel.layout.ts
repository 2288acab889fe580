import {
  button,
  component,
  cornerTitle,
  costButton,
  FILL_TO_TOP,
  frame,
  heroModel,
  iconButton,
  label,
  layout,
  type NodeSpec,
  node,
  nodeRef,
  pinned,
  pinnedToScreen,
  playerHead,
  rewardList,
  row,
  scaledWithHeight,
  screen,
  sheet,
  sprite,
  TEXT_COLORS,
  withComponents,
} from '#component/kit';

/** Height of the panel below the scene. */
const PANEL_HEIGHT = 580;
/** Height of the scene on the shortest screens. */
const MIN_SCENE_HEIGHT = 1280 - PANEL_HEIGHT;

/** Enlarges a part of the scene on tall screens. The lowest 100 pixels of this part are hidden behind the panel. */
const enlargedOnTallScreens = (name: string, child: NodeSpec, maxScale: number): NodeSpec =>
  pinned(
    scaledWithHeight(
      node(name, { size: [720, 800], anchor: [0.5, 0] }, [{ ...child, at: [0, 400] }]),
      MIN_SCENE_HEIGHT,
      maxScale,
    ),
    {
      bottom: -100,
    },
  );

/** Lower edge of the can's opening, relative to the middle of the scene. */
const CAN_FLOOR = -110;

/**
 * Vertical positions of the guards. The first guard runs on the rolled-up lid, and the last one stands on top of the
 * others.
 */
const GUARD_HEIGHTS = [CAN_FLOOR + 96, CAN_FLOOR, CAN_FLOOR - 6, CAN_FLOOR, CAN_FLOOR + 128];
const guard = (i: number): NodeSpec =>
  withComponents(
    node(`guard${i}`, { at: [60 * i, GUARD_HEIGHTS[i]] }, [heroModel(`hero${i}`, { scale: 0.36 }, true)]),
    component('SwayAnimation', { angle: 3, seconds: 2, timeOffset: i * 0.3 }),
  );

/**
 * The guards inside the can, in drawing order from back to front. Guard 0 is added later, in front of the rolled-up
 * lid.
 */
const guards = node('gp_heros', {}, [guard(4), guard(2), guard(1), guard(3)]);

const smell = (x: number, i: number): NodeSpec =>
  withComponents(
    sprite(`smell${i}`, 'friend/ui/smell', { at: [x, 36 + 14 * (i % 2)] }),
    component('SwayAnimation', { x: 5, y: 8, seconds: 3, timeOffset: i }),
  );

const canScene = withComponents(
  node('scene', { size: [720, 800] }, [
    node('gp_formation', {}, [
      ...[-240, -170, -110].map(smell),
      sprite('tin', 'friend/ui/tin', { at: [0, -160] }),
      node('lid', { at: [360, -78], size: [530, 150], anchor: [1, 0.5], components: [component('Mask')] }, [
        sprite('lid_picture', 'friend/ui/lid', { at: [-360, 0] }),
      ]),
      guards,
      node('roll', { at: [0, CAN_FLOOR + 2] }, [
        sprite('roll_picture', 'friend/ui/roll', { at: [0, 36] }),
        sprite('key', 'friend/ui/key'),
      ]),
      guard(0),
    ]),
    label('lb_canName', '', {
      at: [124, -212],
      size: [300, 60],
      style: { size: 45, color: 0xfff6d8, outline: 5, outlineColor: 0x6e1710 },
    }),
    node('gp_empty', {}, []),
  ]),
  component('CanScene', {
    lid: nodeRef('lid'),
    roll: nodeRef('roll'),
    key: nodeRef('key'),
    guards: [0, 1, 2, 3, 4].map((i) => nodeRef(`guard${i}`)),
  }),
);

const remainingTime = frame('time', 'pill/cocoa', { size: [270, 94] }, [
  label('lb_timeTip', '收获奖励剩余时间:', { at: [0, 20], style: { size: 23, color: TEXT_COLORS.lightSoft } }),
  label('lb_needTime', '', { at: [0, -16], style: { size: 40, color: TEXT_COLORS.number } }),
]);

const occupierInfo = node('holder', { at: [0, 196], size: [640, 118] }, [
  frame('gp_master', 'panel/card', { size: [640, 118] }, [
    label('lb_name', '', { at: [-196, 22], align: 'left', size: [270, 38], style: { size: 28 } }),
    row('power_line', { at: [-196, -18], anchor: [0, 0.5], gap: 18 }, [
      label('lb_level', '', { style: { size: 23, color: TEXT_COLORS.stress } }),
      label('lb_fightCap', '', { style: { size: 23, color: TEXT_COLORS.soft } }),
    ]),
    // `playerHead` must come after the label `lb_level`, because `playerHead` contains another node of that name and
    // the view uses the first one.
    playerHead('playerHead', { at: [-258, 3], scale: 0.88 }),
    frame('holder_tag', 'pill/red', { at: [228, 2], size: [120, 46] }, [
      label('lb_holder', '占领者', { at: [0, 2], style: { size: 24, color: TEXT_COLORS.number } }),
    ]),
  ]),
  node('gp_nobody', {}, [
    label('lb_nobody', '还没有人占领，快来尝尝鲜！', { style: { size: 27, color: TEXT_COLORS.stress } }),
  ]),
]);

const possibleRewards = sheet({ at: [0, 12], size: [640, 178], background: 'biscuit' }, [
  label('lb_prizes', '概率获得以下奖励', { at: [0, 66], style: { size: 23, color: TEXT_COLORS.soft } }),
  rewardList('gp_rewards', { at: [0, -20] }),
]);

export default layout(
  'friend/prefabs/friendCanInfoPanel',
  screen([
    pinned(
      node('picnic', { size: [720, MIN_SCENE_HEIGHT] }, [
        enlargedOnTallScreens(
          'meadow',
          pinned(sprite('picnic_picture', 'friend/ui/picnic', { size: [720, 800] }), FILL_TO_TOP),
          1.58,
        ),
        enlargedOnTallScreens('stage', canScene, 1.1),
      ]),
      { top: 0, bottom: PANEL_HEIGHT },
    ),
    pinnedToScreen(
      frame('lower', 'window/teal', { size: [744, 620] }, [
        pinned(
          node('lower_parts', { size: [744, 620] }, [
            occupierInfo,
            label('lb_hint', '占领罐头至倒计时结束，可获得丰厚奖励！', {
              at: [0, 118],
              style: { size: 24, color: TEXT_COLORS.stress },
            }),
            possibleRewards,
            button('btn_capture', '立即占领', { at: [0, -146], size: [380, 110], skin: 'purple' }),
            button('btn_giveup', '不要它了', { at: [-164, -146], size: [240, 96], skin: 'blue' }),
            costButton('btn_speedUp', '立即领取', { at: [130, -146], size: [300, 114] }),
          ]),
          { top: 0 },
        ),
      ]),
      { bottom: PANEL_HEIGHT - 620 },
    ),
    pinned(remainingTime, { top: 162, left: 22 }),
    cornerTitle('抢罐头'),
    pinned(iconButton('btn_close', 'btn/close'), { top: 10, right: 16 }),
  ]),
);
