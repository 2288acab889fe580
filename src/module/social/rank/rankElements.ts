import {
  button,
  characterModel,
  component,
  frame,
  guildFlag,
  itemCell,
  label,
  type NodeOptions,
  type NodeSpec,
  node,
  playerHead,
  renderedBy,
  richText,
  row,
  scrollerList,
  sprite,
  TEXT_COLORS,
} from '#component/kit';

// This file contains the elements that the pages of the ranking panel share. Positions are relative to the centre of
// the window.

const uiPath = (name: string): string => `rank/ui/rank/${name}`;

export const ROW_SIZE = [566, 72] as const;

/** Row of a ranking, for a player or a guild. Tapping a player opens their info. */
export function rankRow(
  name: string,
  background: string,
  { isOwn = false, ...options }: NodeOptions & { isOwn?: boolean } = {},
): NodeSpec {
  const [width, height] = options.size ?? ROW_SIZE;
  const [text, softColor, valueColor] = isOwn
    ? [0xfffdf4, 0xf0fffb, TEXT_COLORS.number]
    : [TEXT_COLORS.text, TEXT_COLORS.soft, TEXT_COLORS.stress];
  const [left, right] = [-width / 2, width / 2];
  const smallLabel = (name: string): NodeSpec => label(name, '', { style: { size: 20, color: softColor } });
  return renderedBy(
    frame(name, background, { ...options, size: [width, height] }, [
      sprite('itemBg', '', { size: [width, height] }, { type: 'sliced' }),
      sprite('rank_img', '', { at: [left + 40, 2], scale: 0.66 }),
      label('rankTxt', '', { at: [left + 40, 2], size: [66, 40], style: { size: 32, color: softColor } }),
      label('noRankTxt', '未上榜', { at: [left + 42, 2], size: [72, 40], style: { size: 22, color: softColor } }),
      playerHead('playerHead', { at: [left + 108, 2], scale: 0.62, props: { clickHead: false } }),
      sprite('player_frame_plus', uiPath('crown'), { at: [left + 108, 34], scale: 0.8 }),
      guildFlag('guildHead', { active: false, at: [left + 108, 2], scale: 0.4 }),
      label('playerName', '', { at: [left + 164, 15], align: 'left', style: { size: 26, color: text } }),
      row('notes', { at: [left + 164, -16], gap: 6, size: [0, 28], anchor: [0, 0.5] }, [
        smallLabel('server_num'),
        smallLabel('keyTxt01'),
        smallLabel('valueTxt01'),
        row('guild_member_gp', { gap: 2, size: [0, 28] }, [sprite('pack', uiPath('pack')), smallLabel('guild_num')]),
        sprite('rise_img', ''),
      ]),
      // Light background for the rich text in the player's own row. The colours of the text can't be read without it.
      ...(isOwn ? [frame('richGround', 'panel/value', { at: [left + 416, 2], size: [156, 62] })] : []),
      richText('richText', 150, { at: [left + 416, 28], anchor: [0.5, 1], style: { fontSize: 20, lineHeight: 26 } }),
      row('ending', { at: [right - 18, 2], gap: 8, size: [0, height], anchor: [1, 0.5] }, [
        node('values', { size: [150, height] }, [
          label('keyTxt', '', { at: [75, 17], align: 'right', size: [150, 26], style: { size: 20, color: softColor } }),
          label('valueTxt', '', {
            at: [75, -14],
            align: 'right',
            size: [150, 36],
            style: { size: 28, color: valueColor },
          }),
        ]),
        button('checkBtn', '查看', { size: [96, 52], skin: 'green' }),
      ]),
    ]),
    'RnakSubViewItem',
    { checkBtn: 'check' },
    { touchEnable: true },
  );
}

/** Seat for one of the top three players. `at` is the seat's position on the floor. */
export function seat(rank: 1 | 2 | 3, name: string, at: [x: number, y: number], dimensions: SeatDimensions): NodeSpec {
  const { size, feetY, scale, plateY } = dimensions;
  const furnitureOptions = { at: [0, size / 2 - 52] as [number, number] };
  const plateLabel = (text: string, y: number, fontSize: number, color: number) =>
    label(text, '', {
      at: [0, plateY + y],
      size: [(rank === 1 ? 214 : 190) - 18, 32],
      style: { size: fontSize, color },
    });
  return renderedBy(
    node(`rank${rank}`, { at }, [
      sprite('back', uiPath(`${name}_back`), furnitureOptions),
      characterModel('playerModel', 'summoner_marshal', {
        at: [0, feetY],
        scale: rank === 3 ? [-scale, scale] : scale,
        ...(rank === 1 && { action: 'qingzhu' }),
      }),
      guildFlag('guildHead', { active: false, at: [0, feetY + 90] }),
      sprite('front', uiPath(`${name}_front`), furnitureOptions),
      sprite('plate', uiPath(`plate${rank}`), { at: [0, plateY] }),
      plateLabel('nameTxt', 13, 24, TEXT_COLORS.light),
      plateLabel('valueTxt', -15, 22, TEXT_COLORS.number),
      sprite('rise_img', '', { at: [rank === 1 ? 72 : 62, plateY + 42] }),
      label('noRankImg', '虚位以待', { at: [0, plateY], style: { size: 24, color: TEXT_COLORS.lightSoft } }),
      node('touchNode', { at: [0, 60], size: [190, 260], components: [component('GameButton', { Scale: false })] }),
    ]),
    'RnakSubViewTop3Item',
    { touchNode: 'openCard' },
  );
}

interface SeatDimensions {
  /** Height of the furniture's picture. */
  size: number;
  /** y of the character's feet. */
  feetY: number;
  scale: number;
  /** y of the name plate's centre. */
  plateY: number;
}

/**
 * Pup that sleeps on a sofa and dreams of rewards. Positions in `dream` are relative to the centre of the dream bubble.
 */
export const dreamScene = (dream: NodeSpec[]): NodeSpec[] => [
  sprite('sofa_back', uiPath('sofa_back'), { at: [0, 163] }),
  sprite('sleeper', 'pup/asleep', { at: [0, 176], scale: 0.8 }),
  sprite('sofa_front', uiPath('sofa_front'), { at: [0, 163] }),
  sprite('cloud', uiPath('dream'), { at: [0, 362] }),
  node('dream', { at: [0, 394] }, dream),
];

const REWARD_LIST_SIZE: [number, number] = [600, 106];

/** List row with a goal and its rewards. `goalNodes` shows the goal. */
export const rewardRow = (goalNodes: NodeSpec[]): NodeSpec =>
  node('entry', { size: [REWARD_LIST_SIZE[0] - 34, REWARD_LIST_SIZE[1]] }, [
    sprite('img_bg', '', { size: [REWARD_LIST_SIZE[0] - 34, REWARD_LIST_SIZE[1]] }, { type: 'sliced' }),
    ...goalNodes,
    scrollerList('rewards', {
      at: [102, 3],
      size: [340, 92],
      type: 'horizontal',
      gap: 10,
      item: itemCell('reward', { width: 84, props: { touchEnable: true } }),
      props: { needPlayAnimation: false, autoFitCenter: true },
    }),
  ]);

/** List of reward rows on a long rug, with column headings. */
export const rewardRowList = (headings: readonly [left: NodeSpec, right: NodeSpec], item: NodeSpec): NodeSpec[] => [
  sprite('rug', uiPath('long_rug'), { at: [0, -287] }),
  frame('headings', 'pill/cocoa', { at: [0, -96], size: [560, 40] }, [...headings]),
  scrollerList('content', { at: [0, -304], size: [REWARD_LIST_SIZE[0] - 34, 372], gap: 8, item }),
];

export const columnHeading = (name: string, text: string, x: number): NodeSpec =>
  label(name, text, { at: [x, 1], size: [200, 34], style: { size: 24, color: TEXT_COLORS.lightSoft } });
