/*
 * Builds the battlefield for SkirmishView: up to ten heroes on the left, mirrored by up to ten
 * foes on the right, with a layer for damage numbers above them and a menu at the bottom.
 */
import { button, figure, frame, layout, lifeBar, node, pinned, screen, sprite, type Tree } from '#component/kit';
import { FOES, HEROES } from '#content/characters/roster';
import { MODEL_QUALITY } from '#extension/component/modelEnums';
import { battlePlace } from '#module/battle/scene/placeLayout';

/**
 * Height before scaling; 460 * 0.3 gives 138 on the screen.
 */
const dogHeight = 460;
const scale = 0.3;

/**
 * Fills rows of two, shifting odd rows outwards by 36. Index 3 is in row 1 at x = 70 + 130 + 36 =
 * 236 and y = 128 - 84 - 26 = 18. As x is above zero before the sign is applied, its sign tells
 * the sides apart.
 */
function unit(model: string, index: number, isFoe: boolean): Tree {
  const row = index >> 1;
  const x = 70 + (index % 2) * 130 + (row % 2) * 36;
  const y = 128 - row * 84 - (index % 2) * 26;
  return node(`unit_${model}`, { at: [isFoe ? x : -x, y] }, [
    sprite('shadow', 'shadow', { scale: 0.62 }),
    figure('figure', model, { scale, props: { scale, isFlipX: isFoe, qualityLevel: MODEL_QUALITY.HIGH } }),
    lifeBar(!isFoe, { at: [0, (isFoe ? 0.62 : 1) * dogHeight * scale + 12] }),
  ]);
}

const army = (models: readonly { id: string }[], isFoe: boolean) =>
  models.slice(0, 10).map(({ id }, index) => unit(id, index, isFoe));

/** Those behind come first. */
const units = [...army(HEROES, false), ...army(FOES, true)].sort((a, b) => b.at![1] - a.at![1]);

const menu = pinned(
  node('menu', { size: [720, 132] }, [
    frame('strip', 'menu/strip', { size: [720, 132] }),
    button('btn_speed', '两倍速', { at: [-130, -4] }),
    button('btn_close', '离开', { at: [130, -4], skin: 'red' }),
  ]),
  { bottom: 0 },
);

export default layout(
  'gallery/prefabs/skirmishView',
  screen([battlePlace(), node('units', {}, units), node('numbers'), menu]),
);
