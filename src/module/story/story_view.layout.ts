/*
 * Describes the node tree of the story view, from back to front: the stage with its characters, a
 * black mask, the controls and texts, and a node for the component that runs the story. Components
 * receive their partners by node name through `componentRef` and `nodeRef`, and `StoryView` looks
 * up `main` and `masker` in the same way. A renamed node therefore has to be renamed in all these
 * places. Many texts and models are empty here because they depend on the story.
 */
import {
  bindComponent,
  button,
  characterModel,
  column,
  component,
  componentRef,
  FILL_PARENT,
  frame,
  hidden,
  label,
  layout,
  type NodeSpec,
  namePlate,
  node,
  nodeRef,
  paragraph,
  pinned,
  screen,
  sprite,
  TEXT_COLORS,
  tapLayer,
  withComponents,
} from '#component/kit';
import { battleBackground } from '../common/field/backgroundLayout';

/**
 * The background is anchored at its bottom centre, so it grows upwards from the tail when
 * `showLine` fits it to the text; the size given here is only a start value. The negative scale
 * turns the tail upside down. The bubble stays hidden until `showLine` activates it.
 */
const speechBubble = hidden(
  bindComponent(
    node('talk_node', { at: [0, 214] }, [
      frame('bg', 'bubble/body', { size: [120, 60], anchor: [0.5, 0] }),
      sprite('tail', 'bubble/tail', { at: [0, -3], scale: [1, -1] }),
      label('lb_content', '', { style: { size: 28 } }),
    ]),
    'StoryTalkComponent',
    { bg: 'Node', lb_content: 'Label' },
  ),
);

/**
 * Only the shadow and the figure are inside `body` and shrink with it: the shadow ends up at 1.5 *
 * 0.42 = 0.63 of its size. The bubble and `thing` keep their own scale.
 */
const rolePrefab = bindComponent(
  node('role', {}, [
    sprite('thing', '', { anchor: [0.5, 0] }),
    node('body', { scale: 0.42 }, [
      sprite('shadow', 'shadow', { scale: 1.5 }),
      characterModel('figure', '', { props: { source: '' } }),
    ]),
    speechBubble,
  ]),
  'StoryRole',
  { body: 'Node', figure: 'RoleSpine', thing: 'GameSprite', talk_node: 'StoryTalkComponent' },
);

/**
 * The character is not a child of the stage. It is handed to `StoryStage` as a prefab, and
 * `objsLayer` starts empty.
 */
const stage = withComponents(
  node('story_layer', {}, [battleBackground(), node('objsLayer', { components: [component('SortByDepth')] })]),
  component('CameraController'),
  component('StoryStage', {
    place: componentRef('BattleBackground', 'place'),
    objsLayer: nodeRef('objsLayer'),
    role: rolePrefab,
  }),
);

const nameTag = (name: string, x: number): NodeSpec =>
  namePlate(name, { at: [x, 84], height: 48, style: { size: 26 } });

const answerButton = (name: string, skin: 'yellow' | 'blue'): NodeSpec => button(name, '', { size: [330, 84], skin });

/**
 * The outer node holds the place above the bottom edge, while `lb_root` inside it is shown and
 * hidden. The text is anchored at its top left corner because `Typewriter` puts the top at half
 * the height of the complete text. A text 138 high starts at y = 69 and grows downwards, so its
 * first letters don't move while the rest is written.
 */
const dialogueBox = pinned(
  node('stroy_mode_parent', { size: [672, 170] }, [
    hidden(
      node('lb_root', { size: [672, 170] }, [
        frame('lb_node', 'panel/sheet', { size: [672, 170] }),
        nameTag('lb_nameA', 60),
        nameTag('lb_nameB', -210),
        withComponents(
          paragraph('lb_content', 356, { anchor: [0, 1], style: { size: 32, lineHeight: 46 } }),
          component('Typewriter'),
        ),
        node('mode_parent', { at: [0, -80] }, [characterModel('speaker', '', { props: { source: '', scale: 0.86 } })]),
        node('arrow', { at: [304, -52] }, [sprite('arrow_img', 'btn/arrow', { angle: 90, scale: 0.5 })]),
        hidden(
          column('answers', { at: [0, 214], gap: 12 }, [
            answerButton('btn_answer1', 'yellow'),
            answerButton('btn_answer2', 'blue'),
          ]),
        ),
      ]),
    ),
  ]),
  { bottom: 96 },
);

/**
 * The index makes the names unique, from `star_0` to `star_9`.
 */
const starSprite = ([x, y, scale]: readonly number[], i: number): NodeSpec =>
  sprite(`star_${i}`, 'joy/sparkle', { at: [x, y], scale, opacity: 190 });

/**
 * Each row holds x, y and scale. Positions count from the centre of the 720 x 1280 title, so x
 * must stay within 360 and y within 640 on either side.
 */
const STARS = [
  [-290, 430, 0.7],
  [-120, 560, 0.4],
  [60, 380, 0.5],
  [250, 500, 0.8],
  [320, 250, 0.4],
  [-330, -210, 0.5],
  [-180, -420, 0.8],
  [90, -300, 0.4],
  [290, -470, 0.6],
  [10, -590, 0.5],
];

/**
 * The x of 360 cancels the -360 of the parent `written`, which puts the text in the middle of the
 * screen. Change both together.
 */
const titleText = node('words', { at: [360, 0] }, [
  sprite('ear_left', 'window/ear', { at: [-200, 74], scale: 1.2 }),
  sprite('ear_right', 'window/ear', { at: [200, 74], scale: [-1.2, 1.2] }),
  label('lb_chapterName', '', {
    size: [680, 130],
    style: { size: 96, color: TEXT_COLORS.number, outline: 7, outlineColor: 0x6e1710 },
  }),
  sprite('ribbon', 'ribbon/red', { at: [0, -110] }),
  label('lb_chapter', '', {
    at: [0, -103],
    size: [240, 50],
    style: { size: 32, color: 0xfffbea, outline: 4, outlineColor: 0x6e1710 },
  }),
]);

/**
 * `written` is anchored at its left edge and masks its children, so widening it uncovers the text
 * from left to right without moving it. `StoryTitle` calculates its timing from the x of this
 * node, which must stay negative: -360 gives a final width of 720. If the bone flies for 2
 * seconds, the mask waits 2 * 100 / 920 = 0.22 seconds and then opens for 2 * 360 / 460 = 1.57
 * seconds, level with the bone.
 */
const chapterTitle = pinned(
  bindComponent(
    node('chapter', { size: [720, 1280] }, [
      pinned(sprite('night', 'story/ui/night', { size: [720, 1280] }), FILL_PARENT),
      ...STARS.map(starSprite),
      sprite('light', 'joy/rays', { at: [0, 60], color: TEXT_COLORS.number }),
      node('written', { at: [-360, 60], anchor: [0, 0.5], size: [720, 400], components: [component('Mask')] }, [
        titleText,
      ]),
      sprite('pen', 'story/ui/bone'),
    ]),
    'StoryTitle',
    { lb_chapter: 'Label', lb_chapterName: 'Label', light: 'Node', written: 'Node', pen: 'Node' },
  ),
  FILL_PARENT,
);

/**
 * Pinning both sides stretches the bar across screens wider than 720; `edge` adds the side to
 * which it sticks.
 */
const blackBar = (name: string, height: number, edge: object): NodeSpec =>
  pinned(sprite(name, 'story/ui/dark', { size: [720, height] }), { left: 0, right: 0, ...edge });

const skipButton = pinned(
  withComponents(
    frame('btn_skip', 'pill/cocoa', { size: [136, 58] }, [
      label('skip_text', '跳过>>', { at: [0, 2], size: [116, 44], style: { size: 27, color: TEXT_COLORS.light } }),
    ]),
    component('GameButton'),
  ),
  { top: 24, right: 16, isInSafeArea: true },
);

/**
 * Order matters here: the tap layer lies above the title but below the dialogue box and the skip
 * button, so that the answers and the button get their own taps. `StoryHUD` and `StoryDialogue`
 * share this node, which is why the reference to the dialogue names `story_hud` itself. `masker`
 * and `story_layer` lie outside this node.
 */
const hud = withComponents(
  pinned(
    node('story_hud', { size: [720, 1280] }, [
      blackBar('top_black', 110, { top: 0 }),
      blackBar('bottom_black', 140, { bottom: 0 }),
      chapterTitle,
      tapLayer('touch'),
      dialogueBox,
      skipButton,
    ]),
    FILL_PARENT,
  ),
  component('StoryHUD', {
    stage: componentRef('StoryStage', 'story_layer'),
    masker: nodeRef('masker'),
    top_black: nodeRef('top_black'),
    bottom_black: nodeRef('bottom_black'),
    chapter: componentRef('StoryTitle', 'chapter'),
    dialogue: componentRef('StoryDialogue', 'story_hud'),
  }),
  component('StoryDialogue', {
    touch: componentRef('GameButton', 'touch'),
    lb_root: nodeRef('lb_root'),
    mode_parent: nodeRef('mode_parent'),
    speaker: componentRef('RoleSpine', 'speaker'),
    lb_nameA: componentRef('Label', 'lb_nameA'),
    lb_nameB: componentRef('Label', 'lb_nameB'),
    lb_content: componentRef('Typewriter', 'lb_content'),
    arrow_img: nodeRef('arrow_img'),
    answers: nodeRef('answers'),
  }),
);

/**
 * This path must equal the `skinName` of `StoryView`.
 */
export default layout('resources/prefabs/view/story/story_view', {
  ...screen([
    stage,
    // Black mask. It is larger than the screen, so that the edges of the screen stay dark during the entrance
    // animation.
    sprite('masker', 'story/ui/dark', { size: [1440, 3600] }),
    hud,
    node('main', {
      components: [
        component('StoryMain', {
          hud: componentRef('StoryHUD', 'story_hud'),
          stage: componentRef('StoryStage', 'story_layer'),
          btn_skip: componentRef('GameButton', 'btn_skip'),
        }),
      ],
    }),
  ]),
  name: 'story_view',
});
