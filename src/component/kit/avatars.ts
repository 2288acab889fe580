import type { ComponentTypes } from '#engine/layout/ComponentTypes';
import { component, componentRef, type NodeSpec, node, nodeRef, type Props } from '#engine/layout/kit';
import { frame, label, sprite, TEXT_COLORS } from './basics';
import { renderedBy } from './lists';
import { bindComponent, hidden, type NodeOptions, withComponents } from './nodeHelpers';
import { row } from './rowAndColumn';

type AvatarOptions = Omit<NodeOptions, 'size'> & { props?: Props<ComponentTypes['PlayerHeadDataComponent']> };

/**
 * A badge with the player's level. `scale` is the scale of the avatar that contains the badge. On small avatars the
 * text is enlarged to stay readable.
 */
const levelBadge = (x: number, owner: 'ours' | 'theirs' = 'ours', scale = 1): NodeSpec => ({
  ...sprite('img_level', `bar/level_${owner}`, { at: [x, -38] }),
  children: [label('lb_level', '', { style: { size: Math.max(20, 20 / scale), color: 0xffffff, outline: 3 } })],
});

/** A player's avatar, 98 × 98 pixels. */
export const playerHead = (name: string, { props, ...nodeOptions }: AvatarOptions = {}): NodeSpec => {
  const picture = node('btn_head', { size: [98, 98], components: [component('GameButton')] }, [
    sprite('img_bg', 'item_frame/common_img_wppzk_0', { size: [92, 92] }),
    sprite('img_avatar', '', { size: [80, 80] }),
    sprite('img_frame', '', { size: [98, 98] }),
    levelBadge(40, 'ours', typeof nodeOptions.scale === 'number' ? nodeOptions.scale : 1),
  ]);
  return renderedBy(
    node(name, { ...nodeOptions, size: [98, 98] }, [picture]),
    'PlayerHeadDataComponent',
    { img_avatar: 'avatar', img_frame: 'imgFrame', img_level: 'levelGround', lb_level: 'level' },
    { button: componentRef('GameButton', 'btn_head'), ...props },
  );
};

/**
 * Avatar of a player in a list of past fights. If the player has lost, the view activates the node "cone_…". The avatar
 * then wears a cone, and shakes its head when `replayButton` is pressed.
 */
export const fighterAvatar = (
  name: string,
  replayButton: string,
  { at, scale, ...head }: AvatarOptions = {},
): NodeSpec =>
  withComponents(
    node(`${name}_place`, { at }, [
      hidden(sprite(`cone_${name}`, 'cone', { scale })),
      playerHead(name, { ...head, scale }),
    ]),
    component('HeadShake', { replayButton: componentRef('GameButton', replayButton), cone: nodeRef(`cone_${name}`) }),
  );

/** Picture of an entity in the style of an avatar, 98 × 98 pixels. */
export const entityAvatar = (name: string, nodeOptions: Omit<NodeOptions, 'size'> = {}): NodeSpec => {
  const head = node(name, { ...nodeOptions, size: [98, 98] }, [
    node('gp_effect'),
    sprite('ground', 'item_frame/common_img_wppzk_0', { size: [98, 98] }),
    sprite('img_bg', '', { size: [98, 98] }),
    sprite('img_icon', '', { size: [74, 74] }),
    sprite('img_frame', '', { size: [98, 98] }),
    sprite('img_tag', '', { at: [-30, 30] }),
    label('blb_level', '', { at: [26, 32], size: [48, 28], style: { size: 20, color: 0xffffff, outline: 3 } }),
    node('gp_effect1'),
  ]);
  return bindComponent(head, 'PlayerHead', {
    img_bg: 'GameSprite',
    img_icon: 'GameSprite',
    img_frame: 'GameSprite',
    img_tag: 'GameSprite',
    blb_level: 'Label',
    gp_effect: 'Node',
    gp_effect1: 'Node',
  });
};

/** Panel for one of the two players in `versus`. `direction` is −1 for the left player and 1 for the right one. */
const fighterPanel = (name: string, direction: -1 | 1): NodeSpec => {
  const text = (name: string, y: number, size: number, color: number): NodeSpec =>
    label(name, '', {
      at: [50 * direction, y],
      align: direction < 0 ? 'left' : 'right',
      size: [184, 36],
      style: { size, color },
    });
  const avatar = component('PlayerVSAvatar', {
    PlayerIcon: componentRef('GameSprite', 'icon'),
    PlayerName: componentRef('Label', 'lb_name'),
    PlayerLevel: componentRef('Label', 'lb_level'),
    FightsCap: componentRef('Label', 'lb_fight'),
    node_img: nodeRef('avatar'),
  });
  return node(name, { at: [184 * direction, 0], size: [320, 120], components: [avatar] }, [
    frame('bg', direction < 0 ? 'pill/teal' : 'pill/red', { size: [320, 92] }),
    node('avatar', { at: [108 * direction, 0], size: [104, 104], components: [component('GameButton')] }, [
      sprite('icon_bg', 'item_frame/common_img_wppzk_0', { size: [100, 100] }),
      sprite('icon', '', { size: [80, 80] }),
      levelBadge(40 * direction, direction < 0 ? 'ours' : 'theirs'),
    ]),
    text('lb_name', 19, 26, 0xffffff),
    text('lb_fight', -18, 25, TEXT_COLORS.light),
    node('Layout_buff', {
      at: [50 * direction, -64],
      size: [180, 30],
      components: [component('Arrangement', { type: 'horizontal', spacingX: 4 })],
    }),
  ]);
};

/** Two players who fight each other. The players' nodes are `node_left` and `node_right`. */
export const versus = (name: string, nodeOptions: Omit<NodeOptions, 'size'> = {}): NodeSpec =>
  node(name, { ...nodeOptions, size: [700, 130] }, [
    fighterPanel('node_left', -1),
    fighterPanel('node_right', 1),
    label('vs', 'VS', { size: [80, 60], style: { size: 44, color: TEXT_COLORS.number, outline: 6 } }),
  ]);

/** A row of up to five medals. */
export const medalRow = (name: string, nodeOptions: Omit<NodeOptions, 'size'> = {}): NodeSpec => {
  const names = [1, 2, 3, 4, 5].map((i) => `img_rank${i}`);
  const medals = names.map((image) => sprite(image, '', { size: [84, 96] }));
  const images = names.map((image) => componentRef('GameSprite', image));
  return withComponents(row(name, { gap: 8, ...nodeOptions }, medals), component('PlayerPanelRankItem', { images }));
};
