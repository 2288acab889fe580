import { bindComponent, figure, type NodeOptions, type NodeSpec, node, sprite } from '#component/kit';
import { ui } from '../petElements';

const SIZE = 0.5;

/** The scene of an interaction, 560 × 300 pixels. */
export const prank = (spot: NodeOptions): NodeSpec =>
  bindComponent(
    node('prank', spot, [
      sprite('bakery', ui('bakery')),
      figure('pet', '', { scale: [-SIZE, SIZE] }),
      figure('master', '', { scale: SIZE }),
      sprite('interactImg', ''),
    ]),
    'Prank',
    { master: 'RoleSpine', pet: 'RoleSpine', interactImg: 'GameSprite' },
  );
