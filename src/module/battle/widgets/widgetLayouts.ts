import { node, nodeRef, part, pinned, sprite, type Tree } from '#component/kit';
import { teamInfoBoard } from './avatarLayout';
import { roundBoard, sumHPLine } from './barLayouts';

const rewards = (): Tree => {
  const widget = part('BattleRewardAnimationWidget', {
    layer: nodeRef('drops'),
    item: sprite('drop', 'battle/ui/common_img_diaoluo'),
  });
  return node('rewards', { parts: [widget] }, [node('drops')]);
};

/** What the campaign shows beside its fighters. */
export const campaignWidgets = (): Tree[] => [pinned(sumHPLine(), { top: 238, isSafe: true }), rewards()];

/** Of fights between two sides. */
export const versusWidgets = (): Tree[] => [
  pinned(roundBoard(), { top: 12, isSafe: true }),
  pinned(teamInfoBoard(), { top: 96, isSafe: true }),
];
