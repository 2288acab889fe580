import { component, componentRef, hidden, type NodeSpec, node, renderedBy, sprite } from '#component/kit';

/** The player's portrait. A tap on it opens the player's info. */
const portrait = renderedBy(
  node('playerHeadNode', { size: [174, 130] }, [
    node('btn_head', { size: [174, 130], components: [component('GameButton', { Scale: false }), component('Mask')] }, [
      sprite('img_avatar', '', { at: [4, -6], size: [142, 142] }),
    ]),
  ]),
  'PlayerHeadDataComponent',
  { img_avatar: 'avatar' },
  { button: componentRef('GameButton', 'btn_head') },
);

/** A player's photo on the strip of the booth. */
export const friendPhoto = (at: [number, number]): NodeSpec =>
  renderedBy(
    node('photo', { at }, [
      sprite('backdrop', 'friend/ui/backdrop'),
      sprite('intrusion', ''),
      portrait,
      hidden(sprite('faded', 'friend/ui/faded')),
      sprite('strip', 'friend/ui/strip'),
      hidden(sprite('snore', 'friend/ui/snore', { at: [56, 40] })),
    ]),
    'FriendPhotoComponent',
  );
