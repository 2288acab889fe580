import { frame, paragraph, sprite, type Tree } from '#component/kit';

/** What is told of a skin, below all of them. */
export const skinStory = (): Tree[] => [
  frame('story', 'panel/biscuit', { at: [0, -462], size: [628, 108] }, [
    paragraph('lb_desc', 580, { style: { horizontalAlign: 'center' } }),
    sprite('guest', 'pup/asleep', { at: [196, -108], scale: 0.6 }),
  ]),
];
