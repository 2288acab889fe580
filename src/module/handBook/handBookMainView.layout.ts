/*
 * Lays out the handbook's main page: a score panel on top, an album of stamps in the middle,
 * filter tabs at its side and a row of category buttons at the bottom. Parts are pinned to the
 * page's edges, so on a taller screen the album takes up the extra height while the rest keeps its
 * size. Components are bound to nodes by name, and the keys of a binding repeat the names of
 * nodes, so renaming a node means changing its binding, too. The tests also look up 'types',
 * 'entries' and 'up_part' by name.
 */
import {
  bindComponent,
  button,
  component,
  componentRef,
  FILL_PARENT,
  frame,
  iconButton,
  label,
  layout,
  type NodeSpec,
  node,
  page,
  pinned,
  progressBar,
  scrollerList,
  sprite,
  TEXT_COLORS,
  tabBar,
  withComponents,
} from '#component/kit';
import { stampCell } from './album/stampElements';

/**
 * Expands the short name of a handbook picture, for example 'gift' to 'handBook/ui/gift'. Pictures
 * from elsewhere, such as 'panel/card' or the frame around the gift, are given by their own path
 * and must not go through this function.
 */
const uiPath = (name: string) => `handBook/ui/${name}`;

/** Number of owned items, score, and rewards for the score. */
const scorePanel = bindComponent(
  node('up_part', { size: [692, 186] }, [
    frame('have_ground', 'pill/cocoa', { at: [108, 70], size: [236, 46] }, [
      label('hero_have_lb', '', { at: [14, 2], size: [186, 36], style: { size: 25, color: TEXT_COLORS.light } }),
    ]),
    sprite('have_icon', uiPath('tj_icon_chongwu'), { at: [-6, 72] }),
    frame('score_card', 'panel/card', { at: [0, -36], size: [692, 110] }, [
      label('score_caption', '微星', { at: [-242, 22], align: 'left', style: { size: 22, color: TEXT_COLORS.soft } }),
      label('allProgressNum', '', { at: [-242, -12], align: 'left', size: [92, 44], style: { size: 34 } }),
      progressBar('progressComp', {
        at: [-12, 20],
        size: [262, 34],
        fill: 'gold',
        textSize: 23,
        props: { aniDuration: 0.5 },
      }),
      label('lbTips', '', {
        at: [-142, -20],
        align: 'left',
        size: [266, 34],
        style: { size: 22, color: TEXT_COLORS.stress },
      }),
      node('btnReview', { at: [163, 2], size: [72, 76], components: [component('GameButton')] }, [
        sprite('review_ground', 'item_frame/common_img_wppzk_4', { size: [70, 70] }),
        sprite('gift', uiPath('gift')),
      ]),
      withComponents(
        button('btnGet', '领取', { at: [272, 4], size: [138, 84] }),
        component('BlackEffect', { enabled: false }),
      ),
    ]),
    sprite('scoreStar', uiPath('star'), { at: [-284, -34] }),
    node(
      'flight',
      {},
      ['left', 'middle', 'right'].map((name) => sprite(`star_${name}`, uiPath('star'))),
    ),
  ]),
  'HandBookUpPartComponent',
  {
    allProgressNum: 'Label',
    btnGet: 'GameButton',
    btnReview: 'GameButton',
    lbTips: 'Label',
    progressComp: 'commonProgressBar',
    hero_have_lb: 'Label',
    scoreStar: 'Node',
    flight: 'Node',
  },
  { btnBlackEffect: componentRef('BlackEffect', 'btnGet') },
);

/** Index tab that sticks out from under the page. */
const indexTab = node(
  'index_tab',
  {
    size: [84, 84],
    components: [
      component('GameButton'),
      component('TabBarItemComponent', {
        backgroundSprite: componentRef('GameSprite', 'index_ground'),
        iconSprite: componentRef('GameSprite', 'index_icon'),
        textLabel: componentRef('Label', 'index_text'),
      }),
    ],
  },
  [
    sprite('index_ground', ''),
    sprite('index_icon', '', { at: [10, 3] }),
    label('index_text', '', {
      at: [10, 3],
      size: [58, 40],
      style: { size: 25, color: 0xffffff, outline: 3.6, outlineColor: 0x5a2410 },
    }),
    node('notice', { at: [-2, 0], size: [84, 84] }),
  ],
);

/**
 * The page is held 278 below the top and 120 above the bottom, and the frame, list and rings are
 * pinned inside it, so they grow with it. The rings are tiled, which repeats the picture over the
 * extra height instead of stretching it. The decorations follow the list so that they lie above
 * the stamps, and the negative distances let 'eater' stick out 100 pixels to the right and 46
 * below.
 */
const albumPage = pinned(
  node('album_place', { at: [-32, 0], size: [636, 868] }, [
    pinned(frame('album', uiPath('album'), { size: [636, 868] }), FILL_PARENT),
    pinned(
      scrollerList('entries', {
        at: [0, 0],
        size: [612, 826],
        type: 'grid',
        item: stampCell(),
        // Padding for the plumes of a hero in the first row, which extend beyond the stamp.
        padding: [0, 30],
        props: { onceCreateCount: 12 },
      }),
      { top: 14, bottom: 30 },
    ),
    pinned(sprite('rings', uiPath('ring'), { at: [-302, 0], size: [40, 730] }, { type: 'tiled' }), {
      top: 20,
      bottom: 76,
    }),
    pinned(sprite('corner', uiPath('corner')), { right: 0, bottom: 0 }),
    pinned(sprite('eater', uiPath('eater')), { right: -100, bottom: -46 }),
  ]),
  { top: 278, bottom: 120 },
);

/** Button of a category. Its lower 120 pixels are only visible behind a home bar. */
const categoryButton: NodeSpec = bindComponent(
  node('category', { size: [166, 270], components: [component('GameButton')] }, [
    frame('bg', 'menu/idle', { size: [164, 200] }),
    sprite('icon', '', { at: [0, 66] }),
    frame('name_ground', 'pill/dark', { at: [0, 18], size: [108, 40] }),
    label('text', '', { at: [0, 19], style: { size: 26 } }),
    node('noticeParent', { at: [0, 60] }),
  ]),
  'HandBookMainTypeBtnComp',
  { bg: 'GameSprite', icon: 'GameSprite', text: 'Label', noticeParent: 'Node' },
);

/**
 * The order of the children decides what covers what. The filters come before the album, whose
 * right edge at -32 + 318 = 286 hides the first 20 pixels of the tabs, which begin at 308 - 42 =
 * 266. The category list comes later and lies over the album: with a height of 270 and a bottom of
 * -120 it reaches 150 pixels up, 30 beyond the album's lower edge. The score panel ends at 78 +
 * 186 = 264, which leaves 14 pixels above the album.
 */
export default layout(
  'handBook/prefabs/handBookMainView',
  page('图鉴', 'teal', [
    pinned(iconButton('btn_close', 'btn/close'), { top: 10, right: 10 }),
    pinned(iconButton('btn_help', 'btn/help', { scale: 0.8 }), { top: 84, right: 18 }),
    pinned(
      node('filters_place', { at: [308, 0], size: [84, 10] }, [
        tabBar('filters', { tab: indexTab, isVertical: true, isStartAligned: true, gap: 4 }),
      ]),
      { top: 294 },
    ),
    albumPage,
    pinned(
      scrollerList('types', {
        size: [680, 270],
        type: 'horizontal',
        gap: 2,
        item: categoryButton,
        props: { needPlayAnimation: false },
      }),
      { bottom: -120 },
    ),
    pinned(scorePanel, { top: 78 }),
  ]),
);
