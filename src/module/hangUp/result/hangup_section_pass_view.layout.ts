/*
 * Lays out a banner near the bottom of the screen: a plate with an empty label, and an animated
 * stamp at its right end. The stamp comes after the plate as its sibling, so `PopUpAnimation` sits
 * on the plate alone.
 */
import { component, effect, frame, label, layout, node, screen, TEXT_COLORS, withComponents } from '#component/kit';

/**
 * Used both as the effect to load and as the animation it starts with, so the two can't drift
 * apart.
 */
const STAMP_ANIMATION = 'ui_tongguanla_1_01';

export default layout(
  'hangup/prefabs/view/hangup_section_pass_view',
  screen([
    node('content_gp', { at: [0, -516] }, [
      withComponents(
        frame('plate', 'pill/red', { at: [55, 0], size: [450, 76] }, [
          label('lb_tip', '', {
            at: [-71, 3],
            size: [276, 50],
            style: { size: 31, color: TEXT_COLORS.number, outline: 4 },
          }),
        ]),
        component('PopUpAnimation', { delay: 0 }),
      ),
      effect('model', STAMP_ANIMATION, { at: [238, 8] }, { defaultAnimation: STAMP_ANIMATION, loop: false }),
    ]),
  ]),
);
