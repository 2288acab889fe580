import { flag, frame, label, node, playerHead, type Tree } from '#component/kit';

/** A guild with its flag; a question mark stands for one that isn't known, or isn't there. */
export const guildHead = (side: 'l' | 'r', at: [number, number], scale = 0.7): Tree =>
  node(`guild_${side}`, { at, size: [240, 130] }, [
    flag(`flag_${side}`, { at: [0, 16], scale }),
    label(`wenhao_img_${side}`, '?', { at: [0, 20], style: { size: 62, color: 0xfff6d8, outline: 6 } }),
    label(`guild_name_lb_${side}`, '', { at: [0, -52], size: [230, 34], style: { size: 24 } }),
  ]);

/** Somebody in the war, with his place in a line. */
export const fighterRow = (name: string, more: Tree[]): Tree =>
  frame(name, 'panel/card', { size: [592, 108] }, [
    label('order_lb', '', { at: [-268, 0], size: [44, 40], style: { size: 28 } }),
    playerHead('player_head_node', { at: [-204, 3], scale: 0.84 }),
    label('name_lb', '', { at: [-150, 22], align: 'left', size: [210, 36], style: { size: 26 } }),
    label('fightcap_lb', '', { at: [-150, -20], align: 'left', size: [190, 32], style: { size: 23 } }),
    ...more,
  ]);
