/*
 * Builds the layout of a bar of resources. The bar is a list that takes a pill as its item
 * template, and both are plain trees that name the nodes their components refer to. Icon and
 * number are placeholders here.
 */
import { frame, iconButton, richText, type Spot, sprite } from '#component/kit/basics';
import { list } from '#component/kit/lists';
import { node, nodeRef, part, partRef, type Tree } from '#engine/layout/kit';

/** How much the player has of one thing, on a dark pill. */
export const resourceItem = (name: string, spot: Spot = {}): Tree => {
  const refs = {
    spriteIcon: partRef('GameSprite', 'spriteIcon'),
    labelNum: partRef('RichText', 'labelNum'),
    buttonAdd: partRef('GameButton', 'buttonAdd'),
  };
  // `spot` comes after the default size, so a caller may change 188 × 56, but `parts` comes after
  // `spot` and stays as given.
  return node(name, { size: [188, 56], ...spot, parts: [part('ResourseBarItemComponent', refs)] }, [
    frame('bg', 'pill/cocoa', { at: [4, -2], size: [176, 46] }),
    sprite('spriteIcon', '', { at: [-70, 2], size: [54, 54] }),
    richText('labelNum', 0, { at: [10, 0], anchor: [0.5, 0.5], style: { fontSize: 25, color: 0xfff3d2 } }),
    iconButton('buttonAdd', 'btn/plus', { at: [70, 0], scale: 0.42 }),
  ]);
};

export const resourceBar = (name: string, spot: Spot = {}): Tree =>
  node(name, { size: [700, 56], ...spot, parts: [part('ResourseBarComponent', { itemNode: nodeRef('itemNode') })] }, [
    list('itemNode', { item: resourceItem('resource_item') }),
  ]);
