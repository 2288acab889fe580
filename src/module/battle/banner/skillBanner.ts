import { bindComponent, component, label, type NodeSpec, node, sprite } from '#component/kit';
import { MODEL_QUALITY, ROLE_ACTION } from '#extension/component/modelEnums';

const WIDTH = 496;
const HEIGHT = 96;

/** Letters that are stretched across their corner lean forward. */
const slanted = (text: NodeSpec): NodeSpec =>
  node('slant', { angle: 47, scale: [1.075, 0.93] }, [{ ...text, angle: -47 }]);

const name = label('lb_name', '', {
  size: [210, 80],
  style: { size: 58, color: 0xffe98a, outline: 7, outlineColor: 0x6e1710, wrap: false },
});

/** Who strikes, and what the blow is called: a ribbon whose nearer end hangs so far inwards from the banner's own place. */
export const skillBanner = (inwards: number): NodeSpec =>
  bindComponent(
    node('skill_banner', { active: false }, [
      node('ribbon', { at: [inwards, 0] }, [
        sprite('band', 'battle/ui/banner', { at: [WIDTH / 2, 0] }),
        // Its lower edge is that of the band, its upper one leaves room for any hat.
        node(
          'gp_shell',
          { at: [122, 3 - HEIGHT / 2], size: [270, 240], anchor: [0.5, 0], components: [component('Mask')] },
          [
            node('role', {
              components: [
                component('GameSpine', {
                  qualityLevel: MODEL_QUALITY.HIGH,
                  defaultAnimation: ROLE_ACTION.DJ,
                  isShared: true,
                }),
              ],
            }),
          ],
        ),
        node('skill_name', { at: [330, 0] }, [slanted(name)]),
      ]),
    ]),
    'YellSkillEffect',
    { role: 'GameSpine', skill_name: 'Node', lb_name: 'Label' },
  );
