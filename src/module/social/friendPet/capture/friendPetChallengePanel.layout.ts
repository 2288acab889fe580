/*
 * Configures the shared duel window for a capture, with a note on power below the main button.
 */
import { label, layout, TEXT_COLORS } from '#component/kit';
import { duelWindow } from './duelElements';

export default layout(
  'friendPet/prefabs/friendPetChallengePanel',
  duelWindow({
    title: '抓捕萌宠',
    height: 980,
    challengeCaption: '抓捕',
    // At height 980, 930 from the top is y = -440.
    extraElements: (yFromTop) => [
      label('costTips', '消耗体力', { at: [110, yFromTop(930)], style: { size: 23, color: TEXT_COLORS.soft } }),
    ],
  }),
);
