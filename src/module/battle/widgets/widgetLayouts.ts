import {
  bindComponent,
  component,
  hidden,
  label,
  type NodeSpec,
  node,
  nodeRef,
  pinned,
  row,
  sprite,
  TEXT_COLORS,
  withComponents,
} from '#component/kit';
import { teamInfoBoard } from './avatarLayout';
import { damageBoard, roundBoard, sumHPLine, trialBossInfo } from './barLayouts';

const rewardWidget = (): NodeSpec => {
  const widget = component('BattleRewardAnimationWidget', {
    layer: nodeRef('drops'),
    item: sprite('drop', 'battle/ui/common_img_diaoluo'),
  });
  return node('rewards', { components: [widget] }, [node('drops')]);
};

const TEAM_SIZE = 6;

const speechBubble = row(
  'speech',
  { background: 'bubble/speech', size: [0, 100], padding: [28, 0], anchor: [0, 0.5], align: 'none' },
  [label('lb_missing', '', { at: [0, 7], style: { size: 42, color: TEXT_COLORS.warning } })],
);

const lossWidget = (): NodeSpec =>
  bindComponent(
    node('loss', {}, [
      node(
        'pack',
        {},
        Array.from({ length: TEAM_SIZE }, (_, i) =>
          sprite(`dog${i}`, '', { scale: 0.46, anchor: [0.5, 10 / 380], active: false }),
        ),
      ),
      hidden(withComponents(speechBubble, component('PopUpAnimation'))),
    ]),
    'BattleLossWidget',
    { pack: 'Node', speech: 'Node', lb_missing: 'Label' },
  );

/** Widgets of campaign fights. The life bar is shifted to the left, because the icon at its right end sticks out. */
export const campaignWidgets = (): NodeSpec[] => [
  pinned(sumHPLine(), { top: 238, horizontalCenter: -14, isInSafeArea: true }),
  rewardWidget(),
  lossWidget(),
];

/** Widgets of fights between two sides. */
export const versusWidgets = (): NodeSpec[] => [
  pinned(roundBoard(), { top: 12, isInSafeArea: true }),
  pinned(teamInfoBoard(), { top: 96, isInSafeArea: true }),
];

/** Widgets of fights in which the player deals as much damage as possible to a boss. */
export const bossWidgets = (): NodeSpec[] => [
  pinned(roundBoard(), { top: 12, isInSafeArea: true }),
  pinned(trialBossInfo(), { top: 102, isInSafeArea: true }),
  pinned(damageBoard(), { top: 24, left: 8, isInSafeArea: true }),
];
