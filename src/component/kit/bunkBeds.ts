/*
 * Builds a scrolling grid of bunk beds by taking the list that `scrollerList` makes, slipping a
 * tiled picture of the beds and a hidden pup into it, and framing it as a room, with tabs at the
 * top if there are any.
 */
import { BUNK_BED_LAYOUT } from '#define/BunkBedLayout';
import { component, type NodeSpec, node, nodeRef } from '#engine/layout/kit';
import { frame, sprite } from './basics';
import { type ScrollerListOptions, scrollerList } from './lists';
import { FILL_PARENT, hidden, pinned, withComponents } from './nodeHelpers';

type BunkOptions = Omit<ScrollerListOptions, 'type' | 'gap' | 'padding' | 'size'> & { rows: number; tabs?: NodeSpec };

/**
 * A list of heroes in bunk beds. Items are 130 × 184 pixels. The pillow is 20 pixels above the item's centre, and the
 * name 69 pixels below the centre.
 */
export function bunkBeds(name: string, { rows, tabs, at, ...options }: BunkOptions): NodeSpec {
  const { width, height, firstX, spacing } = BUNK_BED_LAYOUT;
  const size: [number, number] = [width, rows * height];
  const list = scrollerList(name, { ...options, size, type: 'grid', padding: [firstX - spacing / 2, 0] });
  const [content, ...otherChildren] = list.children!;
  const pup = hidden(sprite('bunk_pup', 'pup/asleep', { anchor: [0.5, 0.04], size: [133, 71] }));
  const beds = sprite('beds', 'bunks/beds', { size: [width, height], anchor: [0.5, 1] }, { type: 'tiled' });
  // The beds come before the content, so that they lie behind it. The pup replaces any children
  // that the content had, while the list's other children keep their order.
  const listWithBeds = { ...list, children: [beds, { ...content, children: [pup] }, ...otherChildren] };
  const bedroom = frame('bedroom', 'bunks/room', { size: [width + 12, size[1] + 12] }, [
    withComponents(listWithBeds, component('BunkBeds', { beds: nodeRef('beds'), pup: nodeRef('bunk_pup') })),
  ]);
  // Only the outermost node gets `at`, since the offset would otherwise apply twice when tabs wrap
  // the room.
  if (!tabs) return { ...bedroom, at };
  return node('tabbed_beds', { at, size: bedroom.size }, [pinned(tabs, { top: -27 }), pinned(bedroom, FILL_PARENT)]);
}
