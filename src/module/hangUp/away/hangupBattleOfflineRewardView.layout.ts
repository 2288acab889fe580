/*
 * Builds the node tree of the offline reward view: the road with ball, rider and soldiers, and the
 * title, progress path, rewards and button around it. HangupBattleOfflineRewardView and MarchRide
 * find these nodes by name, so a name changed here has to change there too. The groups aren't
 * hidden here, because updateView does that before each ride.
 */
import {
  button,
  characterModel,
  component,
  FILL_PARENT,
  frame,
  hidden,
  label,
  layout,
  type NodeSpec,
  node,
  nodeRef,
  pinned,
  screen,
  scrollerList,
  sprite,
  TEXT_COLORS,
  tapLayer,
  withComponents,
} from '#component/kit';
import { MODEL_QUALITY } from '#extension/component/modelEnums';
import { flyingRewardRow } from '../result/flyingRewardRow';

/** Position at which the ball touches the road. */
const BALL_POSITION: [number, number] = [-104, -132];

/**
 * `side` is 1 for the right ear and -1 for the left. It mirrors both place and picture: -1 gives x
 * -206 with scale 1.1, and 1 gives x 206 with scale -1.1.
 */
const ear = (side: 1 | -1): NodeSpec =>
  withComponents(
    sprite('ear', 'window/ear', { at: [206 * side, 62], scale: [-1.1 * side, 1.1] }),
    component('PopUpAnimation'),
  );

const title = node('gp_top', { at: [0, 528] }, [
  ear(-1),
  ear(1),
  sprite('ribbon', 'hangup/ui/away/title'),
  label('lb_desc2', '', {
    at: [0, 8],
    size: [400, 66],
    style: { size: 46, color: 0xffffff, outline: 5, outlineColor: 0x6e1710 },
  }),
]);

/**
 * showProgress looks up each print by its name, so the names must be unique in the view. There are
 * as many prints as soldiers, so each hit lights one more.
 */
const pawPrint = (i: number): NodeSpec =>
  sprite(`print${i}`, 'hangup/ui/lxcg_img_gqdian', { at: [39 * i, i % 2 ? -9 : 9] });

const progressPath = node('gp_mid', { at: [0, -232] }, [
  frame('way', 'pill/cocoa', { size: [660, 76] }),
  label('lb_level1', '', { at: [-244, 3], size: [140, 40], style: { size: 27, color: TEXT_COLORS.lightSoft } }),
  node('poList', { at: [-156, 3] }, [0, 1, 2, 3, 4, 5, 6, 7].map(pawPrint)),
  frame('goal', 'pill/gold', { at: [236, 0], size: [190, 94] }, [
    label('lb_level2', '', {
      at: [0, 3],
      size: [160, 48],
      style: { size: 32, color: 0xffffff, outline: 4, outlineColor: 0x8a3d0c },
    }),
  ]),
]);

/** A soldier in the marshal's way. After the ball has thrown a soldier aside, its node is used for a later soldier. */
const soldier = (i: number): NodeSpec =>
  node(`creep${i}`, { active: false }, [
    characterModel('soldier', `XB_0${1 + (i % 2)}`, {
      scale: [-0.34, 0.34],
      at: [0, -78],
      props: { qualityLevel: MODEL_QUALITY.LOW },
    }),
  ]);

const rewards = frame('gp_reward', 'panel/sheet', { at: [0, -392], size: [664, 226] }, [
  scrollerList('ScrollView_reward', {
    at: [0, 3],
    size: [680, 224],
    scale: 0.93,
    gap: 12,
    props: { autoFitCenter: true, needPlayAnimation: false },
    item: flyingRewardRow({ height: 76 }, true),
  }),
]);

/**
 * `creeps` shares the ball's position, so MarchCreeps calculates relative to the ball: its HIT_X
 * of 150 lies at -104 + 150 = 46, close to the flash at 50. Six nodes are enough for eight
 * soldiers, because a soldier is gone after (560 - 150) / 640 + 0.75 = 1.39 seconds and its node
 * is needed again after 6 * 0.36 = 2.16 seconds.
 */
export default layout(
  'hangup/prefabs/view/hangupBattleOfflineRewardView',
  screen([
    pinned(sprite('road', 'hangup/ui/away/road', { size: [720, 1280] }), FILL_PARENT),
    node('effect5', { components: [component('GameSpine')] }),
    node('effect3', { at: BALL_POSITION, components: [component('GameSpine')] }),
    characterModel('rider', 'summoner_marshal', { at: [-108, 122], scale: 0.5 }),
    node(
      'creeps',
      { at: BALL_POSITION, components: [component('MarchCreeps', { light: nodeRef('hit') })] },
      [0, 1, 2, 3, 4, 5].map(soldier),
    ),
    hidden(sprite('hit', 'hangup/ui/away/hit', { at: [50, 34] })),
    node('effect2', { components: [component('GameSpine')] }),
    tapLayer('skip'),
    label('hint', '点击跳过', {
      at: [0, -542],
      style: { size: 26, color: TEXT_COLORS.light, outline: 3.4, outlineColor: 0x235c1f },
    }),
    title,
    progressPath,
    rewards,
    withComponents(
      node('gp_bottom', { at: [0, -566] }, [button('blueButton', '我知道了', { size: [340, 100] })]),
      component('PopUpAnimation', { delay: 0.3 }),
    ),
  ]),
);
