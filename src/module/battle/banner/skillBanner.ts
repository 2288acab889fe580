import { label, node, part, sprite, type Tree, wired } from '#component/kit';
import { MODEL_QUALITY, ROLE_ACTION } from '#extension/component/modelEnums';

/** The band lies so far above the banner's own place. */
const HEIGHT = 97;
const BAND = 96;

/** Letters that are stretched across their corner lean forward. */
const slanted = (text: Tree): Tree => node('slant', { angle: 47, scale: [1.075, 0.93] }, [{ ...text, angle: -47 }]);

const name = label('lb_name', '', {
  size: [210, 80],
  style: { size: 58, color: 0xffe98a, outline: 7, outlineColor: 0x6e1710, wrap: false },
});

/** Who strikes, and what the blow is called. It begins at the left edge of the screen, or mirrored at the right one. */
export const skillBanner = (): Tree =>
  wired(
    node('skill_banner', { active: false }, [
      sprite('band', 'battle/ui/banner', { at: [0, HEIGHT], anchor: [0, 0.5] }),
      // Its lower edge is that of the band, its upper one leaves room for any hat.
      node(
        'gp_shell',
        { at: [160, HEIGHT - BAND / 2 + 3], size: [330, 240], anchor: [0.5, 0], parts: [part('Mask')] },
        [
          node('role', {
            at: [-20, 0],
            parts: [
              part('GameSpine', { qualityLevel: MODEL_QUALITY.HIGH, defaultAnimation: ROLE_ACTION.DJ, isShared: true }),
            ],
          }),
        ],
      ),
      node('skill_name', { at: [350, HEIGHT] }, [slanted(name)]),
    ]),
    'YellSkillEffect',
    { role: 'GameSpine', skill_name: 'Node', lb_name: 'Label' },
  );
