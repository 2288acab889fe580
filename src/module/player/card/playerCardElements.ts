import {
  column,
  commonButton,
  component,
  frame,
  hidden,
  iconButton,
  label,
  type NodeOptions,
  type NodeSpec,
  node,
  playerHead,
  row,
  sprite,
  TEXT_COLORS,
  window,
  withComponents,
} from '#component/kit';
import { formationBoard } from '../../formation/board/boardElements';

const WIDTH = 584;

/** Avatar, name and strength of the player. */
export const playerIdentity = (more: NodeSpec[] = []): NodeSpec =>
  frame('identity', 'player/ui/plate', { size: [WIDTH, 176] }, [
    playerHead('playerHead', { at: [-204, 6], scale: 1.36, props: { clickHead: false } }),
    label('lb_name', '', { at: [-112, 40], align: 'left', size: [300, 46], style: { size: 32 } }),
    frame('fight', 'pill/red', { at: [8, -26], size: [240, 50] }, [
      sprite('img_fight', 'attr/attack', { at: [-92, 2] }),
      label('lb_fightCap_caption', '战力：', { at: [-32, 2], style: { size: 24, color: TEXT_COLORS.lightSoft } }),
      label('lb_fightCap', '', {
        at: [2, 2],
        align: 'left',
        size: [106, 40],
        style: { size: 27, color: TEXT_COLORS.number },
      }),
    ]),
    ...more,
  ]);

const captionedText = (name: string, caption: string, at: [x: number, y: number]): NodeSpec =>
  node(`${name}_line`, { at }, [
    label(`${name}_caption`, caption, { align: 'left', style: { size: 23, color: TEXT_COLORS.soft } }),
    label(name, '', {
      at: [23 * caption.length + 4, 0],
      align: 'left',
      size: [262 - 23 * caption.length, 34],
      style: { size: 24 },
    }),
  ]);

/** Guild, highest stage, id and server of the player. */
export const playerFacts = (): NodeSpec =>
  frame('facts', 'panel/biscuit', { size: [WIDTH, 104] }, [
    captionedText('lb_guildName', '联盟：', [-268, 22]),
    captionedText('lb_riskPass', '最高通关：', [16, 22]),
    captionedText('lb_id', 'ID：', [-268, -22]),
    captionedText('lb_server', '区服：', [16, -22]),
  ]);

/** The player's team in one row. The two heroes of the front row are at the right, as in a fight. */
export const teamSection = (): NodeSpec => {
  const heroRow = formationBoard('formation', {
    at: [0, -44],
    coordinates: [222, 116, -10, -116, -222].map((x) => [x, 0] as const),
    slotOptions: { isSmall: true },
    props: { blockTouch: true },
  });
  const caption = (name: string, text: string, x: number) =>
    label(name, text, { at: [x, 106], style: { size: 24, color: TEXT_COLORS.soft } });
  return frame('team', 'panel/biscuit', { size: [WIDTH, 256] }, [
    frame('back_step', 'player/ui/step', { at: [-116, -80], size: [336, 90] }),
    frame('front_step', 'player/ui/step', { at: [171, -80], size: [226, 90] }),
    caption('lb_back', '后 排', -116),
    caption('lb_front', '前 排', 169),
    heroRow,
  ]);
};

/** The player's master, if the player is a pet. */
export const masterSection = (): NodeSpec =>
  node('pet', { size: [WIDTH, 84] }, [
    label('lb_noMaster', '该玩家尚未拥有主人！', { style: { size: 22, color: TEXT_COLORS.soft } }),
    frame('gp_master', 'panel/biscuit', { size: [WIDTH, 84], active: false }, [
      playerHead('playerHead_master', { at: [-238, 0], scale: 0.64 }),
      sprite('img_petBg', '', { at: [-146, 18] }),
      label('lb_petType', '', { at: [-146, 18], style: { size: 21, color: 0xffffff, outline: 3 } }),
      label('lb_masterName', '', { at: [-100, 18], align: 'left', size: [230, 34], style: { size: 25 } }),
      label('lb_devoteDesc', '已上缴：', {
        at: [-184, -19],
        align: 'left',
        style: { size: 23, color: TEXT_COLORS.soft },
      }),
      sprite('img_devoteIcon', '', { at: [-74, -19], size: [36, 36] }),
      label('lb_devote', '', { at: [-50, -19], align: 'left', size: [170, 34], style: { size: 24 } }),
    ]),
    hidden(commonButton('btn_conquer', '反抗', { at: [210, 0], size: [130, 56], skin: 'red' })),
  ]);

/** Round button with a caption below. Taps on the caption count, too. */
export const captionedButton = (name: string, icon: string, caption: string, options: NodeOptions = {}): NodeSpec => {
  const roundButton = iconButton(name, 'entry_icon/common_icon_rukouk', { ...options, size: [88, 88] });
  const children = [
    sprite('ring', 'player/ui/charm_ring', { at: [0, 46] }),
    sprite(`img_${name}`, `entry_icon/${icon}`, { at: [0, 3] }),
    label('text', caption, { at: [0, -56], size: [112, 32], style: { size: 23 } }),
  ];
  return withComponents({ ...roundButton, children }, component('CommonRewriteHitTestFunComponent', { margin: 22 }));
};

/**
 * Window that looks like the tag of a dog collar. It contains `sections` one below the other, and `entries` as a row of
 * buttons.
 */
export const playerCardWindow = (
  title: string,
  sections: NodeSpec[],
  entries: NodeSpec[],
  more: NodeSpec[] = [],
): NodeSpec =>
  window({ title, size: [648, 932], color: 'brass' }, [
    sprite('collar', 'player/ui/collar', { at: [0, 500] }),
    column('column', { at: [0, 66], gap: 14 }, sections),
    sprite('strap', 'player/ui/strap', { at: [0, -274] }),
    row('entries', { at: [0, -330], gap: 26 }, entries),
    ...more,
  ]);
