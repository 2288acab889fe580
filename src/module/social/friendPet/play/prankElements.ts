/*
 * Builds the scene that the interaction windows share and binds its dogs and picture to
 * `InteractionScene`, which fills them. The picture comes last, so it covers the dogs.
 */
import { bindComponent, characterModel, type NodeOptions, type NodeSpec, node, sprite } from '#component/kit';
import { uiPath } from '../petElements';

/**
 * The pet uses it negated in x, as (-0.5, 0.5), which mirrors its model.
 */
const DOG_SCALE = 0.5;

/** The scene of an interaction, 560 × 300 pixels. */
export const interactionScene = (nodeOptions: NodeOptions): NodeSpec =>
  bindComponent(
    node('prank', nodeOptions, [
      sprite('bakery', uiPath('bakery')),
      characterModel('pet', '', { scale: [-DOG_SCALE, DOG_SCALE] }),
      characterModel('master', '', { scale: DOG_SCALE }),
      sprite('interactImg', ''),
    ]),
    'InteractionScene',
    { master: 'RoleSpine', pet: 'RoleSpine', interactImg: 'GameSprite' },
  );
