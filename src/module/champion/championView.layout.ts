/*
 * Builds the screen of the tower from back to front: sky, scrolling scene, touch blocker, bottom
 * bar and title bar. The scene holds two layers that move differently: the ScrollView moves the
 * node tower vertically, and TowerWalker moves drift inside it sideways. Landscape, floors and
 * leader are children of drift, so they stay together during a flight. Components find each other
 * through node names, so a renamed node needs the same change in each reference to it.
 */
import {
  bindComponent,
  button,
  characterModel,
  component,
  componentRef,
  FILL_PARENT,
  FILL_SCREEN,
  frame,
  hidden,
  iconButton,
  label,
  layout,
  list,
  type NodeSpec,
  node,
  nodeRef,
  pinned,
  renderedBy,
  row,
  screen,
  sprite,
  TEXT_COLORS,
  title,
  withComponents,
} from '#component/kit';
import { doubleFloor } from './floors/floorElements';

const uiPath = (name: string): string => `champion/ui/${name}`;

/** Distance between two towers in pixels, after which the landscape repeats. */
const TOWER_DISTANCE = 1080;
/**
 * The hills and clouds are placed relative to the centre of a tile, so y runs from -320 to 320.
 */
const TILE_HEIGHT = 640;
/**
 * Returns the node and a copy one tower further right: x = -300 gives -300 and 780. When drift has
 * moved by that distance, the copy stands where the original was, so resetting drift to 0 causes
 * no visible jump. The node needs an `at`.
 */
const repeatForNextTower = (nodeSpec: NodeSpec): NodeSpec[] =>
  [0, TOWER_DISTANCE].map((x) => ({ ...nodeSpec, at: [nodeSpec.at![0] + x, nodeSpec.at![1]] }));

/**
 * Each entry is x, y and scale. The last two clouds are centred beyond the tile's edge at 360, in
 * the gap between the two towers.
 */
const CLOUD_POSITIONS = [
  [-300, 236, 1.1],
  [312, 90, 1],
  [-324, -80, 0.9],
  [356, -240, 1.2],
  [580, 190, 1.3],
  [640, -120, 0.8],
] as const;
const clouds = CLOUD_POSITIONS.flatMap(([x, y, scale]) =>
  repeatForNextTower(sprite('cloud', uiPath('cloud'), { at: [x, y], scale })),
);

/**
 * The clouds are direct children and thus appear on each tile, while ChampionBgItemComp shows the
 * hills in `bottom` on the first tile and hides them on the others. The hills are anchored at
 * their lower edge and stand on the tile's lower edge, -320.
 */
const landscapeTile = renderedBy(
  node('land', { size: [720, TILE_HEIGHT] }, [
    ...clouds,
    node('top'),
    node(
      'bottom',
      {},
      repeatForNextTower(sprite('hills', uiPath('hills'), { at: [0, -TILE_HEIGHT / 2], anchor: [0.5, 0] })),
    ),
  ]),
  'ChampionBgItemComp',
);

/**
 * The first map binds fields of TowerWalker to nodes inside the walker, the second to nodes and
 * components elsewhere in the screen. The shadow comes first so that it is drawn behind the model.
 */
const leader = bindComponent(
  node('walker', {}, [
    sprite('shadow', 'shadow', { scale: 0.5 }),
    characterModel('playerModel', 'summoner_marshal', { scale: 0.31 }),
  ]),
  'TowerWalker',
  { playerModel: 'RoleSpine', shadow: 'Node' },
  { scene: componentRef('TowerScene', 'sl_root'), scrollingNode: nodeRef('drift'), blockNode: nodeRef('blockNode') },
);

/**
 * Towers in front of a landscape, which begins at the lower edge. Above the roof there is space for the title and the
 * leader.
 */
const towerContent = node('tower', { size: [720, 3000], anchor: [0.5, 1] }, [
  node('drift', {}, [
    list('bgList', { type: 'vertical', anchor: [0.5, 0], item: landscapeTile }),
    node('towerContent', {
      at: [-360, 0],
      size: [720, 3000],
      anchor: [0, 1],
      components: [component('Arrangement', { enabled: false, type: 'vertical', paddingTop: 290, paddingBottom: 60 })],
    }),
    leader,
  ]),
]);

/**
 * ScrollView and ScrollerListComponent sit on the same node, and TowerScene gets both. Its field
 * towerContent is the list component, not the node of that name. The hidden double_floor is the
 * template for the list's rows. The distance of 158 at the bottom equals the height of the bottom
 * bar.
 */
const towerScene = pinned(
  bindComponent(
    node(
      'sl_root',
      {
        size: [720, 1122],
        components: [
          component('ScrollView', { horizontal: false, vertical: true, content: nodeRef('tower') }),
          component('ScrollerListComponent', {
            content: nodeRef('towerContent'),
            scrollerView: componentRef('ScrollView', 'sl_root'),
            item: nodeRef('double_floor'),
            onceCreateCount: 12,
          }),
        ],
      },
      [towerContent, hidden(doubleFloor('double_floor'))],
    ),
    'TowerScene',
    { tower: 'Node', bgList: 'ListView' },
    { scroll: componentRef('ScrollView', 'sl_root'), towerContent: componentRef('ScrollerListComponent', 'sl_root') },
  ),
  { top: 0, bottom: 158, left: 0, right: 0 },
);

const challengeIcon = (name: string, width: number): NodeSpec => sprite(name, 'attr/attack', { size: [width, width] });

/** A button with the number of challenges above its caption. */
function challengeButton(): NodeSpec {
  const nodeSpec = button('challengeBtn', '挑战', { at: [0, -1], size: [328, 110] });
  // Takes the first child as the caption and moves it down to make room for the counter. Further
  // children of the button would be lost, because the list of children is replaced below.
  const [text] = nodeSpec.children!;
  const challengeCounter = row(
    'cost',
    { at: [0, 30], background: 'pill/faint', size: [0, 38], padding: [12, 0], gap: 6 },
    [
      challengeIcon('cost_icon', 36),
      label('cost_lb', '', { style: { size: 27, color: 0xffffff, outline: 3.4, outlineColor: 0x8a3d0c } }),
    ],
  );
  return { ...nodeSpec, children: [{ ...text, at: [0, -14] }, challengeCounter] };
}

const SMALL_TEXT_STYLE = { size: 25, color: TEXT_COLORS.light };

/**
 * TimerComponent writes the remaining time into lb_recover. The height of 158 must match the lower
 * margin of the tower scene, or the bar covers the tower or leaves a gap.
 */
const bottomBar = pinned(
  node('counter', { size: [720, 158] }, [
    node('buyGroup', { at: [-264, 22], size: [150, 50] }, [
      frame('buy_ground', 'pill/cocoa', { size: [136, 44] }),
      { ...challengeIcon('buy_icon', 44), at: [-50, 2] },
      label('buyTimes', '', { at: [4, 0], style: SMALL_TEXT_STYLE }),
      iconButton('btn_add', 'btn/plus', { at: [62, 0], scale: 0.5 }),
    ]),
    withComponents(
      row('timeGroup', { at: [-256, -32], gap: 8 }, [
        label('lb_recover', '', { style: { ...SMALL_TEXT_STYLE, color: 0xc9f78a } }),
        label('lb_more', '后+1', { style: { size: 20, color: TEXT_COLORS.lightSoft } }),
      ]),
      component('TimerComponent', { timeLabel: componentRef('Label', 'lb_recover') }),
    ),
    challengeButton(),
  ]),
  { bottom: 0 },
);

/**
 * Lies over the tower scene, which reaches to the top of the screen. The padding of 290 above the
 * roof keeps the tower clear of this bar when it is scrolled to the top.
 */
const topGroup = pinned(
  node('top_group', { size: [720, 200] }, [
    title('荣耀之塔', [-186, 0]),
    iconButton('btn_help', 'btn/help', { at: [234, 56] }),
    iconButton('btn_close', 'btn/close', { at: [308, 56] }),
    iconButton('btn_rank', 'hangup/ui/common_icon_paihang', { at: [304, -38] }),
    label('lb_rank', '排行', { at: [304, -78], style: { size: 22, color: 0xfff8e2, outline: 3.8 } }),
  ]),
  { top: 0 },
);

/**
 * Later children are drawn above earlier ones and get touches first. blockNode therefore stops
 * taps on the tower but not on the bars that follow it, so the player can challenge or leave while
 * the leader moves.
 */
export default layout(
  'champion/prefabs/championView',
  screen([
    pinned(sprite('sky', uiPath('sky'), { size: [720, 1280] }), FILL_SCREEN),
    sprite('rays', 'joy/rays', { at: [0, 60], scale: 2.4, color: 0xfffbe0, opacity: 130 }),
    towerScene,
    hidden(pinned(node('blockNode', { size: [720, 1280], components: [component('BlockInput')] }), FILL_PARENT)),
    pinned(frame('strip', 'menu/strip', { size: [720, 226] }), { bottom: -68 }),
    bottomBar,
    topGroup,
  ]),
);
