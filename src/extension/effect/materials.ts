/*
 * Registers, when it is imported, how the asset store loads a `Material`: the `look` in its JSON
 * file selects the shader effect.
 */
import { assets } from '#engine/assets/AssetStore';
import { ShaderEffect } from '#engine/render/BatchElement';
import { Material } from '#engine/render/Material';

/**
 * With `unknown` keys, a raw JSON value can be looked up unchecked; a missing or unlisted look
 * gives undefined, and loading fails.
 */
const EFFECTS_BY_LOOK = new Map<unknown, ShaderEffect>([
  ['black', ShaderEffect.Black],
  ['dark', ShaderEffect.Dark],
  ['grey', ShaderEffect.Grey],
]);

assets.register(Material, async (bundle, path) => {
  const json = await bundle.json(`${path}.json`);
  const effect = EFFECTS_BY_LOOK.get((json as { look?: unknown } | null)?.look);
  if (effect === undefined) throw new Error(`The material ${bundle.name}/${path} has an unknown "look"`);
  return new Material(effect);
});
