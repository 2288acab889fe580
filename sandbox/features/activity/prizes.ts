import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import type { Player } from '../../Player';
import type { Triple } from '../../trade';
import { foodOf } from '../campaign/pot';

/** Food in rows of activities is meant in seconds of the pot, so that it never loses its worth. */
export const atStage = (player: Player, entities: readonly Triple[]): Triple[] =>
  entities.flatMap((entity) => {
    const [type, code, num] = entity;
    return type === Entity.EEntityTypeMoney && code === Money.EPropertyTypeGold ? foodOf(player, num) : [entity];
  });
