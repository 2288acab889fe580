import { figure, node, sprite, type Tree } from '#component/kit';

const meadow = (name: string) => `battle/ui/place/meadow/${name}`;

/** Where the pack stands. On high screens it grows to cover them. */
export const place = (): Tree =>
  node('place', { at: [0, -6] }, [
    sprite('sky', meadow('sky'), { at: [0, 340], size: [720, 620] }),
    sprite('sun', 'battle/ui/place/sun', { at: [180, 372] }),
    sprite('cloud1', 'battle/ui/place/cloud', { at: [-210, 378], scale: 0.95 }),
    sprite('cloud2', 'battle/ui/place/cloud', { at: [60, 404], scale: 0.6 }),
    sprite('cloud3', 'battle/ui/place/cloud', { at: [280, 340], scale: 0.8 }),
    sprite('far', meadow('far'), { at: [0, 332] }),
    sprite('hills', meadow('hills'), { at: [0, 232] }),
    // A little higher than it was drawn: it has to reach under the menu.
    sprite('ground', meadow('ground'), { at: [0, -164], size: [1000, 840] }),
    sprite('field', meadow('field'), { at: [0, -35] }),
  ]);

/** Those behind come first. */
const pack = [
  ['collie_star', -140, 20],
  ['corgi_wind', 150, 4],
  ['shiba_flame', 10, -60],
  ['poodle_sweet', -180, -130],
  ['bulldog_wall', 130, -160],
] as const;

/** Until a fight begins, the pack waits for it. */
export const idlePack = (): Tree =>
  node(
    'battle_layer',
    {},
    pack.map(([model, x, y]) =>
      node(model, { at: [x, y], scale: 0.34 }, [sprite('shadow', 'shadow', { scale: 1.5 }), figure('figure', model)]),
    ),
  );
