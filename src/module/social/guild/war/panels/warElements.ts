import { frame, guildFlag, label, type NodeSpec, node, playerHead } from '#component/kit';

/** Text style for labels on the quilt. */
export const quiltTextStyle = (size: number, color = 0xffffff) => ({ size, color, outline: 4, outlineColor: 0x24305c });

/** Flag and name of a guild; a question mark if the guild is unknown or missing. */
export const guildFlagAndName = (side: 'l' | 'r', at: [number, number], scale = 0.84): NodeSpec =>
  node(`guild_${side}`, { at, size: [200, 170] }, [
    guildFlag(`flag_${side}`, { at: [0, 18], scale }),
    label(`wenhao_img_${side}`, '?', { at: [0, 22], style: { size: 70, color: 0xfff6d8, outline: 6 } }),
    label(`guild_name_lb_${side}`, '', { at: [0, -66], size: [186, 34], style: quiltTextStyle(24) }),
  ]);

interface FighterRowOptions {
  readonly height?: number;
  readonly strengthPosition?: [x: number, y: number];
}

/** List row that shows a player, the player's place in the list, and the player's strength. */
export const fighterRow = (
  name: string,
  extraNodes: NodeSpec[],
  { height = 108, strengthPosition = [-150, -20] }: FighterRowOptions = {},
): NodeSpec =>
  frame(name, 'panel/card', { size: [592, height] }, [
    label('order_lb', '', { at: [-268, 0], size: [44, 40], style: { size: 28 } }),
    playerHead('player_head_node', { at: [-204, 3], scale: 0.84 }),
    label('name_lb', '', { at: [-150, height / 2 - 32], align: 'left', size: [170, 36], style: { size: 26 } }),
    label('fightcap_lb', '', { at: strengthPosition, align: 'left', size: [170, 32], style: { size: 22 } }),
    ...extraNodes,
  ]);
