import { commonButton, listSheet, type NodeSpec, pinned } from '#component/kit';

/** Lower end of the list, from the middle of its window: without and with the button below it. */
export const LIST_BOTTOM = { alone: -440, aboveBox: -346 };

/**
 * List of things to choose from, with its upper edge at `top`. Call `showBoxButton` to show the button below the list
 * if the player has boxes with such things.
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
