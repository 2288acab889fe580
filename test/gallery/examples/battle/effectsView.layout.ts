import { button, figure, label, layout, type NodeSpec, node, pinned, screen, sprite } from '#component/kit';
import effects from '#content/characters/effects/battle/effects.layout';
import { MARKS, placeOf } from '#content/characters/effects/battle/marks';
import { BuffPlace } from '#define/Buff';
import { battlePlace } from '#module/common/field/placeLayout';

const ROWS = 8;
const STILLS = 7;
const FALLEN = ['shiba_flame', 'retriever_guard', 'foe_cat', 'foe_foam'];

/** Height above the feet at which buff marks are shown on a unit of normal size. */
const HEIGHTS = { [BuffPlace.Head]: 180, [BuffPlace.Body]: 42, [BuffPlace.Feet]: 0 };

function heightOf(name: string): number {
  if (/^(hit|shot)_/.test(name)) return 62;
  return name in MARKS ? HEIGHTS[placeOf(name)] : 0;
}

/** An effect playing on a unit of normal size, with stills from its start to its end beside it. */
function line({ name, ...effect }: NodeSpec, row: number): NodeSpec {
  const shown = { ...effect, name: 'effect', at: [0, heightOf(name)] as [number, number] };
  const still = (i: number) => node('still', { at: [-196 + i * 84, 0], scale: 0.52 }, [shown]);
  return node('line', { at: [0, 430 - row * 124] }, [
    node('live', { at: [-296, 0], scale: 0.62 }, [
      sprite('shadow', 'shadow', { scale: 0.62 }),
      figure('dog', 'corgi_rookie', { props: { scale: 0.34 } }),
      shown,
    ]),
    ...Array.from({ length: STILLS }, (_, i) => still(i)),
    label('name', name, { at: [-354, -18], align: 'left', style: { size: 20, color: 0xffffff, outline: 3 } }),
  ]);
}

/**
 * The effects with the names shown beside them. The effect of fallen units has one animation per model, and each one is
 * shown.
 */
const trees = effects.flatMap(({ root }) => {
  const [{ type, props }] = root.components!;
  const played = (model: string): NodeSpec => ({
    name: model,
    components: [{ type, props: { ...props, defaultAnimation: model } }],
  });
  return root.name === 'common_sjt_tx' ? FALLEN.map(played) : root;
});
const pages = Array.from({ length: Math.ceil(trees.length / ROWS) }, (_, i) =>
  node('page', { active: i === 0 }, trees.slice(i * ROWS, (i + 1) * ROWS).map(line)),
);

const menu = pinned(
  node('menu', { size: [720, 110] }, [
    button('btn_next', '更多', { at: [-220, 0] }),
    button('btn_speed', '慢放', { at: [0, 0], skin: 'blue' }),
    button('btn_close', '离开', { at: [220, 0], skin: 'red' }),
  ]),
  { bottom: 0 },
);

export default layout('gallery/prefabs/effectsView', screen([battlePlace(), node('pages', {}, pages), menu]));
