import type { Component } from '#engine/scene/Component';

/** Shows rows in the fixed slots of a layout. Slots without a row are hidden, and rows without a slot are left out. */
export function showRows<C extends Component, R>(
  slots: readonly C[],
  rows: readonly R[],
  show: (slot: C, row: R, index: number) => void,
): void {
  slots.forEach((slot, i) => {
    slot.node.active = i < rows.length;
    if (slot.node.active) show(slot, rows[i], i);
  });
}
