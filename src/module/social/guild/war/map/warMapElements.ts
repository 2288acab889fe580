/*
 * Builds the pieces that the layouts of the war screens share, such as guild plates, buildings,
 * soldiers and duel plates. Pieces on the battlefield take their places from `mapPositions`, the
 * same points that the walking times are computed from, so pictures and timing stay in agreement.
 * Node names are put together from route key, side and index, and other code looks nodes up by
 * these names. Soldiers start at x 9999, far outside the map, until an animation places them.
 */
import {
  button,
  component,
  frame,
  hidden,
  iconButton,
  label,
  type NodeSpec,
  node,
  playerHead,
  renderedBy,
  row,
  sprite,
  TEXT_COLORS,
  withComponents,
} from '#component/kit';
import { CrystalPos, EntityPos } from './mapPositions';

/**
 * The layouts build their atlas paths with this function, so a move of the atlas needs a change
 * only here.
 */
export const uiPath = (name: string): string => `guild_war/ui/ui_atlas/${name}`;

/**
 * Left is the player's guild, right is the opponent. The letters are also the endings of node
 * names.
 */
type Side = 'l' | 'r';
const TEAM_COLORS = { l: 'blue', r: 'red' } as const;
/**
 * Factor for x offsets that mirrors one side onto the other. An offset of 94 becomes -94 on the
 * left and stays 94 on the right.
 */
const SIDE_DIRECTIONS = { l: -1, r: 1 } as const;

/** Distance from a building's position down to the lower edge of its picture, in pixels. */
const BASE_OFFSET = 20;
/**
 * Height of a building's effect above the building's position, in map units.
 */
const EFFECT_OFFSET = 60;

/** Plate with a guild's flag and name. If `tap` is given, a button with that name covers the plate. */
export const guildPlate = (side: Side, names: { guild: string; fightCap?: string; tap?: string }): NodeSpec => {
  // Puts the flag on the outer side of the plate: at x -87 on the left and at 87 on the right.
  const direction = SIDE_DIRECTIONS[side];
  const textLabel = (name: string, y: number, size: number, color: number): NodeSpec =>
    label(name, '', {
      at: [43 * direction, y],
      align: side === 'l' ? 'left' : 'right',
      size: [164, 36],
      style: { size, color, outline: 2.6 },
    });
  // With a second line, the guild's name moves up to y 16 to make room for the line at -17.
  // Without one, it is centred at 0. The tap area is added last so that it lies above the pictures
  // and texts.
  const plate = node(`guild_${side}`, { size: [262, 90] }, [
    sprite('plate', uiPath(`plate_${TEAM_COLORS[side]}`)),
    sprite(`avatar_bg_${side}`, '', { at: [87 * direction, -4], scale: 0.6 }),
    sprite(`avatar_${side}`, '', { at: [87 * direction, -2], size: [50, 50] }),
    sprite('rod', 'guild/ui/guild/rod', { at: [87 * direction, 40], scale: 0.6 }),
    label('wenhao_img', '？', { at: [87 * direction, 0], style: { size: 44, color: 0xffffff, outline: 4 } }),
    textLabel(names.guild, names.fightCap ? 16 : 0, 25, TEXT_COLORS.light),
    ...(names.fightCap ? [textLabel(names.fightCap, -17, 21, TEXT_COLORS.number)] : []),
    ...(names.tap ? [node(names.tap, { size: [262, 82], components: [component('GameButton')] })] : []),
  ]);
  // The keys repeat the names of the nodes built above, so both have to change together. The guild
  // label has a different name in each screen, and this table tells `GuildWarHead` which node
  // plays which part. Without `fightCap`, the spread adds no entry.
  return renderedBy(plate, 'GuildWarHead', {
    [`avatar_bg_${side}`]: 'cloth',
    [`avatar_${side}`]: 'emblem',
    wenhao_img: 'unknown',
    [names.guild]: 'guildName',
    ...(names.fightCap && { [names.fightCap]: 'fightCap' }),
  });
};

/**
 * The anchor is the middle of the lower edge, so a building keeps its foot in place when its
 * picture is replaced by one of another height. A tower at y 33 has its foot at 13 and its effect
 * at 93.
 */
const buildingNodes = (name: string, picture: string, { x, y }: { x: number; y: number }): NodeSpec[] => [
  sprite(name, uiPath(picture), { at: [x, y - BASE_OFFSET], anchor: [0.5, 0] }),
  node(`${name}_eff`, { at: [x, y + EFFECT_OFFSET], components: [component('GameSpine')] }),
];

/**
 * The first trophy is nearest to the middle of the screen on both sides. The offsets for indexes 1
 * to 3 are -6, 36 and 78 on the right, and the same with opposite signs on the left.
 */
const trophy = (side: Side, index: number): NodeSpec =>
  node(`trophy_${side}_${index}`, { at: [(36 + 42 * (index - 2)) * SIDE_DIRECTIONS[side], 0] }, [
    hidden(sprite(`score_icon_${side}_0${index}_eff`, uiPath('glow'))),
    sprite(`score_icon_${side}_0${index}`, uiPath('gj_icon_jiangbei3'), { scale: 0.9 }),
  ]);

/** Trophies of a guild, one for each route. They show which routes the guild has won. */
export const trophies = (side: Side, at: [number, number]): NodeSpec =>
  node(`trophies_${side}`, { at }, [trophy(side, 1), trophy(side, 2), trophy(side, 3)]);

/** Towers and crystals, sorted from back to front. */
export const buildings = (): NodeSpec[] => {
  // Points 1 and 4 of a route are the own and the opposing tower. `openRocketSelection` finds the
  // opposing ones by names such as `ta_Top_r`.
  const towers = Object.entries(EntityPos).flatMap(([routeKey, points]) => [
    { place: points[1], trees: buildingNodes(`ta_${routeKey}_l`, 'gj_img_lanta', points[1]) },
    { place: points[4], trees: buildingNodes(`ta_${routeKey}_r`, 'gj_img_hongta', points[4]) },
  ]);
  const crystals = [
    { place: CrystalPos[0], trees: buildingNodes('ta_shuijin_l', 'gj_img_lanshuijing', CrystalPos[0]) },
    { place: CrystalPos[1], trees: buildingNodes('ta_shuijin_r', 'gj_img_hongshuijing', CrystalPos[1]) },
  ];
  // A higher y is further back and has to be drawn first. The opposing tower at y 249 comes first,
  // then the crystal at 217, and the own tower at -298 comes last. Sorting whole buildings keeps
  // each effect directly behind its picture in the list.
  return [...towers, ...crystals].sort((a, b) => b.place.y - a.place.y).flatMap(({ trees }) => trees);
};

/** Nodes for the soldiers of all slots. The opponent's soldiers face left. */
export const soldiers = (): NodeSpec[] =>
  [5, 2, 6, 3, 4, 1].map((slot) =>
    node(`model_0${slot}`, { at: [9999, 0], components: [component('RoleSpine', { scale: 0.27, isFlipX: slot < 4 })] }),
  );

/** Plate with the current duel on a route. */
export const duelPlate = (routeKey: string, at: [number, number]): NodeSpec => {
  // Each head is 60 wide and centred 94 from the middle, so it reaches 9 pixels beyond the plate's
  // edge at 115.
  const head = (side: Side): NodeSpec =>
    node(`player_${routeKey}_${side}`, { at: [94 * SIDE_DIRECTIONS[side], 0], size: [60, 60] }, [
      playerHead('playerHead', { scale: 0.6 }),
      sprite('res_icon', uiPath('crown'), { at: [0, 34] }),
    ]);
  const lives = (side: Side, color: number): NodeSpec =>
    label(`score_${routeKey}_${side}`, '', { at: [43 * SIDE_DIRECTIONS[side], 0], style: { size: 27, color } });
  // Starts hidden, because a route has no duel to show until its soldiers fight.
  return hidden(
    frame(`duel_${routeKey}`, uiPath('duel'), { at, size: [230, 54] }, [
      head('l'),
      head('r'),
      lives('l', 0xbfe0ff),
      lives('r', 0xffc4b6),
      sprite(`jian_${routeKey}`, uiPath('swords')),
      sprite(`fighting_res_${routeKey}`, uiPath('gj_img_ping'), { at: [0, 30] }),
    ]),
  );
};

/**
 * Gives the player's count and the rocket's findings the same look, so the two can be compared at
 * a glance.
 */
const infoPill = (name: string, at: [number, number], children: NodeSpec[]): NodeSpec =>
  row(name, { background: 'pill/cocoa', at, size: [0, 38], padding: [12, 0], gap: 4 }, children);

/** Positions of the route buttons, near the points where the soldiers meet. */
const ROUTE_BUTTONS: readonly [x: number, y: number][] = [
  [-222, 248],
  [44, -64],
  [260, -268],
];

/**
 * Information on a route before the battle: the number of members, a mark if the player is there, and what a rocket has
 * revealed.
 */
export const routeInfo = (routeKey: string, index: number): NodeSpec => {
  // Both pills hang 32 units below their towers and follow them if `EntityPos` changes. The own
  // tower of the upper route is at y 33, so its pill is at 1.
  const [, ownTower, , , otherTower] = EntityPos[routeKey];
  // `index` starts at 1, like the index of a route, so the position of the button is looked up at
  // `index - 1`. The rocket's pill starts hidden, since nothing is revealed before a rocket is
  // fired.
  return node(`route_${routeKey}`, {}, [
    infoPill(
      `${routeKey}_num`,
      [ownTower.x, ownTower.y - 32],
      [
        sprite(`${routeKey}_My`, uiPath('own'), { scale: 0.7 }),
        label(`${routeKey}_num_lb`, '', { style: { size: 24, color: TEXT_COLORS.light } }),
      ],
    ),
    hidden(
      infoPill(
        `lighting_about_${routeKey}_gp`,
        [otherTower.x, otherTower.y - 32],
        [
          sprite('rocket', uiPath('rocket'), { scale: 0.8 }),
          label(`${routeKey}_about_num_lb`, '', { style: { size: 24, color: TEXT_COLORS.number } }),
        ],
      ),
    ),
    button(`format_btn_0${index}`, '编辑队伍', { at: ROUTE_BUTTONS[index - 1], size: [156, 58], skin: 'blue' }),
  ]);
};

/**
 * The positions are relative to the middle of a header 720 wide, so the close button is 52 pixels
 * from its right edge.
 */
export const closeAndHelpButtons = (): NodeSpec[] => [
  iconButton('help_btn', 'btn/help', { at: [234, 20] }),
  iconButton('back_btn', 'btn/close', { at: [308, 20] }),
];

/** Feather that floats in the air. */
export const floatingFeather = (name: string, at: [number, number], angle: number, seconds: number): NodeSpec =>
  withComponents(
    sprite(name, uiPath('feather'), { at, angle }),
    component('SwayAnimation', { x: 14, y: 10, angle: 24, seconds }),
  );
