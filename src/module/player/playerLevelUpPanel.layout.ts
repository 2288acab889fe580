import { frame, ink, joyBackdrop, label, layout, node, rewardList, screen, sprite, tapLayer } from '#component/kit';

const level = (name: string, x: number, color: number) =>
  label(name, '', { at: [x, 0], size: [110, 70], style: { size: 52, color, outline: 5 } });

export default layout(
  'player/prefabs/playerLevelUpPanel',
  screen([
    joyBackdrop(240),
    tapLayer('btn_close'),
    sprite('word', 'word/level_up', { at: [0, 250] }),
    node('levels', { at: [50, 70] }, [
      label('lb_level_caption', '等级', { at: [-220, 0], style: { size: 32, color: ink.light, outline: 4 } }),
      level('lb_oldLevel', -110, 0xffffff),
      sprite('arrow', 'player/ui/arrow', { at: [0, 0] }),
      level('lb_newLevel', 110, 0xffe14a),
    ]),
    rewardList('gp_rewards', { at: [0, -80], gap: 18 }),
    frame('gp_fly', 'pill/dark', { at: [0, -210], size: [460, 64] }, [
      sprite('img_fly', '', { at: [-190, 2], size: [56, 56] }),
      label('lb_fly', '', { at: [24, 1], size: [360, 44], style: { size: 26, color: ink.light } }),
    ]),
    label('lb_close', '点击任意空白地方关闭', { at: [0, -400], style: { size: 24, color: ink.lightSoft } }),
  ]),
);
