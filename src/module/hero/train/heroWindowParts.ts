import {
  fightCap,
  frame,
  hangingTabs,
  heroModel,
  ink,
  label,
  node,
  part,
  qualityBadge,
  row,
  sprite,
  stars,
  type Tree,
  window,
} from '#component/kit';

const onScene = { size: 28, outline: 3.5, outlineColor: 0x2a0a18 };

/**
 * A hero on its stage, and pages about it below. A page fills the whole window behind the hero, with its point 0, 0 in the
 * window's middle: one with a stage of its own draws it there, 636 wide, with the upper edge at 508.
 */
export function heroWindow(more: Tree[] = []): Tree {
  const at: Tree['at'] = [0, 12];
  const screen = window({ title: '培养', titleName: 'title', size: [680, 1060] }, [
    node('ground', {}, [
      sprite('stage', 'hero/ui/stage', { at: [0, 255] }),
      sprite('podium', 'podium', { at: [0, 66] }),
    ]),
    node('subViewContent', { size: [680, 1060], parts: [part('ViewStackComponent')] }),
    node('shown', {}, [
      node('touchChangeNode', { at: [0, 290], size: [636, 430] }, [heroModel('heroDynamicModel')]),
      row('name_ground', { at: [-310, 417], anchor: [0, 0.5], gap: 8, padding: [10, 0], ground: 'pill/dark' }, [
        qualityBadge('heroQualityItem', { size: [72, 56] }),
        label('heroName', '', { style: onScene }),
      ]),
      row('profession', { at: [-310, 358], anchor: [0, 0.5], gap: 6, padding: [12, 0], ground: 'pill/dark' }, [
        sprite('professionIcon', '', { size: [36, 40] }),
        label('professionName', '', { style: { size: 24, color: ink.lightSoft } }),
      ]),
      frame('onFormationGroup', 'pill/green', { at: [238, 417], size: [124, 46] }, [
        label('lb_onFormation', '已上阵', { at: [0, 2], style: { size: 24, color: 0xffffff, outline: 3 } }),
      ]),
      stars('heroStarBig', { scale: 2 }),
      fightCap('heroFight'),
      ...more,
    ]),
  ]);
  const boxes = screen.children!.map((box) => ({ ...box, at }));
  return { ...screen, children: [...boxes, hangingTabs('tabbar', 164)] };
}

const arrow = (name: string, side: -1 | 1): Tree =>
  node(name, { at: [side * 276, 238], size: [74, 78], parts: [part('GameButton', { isQuick: true })] }, [
    sprite(`img_${name}`, 'btn/arrow', { scale: [-side, 1] }),
  ]);

/** They lead to other heroes. */
export const heroArrows = (): Tree[] => [arrow('lastOneBtn', -1), arrow('nextOneBtn', 1)];
