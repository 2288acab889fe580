import { commonButton, listSheet, type NodeSpec, pinned } from '#component/kit';

/**
 * Lower end of the list, relative to the middle of the window. `alone`: without a button below the list. `aboveBox`:
 * with a button below the list.
 */
export const LIST_BOTTOM = { alone: -440, aboveBox: -346 };

/**
 * List of things to choose from, and a button that opens a box with such things. `top` is the y of the list's upper
 * edge. The view has to call `showBoxButton` to show the button.
 */
export const listWithBoxButton = (
  name: string,
  caption: string,
  { top, width, ...options }: Omit<Parameters<typeof listSheet>[1], 'size' | 'at'> & { top: number; width: number },
): NodeSpec[] => [
  pinned(listSheet(name, { ...options, size: [width, top - LIST_BOTTOM.alone] }), {
    top: -top,
    bottom: LIST_BOTTOM.alone,
  }),
  commonButton('boxBtn', caption, { at: [0, (LIST_BOTTOM.alone + LIST_BOTTOM.aboveBox) / 2], active: false }),
];
