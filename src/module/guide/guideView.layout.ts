/*
 * Lays out the screen of the guide as a tree of nodes: a shell stretched over the whole view, the
 * watchman with his speech, the nodes that move with the light, and a skip button in the safe
 * area. `GuideLight` sits on the shell and gets references to `spot` and `lamp`, which are
 * declared in the constants above the layout. Renaming either node therefore means changing its
 * `nodeRef` as well.
 */
import {
  bindComponent,
  component,
  effect,
  FILL_PARENT,
  frame,
  hidden,
  label,
  layout,
  node,
  nodeRef,
  pinned,
  richText,
  screen,
  sprite,
  TEXT_COLORS,
  withComponents,
} from '#component/kit';

/**
 * `name` only names the node. Both rings share one effect and one default animation, so they look
 * alike but can still be addressed separately.
 */
const pulsingRings = (name: string) => effect(name, 'common_zhiyinquan', {}, { defaultAnimation: 'common_zhiyinquan' });

/** A part of the watchman. All his pictures have the same centre. */
const watchmanPart = (name: string) => sprite(name, `guide/ui/watchman_${name}`, { at: [0, 230] });

/**
 * The keys of the last argument repeat the names of the nodes inside `tips1`, so a node and its
 * key have to be renamed together.
 */
const speechBubble = bindComponent(
  node('tips1', {}, [
    frame('bubble', 'bubble/call', { size: [180, 68] }),
    label('lb_tip1', '', { at: [0, 7], style: { size: 32, color: 0xfff777, outline: 2, outlineColor: 0x030200 } }),
  ]),
  'GuideTips1',
  { lb_tip1: 'Label', bubble: 'Node' },
);

/** Nodes that move with the light. */
const lightNodes = node('spot', {}, [
  pulsingRings('node_guangquan'),
  speechBubble,
  node('node_shouzhi', {}, [pulsingRings('node_guangquan2'), sprite('finger', 'guide/ui/finger')]),
]);

/** The watchman and his speech bubble. The watchman stands on the lower edge of the bubble. */
const watchmanSpeech = node('shell', {}, [
  frame('talk_bg', 'guide/ui/speech', { at: [0, 72], size: [672, 160] }),
  richText('lb_talk', 0, { anchor: [0, 0.5], at: [-48, 75], style: { fontSize: 33, lineHeight: 50 } }),
  node('fig', { at: [-200, 0] }, [
    watchmanPart('body'),
    watchmanPart('head'),
    sprite('lamp', 'guide/ui/lamp', { at: [165, 228] }),
    watchmanPart('arm'),
  ]),
]);

export default layout(
  'guide/prefabs/guide_view',
  screen([
    pinned(
      withComponents(
        node('bg_shell', { size: [720, 1280] }),
        component('GuideLight', { spot: nodeRef('spot'), lamp: nodeRef('lamp') }),
      ),
      FILL_PARENT,
    ),
    hidden(frame('node_touch_debug', 'item_frame/chosen', { size: [100, 100] })),
    watchmanSpeech,
    lightNodes,
    pinned(
      withComponents(
        frame('skip_btn', 'guide/ui/skip', { size: [132, 56] }, [
          label('skip_text', '跳过>>', { at: [0, 1], style: { size: 27, color: TEXT_COLORS.light } }),
        ]),
        component('GameButton'),
      ),
      { top: 86, right: 14, isInSafeArea: true },
    ),
  ]),
);
