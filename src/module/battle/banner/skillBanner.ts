import { bindComponent, component, label, type NodeSpec, node, sprite } from '#component/kit';
import { MODEL_QUALITY, ROLE_ACTION } from '#extension/component/modelEnums';

const BAND_WIDTH = 496;
const BAND_HEIGHT = 96;

/** Stretches a text along its diagonal, which makes the letters lean forward. */
const slantedText = (text: NodeSpec): NodeSpec =>
  node('slant', { angle: 47, scale: [1.075, 0.93] }, [{ ...text, angle: -47 }]);

const nameLabel = label('lb_name', '', {
  size: [210, 80],
  style: { size: 58, color: 0xffe98a, outline: 7, outlineColor: 0x6e1710, wrap: false },
});

/**
 * Banner with the portrait of a unit and the name of its skill. `ribbonX`: distance from the banner's position to the
 * nearer end of the ribbon.
 */
export const skillBanner = (ribbonX: number): NodeSpec =>
  bindComponent(
    node('skill_banner', { active: false }, [
      node('ribbon', { at: [ribbonX, 0] }, [
        sprite('band', 'battle/ui/banner', { at: [BAND_WIDTH / 2, 0] }),
        // Mask that cuts off the portrait at the lower edge of the banner. The mask is higher than the banner, because
        // hats need the space.
        node(
          'gp_shell',
          { at: [122, 3 - BAND_HEIGHT / 2], size: [270, 240], anchor: [0.5, 0], components: [component('Mask')] },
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
        node('skill_name', { at: [330, 0] }, [slantedText(nameLabel)]),
      ]),
    ]),
    'YellSkillEffect',
    { role: 'GameSpine', skill_name: 'Node', lb_name: 'Label' },
  );
