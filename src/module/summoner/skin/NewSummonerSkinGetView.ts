/*
 * Supplies the shared parcel panel with a skin's name, model, quality and attributes, which come
 * from two tables keyed by the same skin code.
 */
import { AvatarLO } from '#config/tables/item';
import { SummonerDermaLO } from '#config/tables/summoner';
import { RefClass } from '#engine/base/ClassUtils';
import { Json } from '#extension/collection/Json';
import { type ParcelContent, ParcelPanel } from '../../growth/parcel/ParcelPanel';

export interface NewSummonerSkin {
  readonly skinCode: number;
}

/** Shows the leader in a new skin. */
@RefClass
export class NewSummonerSkinGetView extends ParcelPanel<NewSummonerSkin> {
  override readonly skinName = 'summoner/prefabs/newSummonerSkinGetView';

  protected override getContent({ skinCode }: NewSummonerSkin): ParcelContent | undefined {
    const [skin, art] = [SummonerDermaLO.get(skinCode), AvatarLO.get(skinCode)];
    // The content needs both rows: one holds the quality and attributes, the other the name and
    // model.
    if (!skin || !art) return undefined;
    const { name, model } = art;
    return { quality: skin.color, name, model, attr: Json.parse(skin.attr) ?? [], attrPrefix: '+' };
  }
}
