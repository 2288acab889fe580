import { frame, paragraph, type Tree } from '#component/kit';

/** What is told of a skin, below all of them. */
export const skinStory = (): Tree[] => [
  frame('story', 'panel/biscuit', { at: [0, -500], size: [628, 120] }, [
    paragraph('lb_desc', 580, { style: { horizontalAlign: 'center' } }),
  ]),
];
