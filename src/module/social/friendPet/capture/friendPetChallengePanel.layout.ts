import { label, layout, textColors } from '#component/kit';
import { duelWindow } from './duelElements';

export default layout(
  'friendPet/prefabs/friendPetChallengePanel',
  duelWindow({
    title: '抓捕萌宠',
    height: 980,
    challenge: '抓捕',
    more: (down) => [
      label('costTips', '消耗体力', { at: [110, down(930)], style: { size: 23, color: textColors.soft } }),
    ],
  }),
);
