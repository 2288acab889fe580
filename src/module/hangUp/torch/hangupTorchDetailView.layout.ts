/*
 * Builds the full-screen poster that shows one torch in detail, from back to front: the scrim, the
 * poster with camp, torch and texts, and last a layer that takes the taps.
 */
import {
  column,
  effect,
  FILL_SCREEN,
  frame,
  layout,
  list,
  namePlate,
  node,
  paragraph,
  pinned,
  screen,
  sprite,
  TEXT_COLORS,
  tapLayer,
} from '#component/kit';
import { torchPropertyRow } from './torchElements';

/**
 * Children move and grow with their parent. 'bigBgImg' sits 164 above the foot of the torch, which
 * the scale of 1.5 turns into 246, so on the poster its anchor lies at -62 + 246 = 184.
 */
export default layout(
  'hangup/prefabs/view/hangupTorchDetailView',
  screen([
    pinned(sprite('scrim', 'scrim/night', { size: [720, 1280] }), FILL_SCREEN),
    node('poster', {}, [
      frame('poster_ground', 'window/leather', { at: [0, -46], size: [600, 772] }),
      sprite('camp', 'hangup/ui/torch/camp', { at: [0, 118], scale: [0.868, 0.78] }),
      // The torch is drawn larger than the poster behind it, on purpose.
      node('torch', { at: [0, -62], scale: 1.5 }, [
        sprite('handle', '', { anchor: [0.5, 6 / 190] }),
        sprite('bigBgImg', '', { at: [0, 164], anchor: [0.5, 24 / 300] }),
      ]),
      effect('embers', 'ui_huoba_01', { at: [0, 220], scale: 1.3 }, { defaultAnimation: 'ui_huoba_01' }),
      namePlate('torchName', { at: [0, -76], height: 66, padding: 30, style: { size: 36 } }),
      column('texts', { at: [0, -256], gap: 22 }, [
        list('upLevelAttrList', { gap: 10, size: [540, 42], item: torchPropertyRow(41) }),
        paragraph('baseInfo', 500, { style: { horizontalAlign: 'center', color: TEXT_COLORS.text } }),
      ]),
    ]),
    tapLayer('touchNode'),
  ]),
);
