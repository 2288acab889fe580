/*
 * Builds the node tree for the two leaders of a fight and wires it to BattlePlayerAvatar and
 * BattleTeamInfoBoard. Both sides come from one function that mirrors its x positions by
 * multiplying them by `side`. Texts and the leader's picture start empty, and the components fill
 * them once team info arrives.
 */
import {
  bindComponent,
  component,
  componentRef,
  frame,
  label,
  type NodeSpec,
  node,
  sprite,
  TEXT_COLORS,
  withComponents,
} from '#component/kit';

/**
 * Width of the trough. The bar inside is 6 pixels narrower, which leaves a border of 3 pixels at
 * each end.
 */
const BAR_WIDTH = 200;

/**
 * Leader and life bar of one side of a fight. `side` is −1 for the left one. The life bar shrinks towards the leader's
 * picture.
 */
const sideAvatar = (name: string, side: -1 | 1): NodeSpec => {
  const align = side < 0 ? 'left' : 'right';
  // Edge of the life bar next to the picture: −56 on the left side, 56 on the right.
  const innerX = 56 * side;
  const anchor: [number, number] = [side < 0 ? 0 : 1, 0.5];
  // BattlePlayerAvatar narrows only this mask and takes its initial width, 194, as full life. Mask
  // and bar share the anchor at the picture's end, so that end stays in place while the other
  // moves.
  const mask = node(
    'hpBarMask',
    { at: [innerX, -14], size: [BAR_WIDTH - 6, 20], anchor, components: [component('Mask')] },
    [frame('hp', side < 0 ? 'bar/green' : 'bar/red', { size: [BAR_WIDTH - 6, 20], anchor })],
  );
  // The left panel spans −344 to −8 and the right one 8 to 344, which fits the 700 pixels of the
  // board.
  const panel = frame(name, side < 0 ? 'pill/red' : 'pill/blue', { at: [176 * side, 0], size: [336, 96] }, [
    sprite('icon_bg', 'item_frame/common_img_wppzk_0', { at: [116 * side, 4], size: [96, 96] }),
    sprite('PlayerIcon', '', { at: [116 * side, 4], size: [78, 78] }),
    label('PlayerName', '', {
      at: [innerX, 20],
      align,
      size: [BAR_WIDTH, 34],
      style: { size: 25, color: TEXT_COLORS.light, outline: 3 },
    }),
    frame('hp_trough', 'bar/trough', { at: [innerX + 3 * side, -14], size: [BAR_WIDTH, 26], anchor }),
    mask,
    label('curHpNum', '', {
      at: [innerX - (side * BAR_WIDTH) / 2, -13],
      size: [BAR_WIDTH, 28],
      style: { size: 21, color: 0xffffff, outline: 3 },
    }),
    frame('fightBg', 'pill/dark', { at: [-40 * side, -62], size: [200, 32] }),
    label('fightNum', '', { at: [-40 * side, -62], size: [184, 30], style: { size: 21, color: TEXT_COLORS.number } }),
  ]);
  // The keys are both node names in the panel and fields of BattlePlayerAvatar, so a rename has to
  // be made in all three places.
  return bindComponent(panel, 'BattlePlayerAvatar', {
    PlayerName: 'Label',
    PlayerIcon: 'GameSprite',
    hpBarMask: 'Mask',
    curHpNum: 'Label',
    fightNum: 'Label',
    fightBg: 'GameSprite',
  });
};

/** Shows the leaders of both sides, across the whole screen. */
export const teamInfoBoard = (): NodeSpec =>
  withComponents(
    node('teams', { size: [700, 130] }, [sideAvatar('left_team', -1), sideAvatar('right_team', 1)]),
    component('BattleTeamInfoBoard', {
      leftTeamAvatar: componentRef('BattlePlayerAvatar', 'left_team'),
      rightTeamAvatar: componentRef('BattlePlayerAvatar', 'right_team'),
    }),
  );
