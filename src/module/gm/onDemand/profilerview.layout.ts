/*
 * Lays out a translucent dark panel, pinned to the left edge of the screen 80 pixels below the
 * top, with one text label inset from the panel's edges.
 */
import { label, layout, node, pinned, screen, sprite } from '#component/kit';

const SIZE: [number, number] = [300, 400];

export default layout(
  'gm/prefabs/profilerview',
  screen([
    pinned(
      node('gp_voew', { size: SIZE }, [
        sprite('ground', 'gm/ui/white_rect', { size: SIZE, color: 0x1c1410, opacity: 190 }),
        label('lb_figures', '', {
          size: [SIZE[0] - 24, SIZE[1] - 16],
          style: { size: 21, color: 0xffffff, horizontalAlign: 'left', verticalAlign: 'top' },
        }),
      ]),
      { left: 0, top: 80 },
    ),
  ]),
);
