import {
  bindComponent,
  component,
  hidden,
  label,
  type NodeSpec,
  node,
  redDot,
  sprite,
  withComponents,
} from '#component/kit';
import { uiPath } from '../petElements';

/** Kennel that stands for a pet slot. It stands on the lower edge of the node. */
export const kennel = (): NodeSpec =>
  bindComponent(
    node('kennel', { size: [136, 176], components: [component('GameButton')] }, [
      hidden(sprite('arrowImg', uiPath('ring'), { at: [0, -12] })),
      sprite('den', uiPath('den'), { at: [0, -12] }),
      sprite('tipsImg', '', { at: [0, -44] }),
      node('playerGroup', {}, [
        withComponents(
          sprite('playerHeadCompNode', '', { at: [2, -86], anchor: [0.5, 0], scale: 0.8 }),
          component('SwayAnimation', { y: 2, seconds: 2.4 }),
        ),
      ]),
      sprite('roof', uiPath('roof0'), { at: [0, 22] }),
      sprite('identityImg', '', { at: [0, 10], scale: 0.9 }),
      label('unlockTxt', '', {
        at: [0, -50],
        size: [76, 62],
        style: { size: 21, lineHeight: 26, color: 0xfff2a6, outline: 3 },
      }),
      redDot('redImg', { at: [46, 34] }),
    ]),
    'FriendPetMainViewPetItem',
    {
      arrowImg: 'Node',
      den: 'GameSprite',
      tipsImg: 'GameSprite',
      playerGroup: 'Node',
      playerHeadCompNode: 'GameSprite',
      roof: 'GameSprite',
      identityImg: 'GameSprite',
      unlockTxt: 'Label',
      redImg: 'Node',
    },
  );
