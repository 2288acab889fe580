/*
 * Pins the button 138 from the right edge and 70 from the top.
 */
import { button, layout, pinned, screen } from '#component/kit';

export default layout(
  'gm/prefabs/gm_button',
  screen([pinned(button('btn_gm', 'GM', { size: [92, 54], skin: 'blue' }), { right: 138, top: 70 })]),
);
