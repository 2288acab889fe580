import { part, type Tree } from '#engine/layout/kit';

/** Lets the parts of a node stand below one another; those that are off take no room. */
export const inColumn = (tree: Tree, spacingY = 0, paddingY = 0): Tree => ({
  ...tree,
  parts: [
    ...(tree.parts ?? []),
    part('Arrangement', {
      type: 'vertical',
      resizeMode: 'container',
      align: 'center',
      spacingY,
      paddingTop: paddingY,
      paddingBottom: paddingY,
    }),
  ],
});
