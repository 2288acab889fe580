/*
 * Shows the celebration after a capture: two effects and a spine animation over a backdrop, with a
 * name plate and a closing hint below. Both labels are empty here and need their text at run time,
 * under the names playerName and closeTips.
 */
import {
  celebrationBackdrop,
  component,
  effect,
  frame,
  label,
  layout,
  node,
  screen,
  TEXT_COLORS,
} from '#component/kit';

export default layout(
  'friendPet/prefabs/friendPetArrestSuccPanel',
  screen([
    celebrationBackdrop(-40),
    effect('bgEffect2', 'ui_zhuabuchenggong_02', { at: [0, 300] }),
    effect('bgEffect', 'ui_zhuabuchenggong_01', { at: [0, 300] }),
    node('box', { at: [0, -170], scale: 1.25 }, [
      node('playerEffect', {
        components: [component('GameSpine', { source: 'friendPet/ui/spine/ui_zhuabu/ui_zhuabu' })],
      }),
    ]),
    frame('name_plate', 'pill/cocoa', { at: [0, -256], size: [420, 66] }, [
      label('playerName', '', { at: [0, 2], size: [380, 50], style: { size: 34, color: TEXT_COLORS.light } }),
    ]),
    label('closeTips', '', { at: [0, -420], style: { size: 26, color: TEXT_COLORS.light } }),
  ]),
);
