import { bindComponent, figure, type NodeOptions, type NodeSpec, node, sprite } from '#component/kit';
import { ui } from '../petElements';

const DOG_SCALE = 0.5;

/** The scene of an interaction, 560 × 300 pixels. */
export const prank = (nodeOptions: NodeOptions): NodeSpec =>
  bindComponent(
    node('prank', nodeOptions, [
      sprite('bakery', ui('bakery')),
      figure('pet', '', { scale: [-DOG_SCALE, DOG_SCALE] }),
      figure('master', '', { scale: DOG_SCALE }),
      sprite('interactImg', ''),
    ]),
    'Prank',
    { master: 'RoleSpine', pet: 'RoleSpine', interactImg: 'GameSprite' },
  );
