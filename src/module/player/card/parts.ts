import { button, common, frame, iconButton, ink, label, type Spot, sprite } from '#component/kit/basics';
import { itemCell } from '#component/kit/cells';
import { node, part, type Tree } from '#engine/layout/kit';
import { playerHead } from '../head/heads';

const width = 584;
const left = { horizontalAlign: 'left', wrap: false } as const;

/** Who it is: head, name and strength. */
export const identity = (more: Tree[] = []): Tree =>
  frame('identity', 'panel/card', { size: [width, 176] }, [
    playerHead('playerHead', { at: [-204, 6], scale: 1.36, props: { clickHead: false } }),
    label('lb_name', '', { at: [-112, 40], anchor: [0, 0.5], size: [300, 46], style: { ...left, size: 32 } }),
    frame('fight', 'pill/red', { at: [8, -26], size: [240, 50] }, [
      sprite('img_fight', `${common}attr/attack`, { at: [-92, 2] }),
      label('lb_fightCap_caption', '战力：', { at: [-32, 2], style: { size: 24, color: ink.lightSoft } }),
      label('lb_fightCap', '', {
        at: [2, 2],
        anchor: [0, 0.5],
        size: [106, 40],
        style: { ...left, size: 27, color: ink.number },
      }),
    ]),
    ...more,
  ]);

const fact = (name: string, caption: string, at: [x: number, y: number]): Tree =>
  node(`${name}_line`, { at }, [
    label(`${name}_caption`, caption, { anchor: [0, 0.5], style: { size: 23, color: ink.soft } }),
    label(name, '', {
      at: [23 * caption.length + 4, 0],
      anchor: [0, 0.5],
      size: [262 - 23 * caption.length, 34],
      style: { ...left, size: 24 },
    }),
  ]);

/** What else is known of the player. */
export const facts = (): Tree =>
  frame('facts', 'panel/biscuit', { size: [width, 104] }, [
    fact('lb_guildName', '联盟：', [-268, 22]),
    fact('lb_riskPass', '最高通关：', [16, 22]),
    fact('lb_id', 'ID：', [-268, -22]),
    fact('lb_server', '区服：', [16, -22]),
  ]);

const place = (pos: number, x: number): Tree =>
  node(`place${pos}`, { at: [x, -20], size: [98, 98], parts: [part('GameButton')] }, [
    sprite('empty', `${common}item_frame/empty`, { size: [98, 98] }),
    itemCell(`pos${pos}`, { scale: 0.875, active: false }),
  ]);

/** The player's team: two heroes in front, three behind. */
export const team = (): Tree =>
  frame('formation', 'panel/biscuit', { size: [width, 168] }, [
    label('lb_front', '前 排', { at: [-176, 56], style: { size: 24, color: ink.soft } }),
    label('lb_back', '后 排', { at: [116, 56], style: { size: 24, color: ink.soft } }),
    ...[-228, -122, 10, 116, 222].map((x, i) => place(i + 1, x)),
  ]);

/** Whose pet the player is. */
export const master = (): Tree =>
  frame('pet', 'panel/biscuit', { size: [width, 104] }, [
    label('lb_noMaster', '该玩家尚未拥有主人！', { style: { size: 24, color: ink.soft } }),
    node('gp_master', { size: [width, 104], active: false }, [
      playerHead('playerHead_master', { at: [-232, 0], scale: 0.78 }),
      sprite('img_petBg', '', { at: [-146, 22] }),
      label('lb_petType', '', { at: [-146, 22], style: { size: 21, color: 0xffffff, outline: 3 } }),
      label('lb_masterName', '', { at: [-100, 22], anchor: [0, 0.5], size: [230, 34], style: { ...left, size: 25 } }),
      label('lb_devoteDesc', '已上缴：', { at: [-184, -20], anchor: [0, 0.5], style: { size: 23, color: ink.soft } }),
      sprite('img_devoteIcon', '', { at: [-74, -20], size: [38, 38] }),
      label('lb_devote', '', { at: [-50, -20], anchor: [0, 0.5], size: [170, 34], style: { ...left, size: 24 } }),
    ]),
    button('btn_conquer', '反抗', { at: [210, 0], size: [130, 56], skin: 'red', active: false }),
  ]);

/** A round button that leads on, with its meaning below. */
export const entry = (name: string, icon: string, caption: string, spot: Spot = {}): Tree => {
  const tree = iconButton(name, 'entry_icon/common_icon_rukouk', { ...spot, size: [88, 88] });
  const children = [
    sprite(`img_${name}`, `${common}entry_icon/${icon}`, { at: [0, 3] }),
    label('text', caption, { at: [0, -56], size: [112, 32], style: { size: 23 } }),
  ];
  return { ...tree, children };
};

/** Buttons side by side; those that stay keep the middle when others are off. */
export const entries = (buttons: Tree[]): Tree =>
  node(
    'entries',
    { size: [width, 88], parts: [part('Arrangement', { type: 'horizontal', resizeMode: 'container', spacingX: 32 })] },
    buttons,
  );

/** The parts of a card one below the other. */
export const column = (parts: Tree[]): Tree =>
  node(
    'column',
    { size: [width, 100], parts: [part('Arrangement', { type: 'vertical', resizeMode: 'container', spacingY: 14 })] },
    parts,
  );
