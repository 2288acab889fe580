import {
  button,
  commonButton,
  component,
  componentRef,
  FILL_PARENT,
  FILL_SCREEN,
  frame,
  hidden,
  iconButton,
  label,
  layout,
  type NodeOptions,
  type NodeSpec,
  node,
  pinned,
  progressBar,
  redDot,
  renderedBy,
  rewardList,
  scaledWithHeight,
  screen,
  scrollerList,
  sprite,
  TEXT_COLORS,
  tabBar,
  title,
  verticalTextTab,
} from '#component/kit';

export const ui = (name: string): string => `communityWelfare/ui/${name}`;

/** Position of the sheet with the pages. The scene is above it, and the page's button below. */
const SHEET_POSITION = { top: '40%', bottom: 138, left: 14 } as const;
const SHEET_SIZE: [number, number] = [628, 630];
/** Height of the scene in pixels on the shortest screens. */
const MIN_SCENE_HEIGHT = 512;

const pageTab = verticalTextTab([74, 120], frame('icon', ui('auto/sq_btn_xuankuang2'), { size: [74, 120] }), {
  iconSprite: componentRef('GameSprite', 'icon'),
});

/**
 * Layout of a window with a scene at the top and its pages on a sheet below. `scene` is positioned relative to the
 * middle of the sheet's upper edge.
 */
export const welfareWindow = (
  skin: string,
  name: string,
  background: string,
  scene: NodeSpec[],
  extraElements: NodeSpec[] = [],
) =>
  layout(
    skin,
    screen([
      pinned(sprite('ground', ui(background), { size: [720, 1280] }), FILL_SCREEN),
      pinned(
        node('scene_place', { size: [720, MIN_SCENE_HEIGHT], anchor: [0.5, 0] }, [
          scaledWithHeight(node('scene', {}, scene), MIN_SCENE_HEIGHT, 1.1),
        ]),
        {
          top: 0,
          bottom: '60%',
        },
      ),
      pinned(frame('sheet', 'panel/sheet', { size: SHEET_SIZE }), SHEET_POSITION),
      pinned(
        node('tabs_place', { size: [74, 640] }, [
          tabBar('tabBar', { at: [0, 320], tab: pageTab, isVertical: true, isStartAligned: true, gap: 4 }),
        ]),
        { top: '40.8%', right: 6 },
      ),
      ...extraElements,
      pinned(node('viewStack', { size: [720, 1280], components: [component('ViewStackComponent')] }), FILL_PARENT),
      pinned(title(name, [0, 0]), { top: 100 }),
      pinned(iconButton('btn_close', 'btn/close'), { top: 10, right: 16 }),
    ]),
  );

/** Layout of a page. `parts` are positioned relative to the centre of the sheet. */
export const welfarePage = (skin: string, parts: NodeSpec[], below: NodeSpec[] = []) =>
  layout(skin, screen([pinned(node('page', { size: SHEET_SIZE }, parts), SHEET_POSITION), ...below]));

/** Size of a page's button. It is the same on all pages, because the host places its native button over it. */
export const GO_BUTTON_OPTIONS: NodeOptions = { size: [300, 100] };
export const goButton = (caption: string, name = 'btn_go'): NodeSpec =>
  pinned(button(name, caption, GO_BUTTON_OPTIONS), { bottom: 24 });

/**
 * Returns a position below the top of the sheet, in percent of the sheet's height. On tall screens the parts of a page
 * are therefore further apart.
 */
const percentBelowTop = (percent: number) => ({ top: `${percent}%` }) as const;

export const heading = (text: string, percent: number): NodeSpec =>
  pinned(label(`heading_${text}`, text, { style: { size: 30, color: TEXT_COLORS.stress } }), percentBelowTop(percent));

/**
 * Numbered texts. The first is `percent` percent below the top of the sheet, and each further one is `step` percent
 * lower.
 */
export const numberedTexts = (texts: readonly string[], percent: number, step = 9): NodeSpec[] =>
  texts.map((text, i) =>
    pinned(
      node(`point${i}`, { size: [570, 40] }, [
        frame('number', 'pill/teal', { at: [-265, 0], size: [40, 40] }, [
          label('text', `${i + 1}`, { at: [0, 1], style: { size: 24, color: 0xffffff, outline: 3 } }),
        ]),
        label('words', text, { at: [-232, 0], align: 'left', size: [518, 40], style: { size: 25 } }),
      ]),
      percentBelowTop(percent + step * i),
    ),
  );

export const rewardsRow = (percent: number): NodeSpec =>
  pinned(
    node('gifts', { size: [570, 100] }, [rewardList('list_rewards', { cellScale: 0.88 })]),
    percentBelowTop(percent),
  );

/** List row with a task, its progress and its rewards. */
const taskRow = renderedBy(
  node('task', { size: [592, 102] }, [
    frame('img_bg', 'panel/card', { size: [592, 102] }),
    rewardList('list_reawrds', { at: [-282, 4], anchor: [0, 0.5], gap: 5, cellScale: 0.75, room: 98 }),
    label('lb_title', '任务描述', {
      at: [-180, 23],
      align: 'left',
      size: [300, 40],
      style: { size: 27, overflow: 'shrink' },
    }),
    progressBar('pb', { at: [-52, -17], size: [256, 30] }),
    label('lb_progress', '0/0', { at: [-52, -16], style: { size: 23, color: 0xffffff, outline: 3 } }),
    commonButton('btn_ope', '未完成', { at: [208, 4], size: [140, 68] }),
    hidden(sprite('img_got', 'toggle/check_on', { at: [208, 4], scale: 1.4 })),
    redDot('dot', { at: [274, 32] }),
  ]),
  'CommunityWelfareGameTaskItem',
  { btn_ope: 'tap' },
);

export const taskList = (percent: number): NodeSpec =>
  pinned(scrollerList('list', { size: [604, 400], item: taskRow, gap: 6, fadesInto: 'sheet', hasSleepingPup: true }), {
    ...percentBelowTop(percent),
    bottom: 12,
  });
