import { CreepLO } from '#config/tables/creep';
import { HeroLO } from '#config/tables/hero';
import { EEntityType_Common_Enum } from '#proxy/CommonProto';
import { RegisterEntityLoader } from '../BaseEntityDataLoader';
import { HeroDataLoader } from './HeroDataLoader';

/** An enemy of a stage. It looks like the hero that its table row names. */
@RegisterEntityLoader(EEntityType_Common_Enum.EEntityTypeCreep)
export class CreepDataLoader extends HeroDataLoader {
  protected override findRow() {
    return HeroLO.get(CreepLO.get(this.code)?.heroId ?? 0);
  }

  override showDetails(): void {}
}
