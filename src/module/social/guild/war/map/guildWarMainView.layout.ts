/*
 * Lays out the main screen in three parts: a header with both guilds, a bed that carries the
 * battlefield, and a footer with the menu. Header and footer keep their height, while the bed
 * stretches between them. Everything on the battlefield uses the coordinates of `mapPositions`,
 * scaled together by one node. Other code finds nodes by name, as `openMatchDetails` does with
 * `battle_team_btn`, so a name has to change in both places.
 */
import {
  captionedIconButton,
  commonButton,
  component,
  FILL_PARENT,
  frame,
  greyable,
  hidden,
  label,
  layout,
  node,
  pinned,
  row,
  screen,
  sprite,
  TEXT_COLORS,
  title,
  withComponents,
} from '#component/kit';
import {
  buildings,
  closeAndHelpButtons,
  duelPlate,
  floatingFeather,
  guildPlate,
  routeInfo,
  soldiers,
  trophies,
  uiPath,
} from './warMapElements';

/** Distance of the bed from the upper edge of the screen, in pixels. */
const BED_TOP = 222;
/**
 * Distance from the lower edge, in pixels. With a height of 1280, the bed gets 1280 - 222 - 230 =
 * 828 pixels, the height it is declared with. The footer is 218 high, which leaves a gap of 12.
 */
const BED_BOTTOM = 230;
/** Scale of the battlefield on the quilt. */
const BATTLEFIELD_SCALE = 0.94;

/**
 * At 250 pixels, the header reaches 28 pixels into the bed, which starts at 222. It comes after
 * the bed in the screen's list for that reason.
 */
const header = pinned(
  node('header', { size: [720, 250] }, [
    title('第1轮', [0, 23], 'cur_round_lb'),
    ...closeAndHelpButtons(),
    node('left', { at: [-219, -78] }, [
      guildPlate('l', { guild: 'guila_nam_l', fightCap: 'fightcap_l', tap: 'open_member_node_1' }),
    ]),
    node('right', { at: [219, -78] }, [
      guildPlate('r', { guild: 'guila_nam_r', fightCap: 'fightcap_r', tap: 'open_member_node_2' }),
    ]),
    sprite('versus', uiPath('versus'), { at: [0, -79] }),
    label('vs', 'VS', { at: [0, -77], style: { size: 38, color: 0xffffff, outline: 5, outlineColor: 0x8a1e14 } }),
    trophies('l', [-180, -138]),
    trophies('r', [180, -138]),
  ]),
  { top: 0, isInSafeArea: true },
);

/**
 * The glow and the trophy share one parent, so they sway as one piece.
 */
const victoryTrophy = withComponents(
  hidden(
    node('succ_img_eff', {}, [sprite('light', uiPath('glow'), { scale: 1.8 }), sprite('trophy', uiPath('trophy'))]),
  ),
  component('SwayAnimation', { angle: 6 }),
);

/**
 * Shared by the three feather nodes on the map, one for each route.
 */
const FEATHER_EFFECT = {
  source: 'guild_war/spine/eff/ui_zhentouyumao',
  defaultAnimation: 'ui_zhentouyumao',
} as const;

/**
 * Towers, soldiers and plates are inside `field`, so they shrink together and keep their places
 * relative to each other: a tower at x 298 ends up at about 280. The quilt and the peace picture
 * are outside and keep their full size. The feathers are about 55 to 60 units above the middle of
 * each meeting place. On the middle route, the soldiers meet around (-7, -10) and the feathers are
 * at (-6, 50).
 */
const map = pinned(
  node('map', { size: [710, 790] }, [
    sprite('quilt', uiPath('quilt')),
    node('field', { scale: BATTLEFIELD_SCALE }, [
      node('tower_layer', {}, buildings()),
      node('routes', {}, [routeInfo('Top', 1), routeInfo('Mid', 2), routeInfo('Bot', 3)]),
      node('model_layer', {}, soldiers()),
      ...[
        [-222, 300],
        [-6, 50],
        [262, -210],
      ].map(([x, y], i) =>
        hidden(node(`feathers_0${i + 1}`, { at: [x, y], components: [component('GameSpine', FEATHER_EFFECT)] })),
      ),
      duelPlate('Top', [-34, 200]),
      duelPlate('Mid', [80, -106]),
      duelPlate('Bot', [224, -322]),
      victoryTrophy,
    ]),
    hidden(sprite('peace', uiPath('peace'))),
  ]),
  { bottom: -13 },
);

/**
 * The mattress is pinned on four sides and follows the height of the bed. The map is pinned only
 * at the bottom, so on a higher screen the extra room appears above it.
 */
const bed = pinned(
  node('bed', { size: [720, 828] }, [
    pinned(sprite('mattress', uiPath('mattress'), { size: [700, 700] }, { type: 'sliced' }), {
      top: 60,
      bottom: 20,
      left: 10,
      right: 10,
    }),
    ...[-170, 170].map((x, i) =>
      pinned(sprite(`pillow_${i + 1}`, uiPath('banner'), { at: [x, 0], scale: 0.66, angle: 5 - 10 * i }), { top: 46 }),
    ),
    pinned(sprite('headboard', uiPath('headboard')), { top: -8 }),
    map,
  ]),
  { top: BED_TOP, bottom: BED_BOTTOM, isInSafeArea: true },
);

/**
 * Node name, suffix of the icon's picture and caption of each button. For example, `format` leads
 * to the picture `way_format`.
 */
const MENU_BUTTONS = [
  ['format_btn', 'format', '布阵'],
  ['schedule_btn', 'schedule', '赛程'],
  ['war_log_btn', 'log', '日志'],
  ['battle_team_btn', 'team', '战况'],
  ['shop_btn', 'shop', '商店'],
  ['rank_btn', 'rank', '排行'],
  ['peakedness_btn', 'peak', '巅峰'],
] as const;

/**
 * Spans x 144 to 348 in the footer. The apply button ends at 130, so 14 pixels remain between
 * them.
 */
const rocketButton = withComponents(
  frame('use_lighting_btn', 'btn/common_btn_zise', { at: [246, -61], size: [204, 84] }, [
    sprite('icon', uiPath('rocket'), { at: [-74, 6] }),
    label('text', '照明火箭', {
      at: [20, 17],
      style: { size: 26, color: 0xffffff, outline: 4, outlineColor: 0x4a2089 },
    }),
    label('lighting_num_lb', '', {
      at: [20, -13],
      style: { size: 22, color: TEXT_COLORS.number, outline: 3.4, outlineColor: 0x4a2089 },
    }),
  ]),
  component('GameButton'),
);

/**
 * The negative bottom distance lets the shelf run 80 pixels past the lower edge of the footer, so
 * no gap shows below it.
 */
const footer = pinned(
  node('footer', { size: [720, 218] }, [
    pinned(sprite('shelf', uiPath('shelf'), { size: [720, 218] }, { type: 'sliced' }), { ...FILL_PARENT, bottom: -80 }),
    row('phase', { background: 'pill/cocoa', at: [0, 109], size: [0, 48], padding: [30, 0], gap: 22 }, [
      label('cur_phase_lb', '', { style: { size: 24 } }),
      label('next_phase_count_down_lb', '', { style: { size: 24, color: TEXT_COLORS.light } }),
    ]),
    row(
      'ways',
      { at: [0, 36], gap: 12 },
      MENU_BUTTONS.map(([name, icon, caption]) => captionedIconButton(name, uiPath(`way_${icon}`), caption)),
    ),
    greyable(commonButton('apply_btn', '报名', { at: [0, -61], size: [260, 84] })),
    rocketButton,
  ]),
  { bottom: 0, isInSafeArea: true },
);

/** Map of the guild war, drawn as a bed on which the match takes place. */
export default layout(
  'guild_war/prefabs/view/guild_war_main_view',
  screen([
    pinned(sprite('night', uiPath('night'), { size: [720, 1280] }), FILL_PARENT),
    pinned(sprite('stars', uiPath('stars')), { top: 0 }),
    bed,
    header,
    footer,
    floatingFeather('feather_1', [-270, 570], 30, 5),
    floatingFeather('feather_2', [158, 516], -40, 6),
  ]),
);
