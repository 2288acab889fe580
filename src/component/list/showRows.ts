import type { Component } from '#engine/scene/Component';

/** Shows rows in the fixed slots of a layout. Slots without a row are hidden, and rows without a slot are left out. */
export function showRows<C extends Component, R>(
  places: readonly C[],
  rows: readonly R[],
  show: (place: C, row: R, index: number) => void,
): void {
  places.forEach((place, i) => {
    place.node.active = i < rows.length;
    if (place.node.active) show(place, rows[i], i);
  });
}
