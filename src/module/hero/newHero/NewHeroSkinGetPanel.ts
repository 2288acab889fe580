/*
 * Fills the shared parcel panel with a hero dressed in a given skin. Race and profession come from
 * the hero's row, name and quality from the avatar's, and the attributes from the skin's.
 */
import { HeroDermaLO, HeroLO } from '#config/tables/hero';
import { AvatarLO } from '#config/tables/item';
import { RefClass } from '#engine/base/ClassUtils';
import { Json } from '#extension/collection/Json';
import { heroLoaderOf } from '../../common/hero/heroDisplay';
import { type ParcelContent, ParcelPanel } from '../../growth/parcel/ParcelPanel';

export interface NewHeroSkin {
  readonly heroCode: number;
  readonly avatarCode: number;
}

/** Shows a hero in a skin that the player has just got. */
@RefClass
export class NewHeroSkinGetPanel extends ParcelPanel<NewHeroSkin> {
  override readonly skinName = 'heroDerma/prefabs/newHeroSkinGetPanel';

  protected override getContent({ heroCode, avatarCode }: NewHeroSkin): ParcelContent | undefined {
    const [hero, avatar] = [HeroLO.get(heroCode), AvatarLO.get(avatarCode)];
    // Hero and avatar are both required. A missing skin row only leaves the attributes empty, and
    // the `+` prefix marks them as a bonus.
    if (!hero || !avatar) return undefined;
    return {
      heroCode,
      quality: avatar.dermaColor,
      name: avatar.name,
      model: heroLoaderOf({ code: heroCode, dermaCode: avatarCode }).model,
      attr: Json.parse(HeroDermaLO.get(avatarCode)?.attr) ?? [],
      attrPrefix: '+',
      profession: hero.profession,
      race: hero.race,
    };
  }
}
