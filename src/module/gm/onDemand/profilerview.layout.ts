import { label, layout, node, pinned, screen, sprite } from '#component/kit';

const size: [number, number] = [300, 400];

export default layout(
  'gm/prefabs/profilerview',
  screen([
    pinned(
      node('gp_voew', { size }, [
        sprite('ground', 'gm/ui/white_rect', { size, color: 0x1c1410, opacity: 190 }),
        label('lb_figures', '', {
          size: [size[0] - 24, size[1] - 16],
          style: { size: 21, color: 0xffffff, horizontalAlign: 'left', verticalAlign: 'top' },
        }),
      ]),
      { left: 0, top: 80 },
    ),
  ]),
);
