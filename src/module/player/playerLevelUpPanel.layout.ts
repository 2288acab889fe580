import {
  bindComponent,
  celebrationBackdrop,
  celebrationTitle,
  characterModel,
  component,
  frame,
  label,
  layout,
  type NodeSpec,
  node,
  rewardList,
  screen,
  sprite,
  TEXT_COLORS,
  tapLayer,
  withComponents,
} from '#component/kit';
import { ROLE_ACTION } from '#extension/component/modelEnums';

const levelNumber = (name: string, x: number, color: number) =>
  label(name, '', { at: [x, 0], size: [110, 70], style: { size: 52, color, outline: 5 } });

/** Lets a node drop in after `delay` seconds. */
const withDropIn = (tree: NodeSpec, delay: number): NodeSpec =>
  withComponents(
    tree,
    component('PopUpAnimation', { depth: -90, delay, duration: 0.25 }),
    component('FadeInAnimation', { delay }),
  );

/**
 * The hero, who is tossed up from a blanket. The new level appears when the hero is at the highest point, and the
 * rewards appear when the hero lands.
 */
const podium = bindComponent(
  node('podium', { at: [0, -64] }, [
    sprite('left_puller', 'player/ui/puller1', { at: [-182, -70], anchor: [0.5, 0] }),
    sprite('right_puller', 'player/ui/puller2', { at: [182, -70], anchor: [0.5, 0], scale: [-1, 1] }),
    node('hero', {}, [characterModel('leader', 'summoner_marshal', { action: ROLE_ACTION.QZ, scale: 0.54 })]),
    sprite('blanket', 'player/ui/blanket', { at: [0, 14], anchor: [0.5, 1] }),
  ]),
  'TossAnimation',
  { hero: 'Node', blanket: 'Node' },
);

export default layout(
  'player/prefabs/playerLevelUpPanel',
  screen([
    celebrationBackdrop(410),
    tapLayer('btn_close'),
    celebrationTitle('ui_shengji_1', 410),
    podium,
    withDropIn(rewardList('gp_rewards', { at: [0, -206], gap: 18 }), 0.65),
    // The reward view that has just closed had its button at this position. The rewards are elsewhere, so that another
    // tap on that button doesn't open the details of a reward.
    frame('levels', 'pill/dark', { at: [0, -318], size: [460, 84] }, [
      label('lb_level_caption', '等级', { at: [-156, 0], style: { size: 32, color: TEXT_COLORS.light, outline: 4 } }),
      levelNumber('lb_oldLevel', -48, 0xffffff),
      sprite('arrow', 'player/ui/arrow', { at: [50, 0] }),
      withDropIn(levelNumber('lb_newLevel', 150, 0xffe14a), 0.4),
    ]),
    frame('gp_fly', 'pill/dark', { at: [0, -412], size: [460, 64] }, [
      sprite('img_fly', '', { at: [-190, 2], size: [56, 56] }),
      label('lb_fly', '', { at: [24, 1], size: [360, 44], style: { size: 26, color: TEXT_COLORS.light } }),
    ]),
    label('lb_close', '点击任意空白地方关闭', { at: [0, -490], style: { size: 24, color: TEXT_COLORS.lightSoft } }),
  ]),
);
