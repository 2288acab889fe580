import {
  figure,
  frame,
  ink,
  joyBackdrop,
  joyTitle,
  label,
  layout,
  node,
  part,
  rewardList,
  screen,
  sprite,
  type Tree,
  tapLayer,
  withParts,
} from '#component/kit';
import { ROLE_ACTION } from '#extension/component/modelEnums';

const level = (name: string, x: number, color: number) =>
  label(name, '', { at: [x, 0], size: [110, 70], style: { size: 52, color, outline: 5 } });

/** Drops in when its turn has come. */
const dropping = (tree: Tree, delay: number): Tree =>
  withParts(tree, part('PopUp', { depth: -90, delay, duration: 0.25 }), part('FadeIn', { delay }));

export default layout(
  'player/prefabs/playerLevelUpPanel',
  screen([
    joyBackdrop(410),
    tapLayer('btn_close'),
    joyTitle('ui_shengji_1', 410),
    node('podium', { at: [0, -84] }, [
      sprite('shadow', 'shadow', { scale: 1.6 }),
      figure('leader', 'summoner_marshal', { action: ROLE_ACTION.QZ, scale: 0.58 }),
    ]),
    frame('levels', 'pill/dark', { at: [0, -146], size: [460, 84] }, [
      label('lb_level_caption', '等级', { at: [-156, 0], style: { size: 32, color: ink.light, outline: 4 } }),
      level('lb_oldLevel', -48, 0xffffff),
      sprite('arrow', 'player/ui/arrow', { at: [50, 0] }),
      dropping(level('lb_newLevel', 150, 0xffe14a), 0.4),
    ]),
    dropping(rewardList('gp_rewards', { at: [0, -268], gap: 18 }), 0.65),
    frame('gp_fly', 'pill/dark', { at: [0, -386], size: [460, 64] }, [
      sprite('img_fly', '', { at: [-190, 2], size: [56, 56] }),
      label('lb_fly', '', { at: [24, 1], size: [360, 44], style: { size: 26, color: ink.light } }),
    ]),
    label('lb_close', '点击任意空白地方关闭', { at: [0, -480], style: { size: 24, color: ink.lightSoft } }),
  ]),
);
