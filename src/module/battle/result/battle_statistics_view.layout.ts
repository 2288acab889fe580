/*
 * Describes the window with the statistics of a fight: the tug-of-war on top, the two players with
 * their results below it, then a legend and the list of units. Each row holds a left and a right
 * unit built by the same functions, where a `direction` of −1 or 1 mirrors the positions.
 * `COLUMNS` drives both the legend and the bars, so their colours and order agree.
 * BattleStatisticsView, BattleStatisticsRow and BattleStatisticsItem reach the nodes by the names
 * given here.
 */
import {
  bindComponent,
  component,
  componentRef,
  FILL_PARENT,
  frame,
  itemCell,
  label,
  layout,
  type NodeSpec,
  node,
  pinned,
  renderedBy,
  scrollerList,
  sprite,
  window,
  withComponents,
} from '#component/kit';
import { playerPlate } from './playerPlate';

const resultPicture = (name: string) => `battle/ui/result/${name}`;

/**
 * Picture folder, legend text and outline colour of each column. The order must match
 * BattleStatisticsItem, which writes damage dealt to column 1, healing to column 2 and damage
 * taken to column 3.
 */
const COLUMNS = [
  ['dealt', '伤害', 0x8a3d0c],
  ['healed', '治疗', 0x235c1f],
  ['taken', '承伤', 0x3f2a86],
] as const;

const BAR_WIDTH = 196;

/** Statistics bar that grows from the unit towards the middle of the screen. A `direction` of −1 is the left side. */
function statisticsBar(direction: -1 | 1, i: number): NodeSpec[] {
  const [column] = COLUMNS[i];
  // Node names count from 1, and the bars are stacked downwards: y is 34, 1 and −32.
  const [n, y] = [i + 1, 34 - 33 * i];
  // Starts with no width at the left end of the trough and is anchored there, so it grows in one
  // direction only.
  const barFill = frame('filling', resultPicture(`${column}/bar`), {
    at: [-BAR_WIDTH / 2, 0],
    size: [0, 27],
    anchor: [0, 0.5],
  });
  // The right bar is flipped with a scale of −1, so its filling grows to the left. The left bar
  // spans x from −204 to −8, the right one from 8 to 204.
  const barBackground = frame(
    `progress${n}`,
    resultPicture('trough'),
    { at: [106 * direction, y], size: [BAR_WIDTH, 27], scale: [-direction, 1] },
    [barFill],
  );
  const barComponents = [
    component('ProgressBar', { barSprite: componentRef('GameSprite', 'filling'), totalLength: BAR_WIDTH }),
    component('commonProgressBar', { progress: componentRef('ProgressBar', `progress${n}`), aniDuration: 0.5 }),
  ];
  const style = { size: 21, color: 0xffffff, outline: 2.8 };
  // The text and the award are siblings of the bar rather than children, so the flip of the right
  // bar doesn't mirror them.
  return [
    withComponents(barBackground, ...barComponents),
    label(`text${n}`, '', { at: [193 * direction, y], align: direction < 0 ? 'left' : 'right', style }),
    // Award for the best unit. In the first row, the award is closer to the middle, because it would hide the unit's
    // level otherwise.
    sprite(`award${n}`, resultPicture(`${column}/award`), {
      at: [i === 0 ? 258 * direction - 36 : 214 * direction, y],
    }),
  ];
}

function unitStatistics(direction: -1 | 1): NodeSpec {
  const cell = itemCell('cell', { at: [258 * direction, 1], width: 92 });
  // Both units of a row are as wide as the row itself and overlap. The background belongs to the
  // left unit, which comes first, so it lies behind both halves.
  const unitNode = node(direction < 0 ? 'unit_l' : 'unit_r', { size: [616, 118] }, [
    ...(direction < 0 ? [pinned(frame('bg', 'panel/value', { size: [616, 118], opacity: 190 }), FILL_PARENT)] : []),
    withComponents(cell, component('GameButton')),
    ...[0, 1, 2].flatMap((i) => statisticsBar(direction, i)),
  ]);
  // Connects the nodes to the fields of BattleStatisticsItem. `bg` is left out on the right, where
  // spreading `false` adds nothing. The item listens for taps on the GameButton of `cell`.
  return bindComponent(
    unitNode,
    'BattleStatisticsItem',
    {
      ...(direction < 0 && { bg: 'Node' }),
      text1: 'Label',
      progress1: 'commonProgressBar',
      award1: 'Node',
      text2: 'Label',
      progress2: 'commonProgressBar',
      award2: 'Node',
      text3: 'Label',
      progress3: 'commonProgressBar',
      award3: 'Node',
    },
    { baseItemNode: { node: 'cell' } },
  );
}

/**
 * Places the three signs at x = −140, 0 and 140.
 */
const legend = COLUMNS.map(([column, text, outlineColor], i) =>
  frame(column, resultPicture(`${column}/bar`), { at: [140 * (i - 1), 133], size: [112, 32] }, [
    sprite('sign', resultPicture(`${column}/sign`), { at: [-38, 0] }),
    label('text', text, { at: [16, 0], style: { size: 23, color: 0xffffff, outline: 3, outlineColor } }),
  ]),
);

/**
 * `showSide` builds these names from the index of the side plus 1, and replaces the text '胜利' with
 * the actual result.
 */
const playerWithResult = (direction: -1 | 1, n: 1 | 2): NodeSpec => {
  const outlineColor = direction < 0 ? 0x6e1710 : 0x1c2f63;
  return playerPlate(direction, { plate: `Group_${n}`, head: `player_head_${n}`, name: `name_lb_${n}` }, [
    label(`result_lb_${n}`, '胜利', {
      at: [52 * direction, -15],
      align: direction < 0 ? 'left' : 'right',
      style: { size: 33, outline: 4, outlineColor },
    }),
  ]);
};

/**
 * Drawn for a victory of the left side. Rope and bite marks are children of `tug`, so they sway
 * and flip together with the units.
 */
const tugOfWar = node('tug', { at: [0, 355] }, [
  node('leaning', { at: [-170, -70], angle: 14, scale: 0.44 }, [
    node('puller', { components: [component('RoleSpine')] }),
  ]),
  node('flying', { at: [270, -16], scale: [-0.4, 0.4] }, [
    node('pulled', { angle: -74, components: [component('RoleSpine')] }),
  ]),
  sprite('rope', resultPicture('rope'), { at: [2, 11], angle: -1.6 }),
  sprite('bite_l', resultPicture('bite'), { at: [-182, 27], angle: 18, scale: 0.88 }),
  sprite('bite_r', resultPicture('bite'), { at: [188, 16], angle: -12, scale: 0.8 }),
]);

export default layout(
  'battle/prefabs/view/battle_statistics_view',
  window({ title: '战斗记录', size: [680, 1046], canClose: false }, [
    sprite('meadow', resultPicture('meadow'), { at: [0, 360] }),
    tugOfWar,
    node('players', { at: [0, 227] }, [playerWithResult(-1, 1), playerWithResult(1, 2)]),
    frame('panel', 'panel/biscuit', { at: [0, -168], size: [624, 662] }, []),
    ...legend,
    scrollerList('units', {
      at: [0, -193],
      size: [624, 600],
      gap: 2,
      item: renderedBy(
        node('row', { size: [616, 118] }, [unitStatistics(-1), unitStatistics(1)]),
        'BattleStatisticsRow',
      ),
    }),
    label('hint', '点击空白区域关闭', { at: [0, -590], style: { size: 26, color: 0xdcebff, outline: 3 } }),
  ]),
);
