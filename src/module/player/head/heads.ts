import { common, frame, ink, label, type Spot, sprite } from '#component/kit/basics';
import { node, nodeRef, type Props, part, partRef, type Tree } from '#engine/layout/kit';
import type { Parts } from '#engine/layout/Parts';

type HeadOptions = Omit<Spot, 'size'> & { props?: Props<Parts['PlayerHeadDataComponent']> };

const bindings = ['img_avatar:avatar', 'img_frame:imgFrame', 'img_level:levelGround', 'lb_level:level'];

const levelBadge = (x: number, owner: 'ours' | 'theirs' = 'ours'): Tree => ({
  ...sprite('img_level', `${common}bar/level_${owner}`, { at: [x, -38] }),
  children: [label('lb_level', '', { size: [30, 26], style: { size: 18, color: 0xffffff } })],
});

/** A player's head, 98 wide and high. */
export const playerHead = (name: string, { props, ...spot }: HeadOptions = {}): Tree => {
  const head = part('PlayerHeadDataComponent', {
    attachData: bindings.map((value) => ({ value })),
    button: partRef('GameButton', 'btn_head'),
    ...props,
  });
  return node(name, { ...spot, size: [98, 98], parts: [head] }, [
    node('btn_head', { size: [98, 98], parts: [part('GameButton')] }, [
      sprite('img_bg', `${common}item_frame/common_img_wppzk_0`, { size: [92, 92] }),
      sprite('img_avatar', '', { size: [80, 80] }),
      sprite('img_frame', '', { size: [98, 98] }),
      levelBadge(40),
    ]),
  ]);
};

/** The head of an entity, 98 wide and high. */
export const entityHead = (name: string, spot: Omit<Spot, 'size'> = {}): Tree => {
  const head = part('PlayerHead', {
    img_bg: partRef('GameSprite', 'img_bg'),
    img_icon: partRef('GameSprite', 'img_icon'),
    img_frame: partRef('GameSprite', 'img_frame'),
    img_tag: partRef('GameSprite', 'img_tag'),
    blb_level: partRef('Label', 'blb_level'),
    gp_effect: nodeRef('gp_effect'),
    gp_effect1: nodeRef('gp_effect1'),
  });
  return node(name, { ...spot, size: [98, 98], parts: [head] }, [
    node('gp_effect'),
    sprite('ground', `${common}item_frame/common_img_wppzk_0`, { size: [98, 98] }),
    sprite('img_bg', '', { size: [98, 98] }),
    sprite('img_icon', '', { size: [78, 78] }),
    sprite('img_frame', '', { size: [98, 98] }),
    sprite('img_tag', '', { at: [-30, 30] }),
    label('blb_level', '', { at: [26, 32], size: [48, 28], style: { size: 20, color: 0xffffff, outline: 3 } }),
    node('gp_effect1'),
  ]);
};

/** One side of `versus`; −1 stands left and looks to the right. */
const side = (name: string, way: -1 | 1): Tree => {
  const text = (name: string, y: number, size: number, color: number): Tree =>
    label(name, '', {
      at: [50 * way, y],
      anchor: [way < 0 ? 0 : 1, 0.5],
      size: [184, 36],
      style: { horizontalAlign: way < 0 ? 'left' : 'right', wrap: false, size, color },
    });
  const avatar = part('PlayerVSAvatar', {
    PlayerIcon: partRef('GameSprite', 'icon'),
    PlayerName: partRef('Label', 'lb_name'),
    PlayerLevel: partRef('Label', 'lb_level'),
    FightsCap: partRef('Label', 'lb_fight'),
    node_img: nodeRef('avatar'),
  });
  return node(name, { at: [184 * way, 0], size: [320, 120], parts: [avatar] }, [
    frame('bg', way < 0 ? 'pill/teal' : 'pill/red', { size: [320, 92] }),
    node('avatar', { at: [108 * way, 0], size: [104, 104], parts: [part('GameButton')] }, [
      sprite('icon_bg', `${common}item_frame/common_img_wppzk_0`, { size: [100, 100] }),
      sprite('icon', '', { size: [80, 80] }),
      levelBadge(40 * way, way < 0 ? 'ours' : 'theirs'),
    ]),
    text('lb_name', 19, 26, 0xffffff),
    text('lb_fight', -18, 24, ink.number),
    node('Layout_buff', {
      at: [50 * way, -64],
      size: [180, 30],
      parts: [part('Arrangement', { type: 'horizontal', spacingX: 4 })],
    }),
  ]);
};

/** Two players who fight each other: the sides are `node_left` and `node_right`. */
export const versus = (name: string, spot: Omit<Spot, 'size'> = {}): Tree =>
  node(name, { ...spot, size: [700, 130] }, [
    side('node_left', -1),
    side('node_right', 1),
    label('vs', 'VS', { size: [80, 60], style: { size: 44, color: ink.number, outline: 6 } }),
  ]);

/** A row for up to five medals. */
export const rankRow = (name: string, spot: Omit<Spot, 'size'> = {}): Tree => {
  const names = [1, 2, 3, 4, 5].map((i) => `img_rank${i}`);
  const row = part('Arrangement', { type: 'horizontal', resizeMode: 'container', spacingX: 8 });
  const medals = part('PlayerPanelRankItem', { images: names.map((image) => partRef('GameSprite', image)) });
  return node(
    name,
    { ...spot, size: [460, 96], parts: [row, medals] },
    names.map((image) => sprite(image, '', { size: [84, 96] })),
  );
};
