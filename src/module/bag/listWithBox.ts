import { commonButton, listSheet, type NodeSpec, pinned } from '#component/kit';

/** Where the list ends, from the middle of its window: with and without the button below it. */
export const END = { alone: -440, aboveBox: -346 };

/** What can be chosen, from `top` on. `offerBox` shows the button while there is more of it in the player's boxes. */
export const listWithBox = (
  name: string,
  caption: string,
  { top, width, ...options }: Omit<Parameters<typeof listSheet>[1], 'size' | 'at'> & { top: number; width: number },
): NodeSpec[] => [
  pinned(listSheet(name, { ...options, size: [width, top - END.alone] }), { top: -top, bottom: END.alone }),
  commonButton('boxBtn', caption, { at: [0, (END.alone + END.aboveBox) / 2], active: false }),
];
