/*
 * Lays out a window that shows an interaction as a scene with a text below it, and a hint on how
 * to close it.
 */
import { frame, label, layout, richText, TEXT_COLORS, window } from '#component/kit';
import { interactionScene } from './prankElements';

/**
 * The scene ends at y = 86 - 150 = -64 and the ground of the text starts at -148 + 60 = -88.
 */
export default layout(
  'friendPet/prefabs/friendPetInteractDetailPanel',
  window({ title: '萌宠互动', size: [680, 620] }, [
    interactionScene({ at: [0, 86] }),
    frame('words_ground', 'pill/cocoa', { at: [0, -148], size: [616, 120] }, [
      richText('interactTips', 570, { style: { fontSize: 27, lineHeight: 42, horizontalAlign: 'center' } }),
    ]),
    label('closeTips', '点击空白区域关闭', { at: [0, -240], style: { size: 22, color: TEXT_COLORS.soft } }),
  ]),
);
