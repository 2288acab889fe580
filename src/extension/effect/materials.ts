import { assets } from '#engine/assets/AssetStore';
import { Material } from '#engine/render/Material';
import { Look } from '#engine/render/Piece';

const looks = new Map<unknown, Look>([
  ['black', Look.Black],
  ['dark', Look.Dark],
  ['grey', Look.Grey],
]);

assets.register(Material, async (bundle, path) => {
  const json = await bundle.json(`${path}.json`);
  const look = looks.get((json as { look?: unknown } | null)?.look);
  if (look === undefined) throw new Error(`The material ${bundle.name}/${path} names no look`);
  return new Material(look);
});
