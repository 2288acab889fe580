import {
  bottomTabs,
  component,
  fightCap,
  frame,
  heroModel,
  label,
  type NodeSpec,
  node,
  qualityBadge,
  row,
  sprite,
  stars,
  TEXT_COLORS,
  tallStage,
  tallWindow,
} from '#component/kit';

/** Style of texts in front of the hero. The outline keeps a text readable where the hero's hat is behind it. */
const SCENE_TEXT_STYLE = { size: 28, outline: 3.5, outlineColor: 0x2a0a18 };

const STAGE_HEIGHT = 506;

/**
 * Pixels by which the pages are moved down for heroes that can't be upgraded. These pages have no buttons, so there is
 * more space for the stage above them.
 */
export const READ_ONLY_PAGE_SHIFT = 80;

/**
 * A hero on its stage, with pages about the hero below. The pages are drawn behind the hero, so that a page can draw
 * its own stage. Such a stage is 636 pixels wide, has its upper edge at y = 508, and extends further up on tall
 * screens.
 */
export function heroWindow(extraNodes: NodeSpec[] = [], pageShift = 0): NodeSpec {
  const corner = node('corner', { at: [0, 388], size: [636, 104] }, [
    row('name_ground', { at: [-310, 29], anchor: [0, 0.5], gap: 8, padding: [10, 0], background: 'pill/dark' }, [
      qualityBadge('heroQualityItem', { size: [72, 56] }),
      label('heroName', '', { style: SCENE_TEXT_STYLE }),
    ]),
    row('profession', { at: [-310, -30], anchor: [0, 0.5], gap: 6, padding: [12, 0], background: 'pill/dark' }, [
      sprite('professionIcon', '', { size: [36, 40] }),
      label('professionName', '', { style: { ...SCENE_TEXT_STYLE, size: 24, color: TEXT_COLORS.lightSoft } }),
    ]),
    frame('onFormationGroup', 'pill/green', { at: [238, 29], size: [124, 46] }, [
      label('lb_onFormation', '已上阵', { at: [0, 2], style: { size: 24, color: 0xffffff, outline: 3 } }),
    ]),
  ]);
  const windowNodes = [
    node('ground', {}, [
      tallStage('stage', 'hero/ui/stage', [636, STAGE_HEIGHT + pageShift], [0, 2 - pageShift], STAGE_HEIGHT),
      sprite('podium', 'podium', { at: [0, 66 - pageShift], scale: 1 + pageShift / STAGE_HEIGHT }),
    ]),
    node('subViewContent', { size: [680, 1060], components: [component('ViewStackComponent')] }),
    node('shown', {}, [
      node('touchChangeNode', { at: [0, 290], size: [636, 430] }, [heroModel('heroDynamicModel')]),
      corner,
      stars('heroStarBig', { scale: 2 }),
      fightCap('heroFight'),
      ...extraNodes,
    ]),
  ];
  return tallWindow({ title: '培养', titleName: 'title' }, windowNodes, bottomTabs('tabbar', 164));
}

const arrow = (name: string, side: -1 | 1): NodeSpec =>
  node(
    name,
    { at: [side * 276, 238], size: [74, 78], components: [component('GameButton', { countsEveryTap: true })] },
    [sprite(`img_${name}`, 'btn/arrow', { scale: [-side, 1] })],
  );

/** Arrows that switch to the previous and the next hero. */
export const heroArrows = (): NodeSpec[] => [arrow('lastOneBtn', -1), arrow('nextOneBtn', 1)];
