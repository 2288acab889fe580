import { button, layout, pinned, screen } from '#component/kit';

export default layout(
  'gm/prefabs/gm_button',
  screen([pinned(button('btn_gm', 'GM', { size: [92, 58], skin: 'blue' }), { left: 0, top: 8 })]),
);
