import { lifeBar, menuStrip } from '#component/kit/bars';
import { button, everywhere, pinned, sprite } from '#component/kit/basics';
import { FOES, HEROES } from '#content/characters/roster';
import { layout, node, part, type Tree } from '#engine/layout/kit';
import { place } from '#module/hangUp/homePlace';

const dogHeight = 460;
const scale = 0.3;

function unit(model: string, index: number, isFoe: boolean): Tree {
  const row = index >> 1;
  const x = 70 + (index % 2) * 130 + (row % 2) * 36;
  const y = 128 - row * 84 - (index % 2) * 26;
  return node(`unit_${model}`, { at: [isFoe ? x : -x, y] }, [
    sprite('shadow', 'resources/ui/common/shadow', { scale: 0.62 }),
    node('figure', {
      scale,
      parts: [part('RoleSpine', { source: `model/${model}/${model}`, scale, isFlipX: isFoe })],
    }),
    lifeBar(!isFoe, { at: [0, (isFoe ? 0.62 : 1) * dogHeight * scale + 12] }),
  ]);
}

const army = (models: readonly { id: string }[], isFoe: boolean) =>
  models.slice(0, 10).map(({ id }, index) => unit(id, index, isFoe));

/** Those behind come first. */
const units = [...army(HEROES, false), ...army(FOES, true)].sort((a, b) => b.at![1] - a.at![1]);

const menu = pinned(
  node('menu', { size: [720, 132] }, [
    menuStrip('strip'),
    button('btn_speed', '两倍速', { at: [-130, -4] }),
    button('btn_close', '离开', { at: [130, -4], skin: 'red' }),
  ]),
  { bottom: 0 },
);

export default layout(
  'gallery/prefabs/skirmishView',
  pinned(node('root', { size: [720, 1280] }, [place(), node('units', {}, units), node('numbers'), menu]), everywhere),
);
