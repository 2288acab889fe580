import { FILL_PARENT, hidden, label, layout, node, pinned, screen, sprite, TEXT_COLORS } from '#component/kit';

const bones = Array.from({ length: 12 }, (_, i) =>
  hidden(sprite(`bone${i}`, 'powerSave/ui/bone', { at: [((i % 4) - 1.5) * 52, 38 - 38 * Math.floor(i / 4)] })),
);

/** The sleeping pup with its dream, dimmed to suit the dark screen. */
const dreamingPup = node('dreamer', { at: [0, -400] }, [
  sprite('dream', 'powerSave/ui/dream', { at: [20, 222], opacity: 110 }),
  node('bones', { at: [20, 222], opacity: 170 }, bones),
  sprite('sleeper', 'pup/asleep', { scale: 0.8, anchor: [0.5, 0], opacity: 130 }),
]);

export default layout(
  'powerSave/prefabs/view/powerSaveDescView',
  screen([
    pinned(sprite('mask', 'scrim/sleep', { size: [720, 1280] }), FILL_PARENT),
    label('lb_title', '省电模式', { at: [0, 40], style: { size: 42, color: TEXT_COLORS.light } }),
    label('lb_progress', '', { at: [0, -30], style: { size: 26, color: TEXT_COLORS.lightSoft } }),
    dreamingPup,
  ]),
);
