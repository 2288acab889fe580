import { bindComponent, hidden, label, type NodeOptions, type NodeSpec, node, sprite } from '#component/kit';

const TALENT_SIZE: [number, number] = [208, 306];

/** A talent, drawn as a towel on a clothes line. */
export const talentCell = (name: string, options: NodeOptions = {}): NodeSpec =>
  bindComponent(
    node(name, { ...options, size: TALENT_SIZE }, [
      hidden(sprite('choose_eff', 'canyon/ui/towel_glow')),
      sprite('bg', ''),
      sprite('buff_icon', '', { at: [0, 61], size: [68, 68] }),
      label('buff_name_lb', '', { at: [0, -8], size: [190, 36], style: { size: 26 } }),
      label('buff_desc_lb', '', { at: [0, -54], size: [184, 56], style: { size: 21, color: 0x1e645f } }),
    ]),
    'CanyonBuffItem',
    { bg: 'GameSprite', choose_eff: 'Node', buff_icon: 'GameSprite', buff_name_lb: 'Label', buff_desc_lb: 'Label' },
  );
