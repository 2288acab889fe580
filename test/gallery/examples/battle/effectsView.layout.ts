import { button, characterModel, label, layout, type NodeSpec, node, pinned, screen, sprite } from '#component/kit';
import effects from '#content/characters/effects/battle/effects.layout';
import { BUFF_MARKS, buffPlaceOf } from '#content/characters/effects/battle/marks';
import { BuffEffectPosition } from '#define/Buff';
import { battleBackground } from '#module/common/field/backgroundLayout';

const ROWS_PER_PAGE = 8;
const STILLS_PER_EFFECT = 7;
const FALLEN_MODELS = ['shiba_flame', 'retriever_guard', 'foe_cat', 'foe_foam'];

/** Height above the feet at which buff marks are shown on a unit of normal size. */
const MARK_HEIGHTS = { [BuffEffectPosition.Head]: 180, [BuffEffectPosition.Body]: 42, [BuffEffectPosition.Feet]: 0 };

function effectHeightOf(name: string): number {
  if (/^(hit|shot)_/.test(name)) return 62;
  return name in BUFF_MARKS ? MARK_HEIGHTS[buffPlaceOf(name)] : 0;
}

/** An effect playing on a unit of normal size, with stills from its start to its end beside it. */
function effectRow({ name, ...effect }: NodeSpec, row: number): NodeSpec {
  const effectNode = { ...effect, name: 'effect', at: [0, effectHeightOf(name)] as [number, number] };
  const stillNode = (i: number) => node('still', { at: [-196 + i * 84, 0], scale: 0.52 }, [effectNode]);
  return node('line', { at: [0, 430 - row * 124] }, [
    node('live', { at: [-296, 0], scale: 0.62 }, [
      sprite('shadow', 'shadow', { scale: 0.62 }),
      characterModel('dog', 'corgi_rookie', { props: { scale: 0.34 } }),
      effectNode,
    ]),
    ...Array.from({ length: STILLS_PER_EFFECT }, (_, i) => stillNode(i)),
    label('name', name, { at: [-354, -18], align: 'left', style: { size: 20, color: 0xffffff, outline: 3 } }),
  ]);
}

/**
 * Effects to show. The effect for fallen units appears several times, because it has a different animation for each
 * model.
 */
const effectNodes = effects.flatMap(({ root }) => {
  const [{ type, props }] = root.components!;
  const effectForModel = (model: string): NodeSpec => ({
    name: model,
    components: [{ type, props: { ...props, defaultAnimation: model } }],
  });
  return root.name === 'common_sjt_tx' ? FALLEN_MODELS.map(effectForModel) : root;
});
const pages = Array.from({ length: Math.ceil(effectNodes.length / ROWS_PER_PAGE) }, (_, i) =>
  node('page', { active: i === 0 }, effectNodes.slice(i * ROWS_PER_PAGE, (i + 1) * ROWS_PER_PAGE).map(effectRow)),
);

const menu = pinned(
  node('menu', { size: [720, 110] }, [
    button('btn_next', '更多', { at: [-220, 0] }),
    button('btn_speed', '慢放', { at: [0, 0], skin: 'blue' }),
    button('btn_close', '离开', { at: [220, 0], skin: 'red' }),
  ]),
  { bottom: 0 },
);

export default layout('gallery/prefabs/effectsView', screen([battleBackground(), node('pages', {}, pages), menu]));
