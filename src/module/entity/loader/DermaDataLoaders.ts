/*
 * Supplies skins of heroes and summoners with their name, icon, colour and model. The shared base
 * class reads these from the skin's row in `AvatarLO`, while each subclass only finds the row in
 * its own table and registers for its own entity type.
 */
import { HeroDermaLO } from '#config/tables/hero';
import { AvatarLO } from '#config/tables/item';
import { SummonerDermaLO } from '#config/tables/summoner';
import { EEntityType_Common_Enum } from '#proxy/CommonProto';
import { BaseEntityDataLoader, RegisterEntityLoader } from '../BaseEntityDataLoader';

/** A skin. Its code is also the code of its row in `AvatarLO`. */
abstract class DermaDataLoader<Row extends HeroDermaLO | SummonerDermaLO> extends BaseEntityDataLoader<Row> {
  override get name(): string {
    return this.avatarConfig.name;
  }

  override get iconName(): string {
    return this.avatarConfig.avatar3;
  }

  override get color(): number {
    return this.avatarConfig.dermaColor;
  }

  override get originModel(): string {
    return this.avatarConfig.model;
  }

  /**
   * Deliberately empty: a tap on a skin opens no view.
   */
  override showDetails(): void {}

  /**
   * Throws if the row is missing, so an incomplete table shows up with the skin's code at the
   * first getter that needs it.
   */
  protected get avatarConfig(): AvatarLO {
    const row = AvatarLO.get(this.code);
    if (!row) throw new Error(`No row in AvatarLO for skin ${this.code}`);
    return row;
  }
}

@RegisterEntityLoader(EEntityType_Common_Enum.EEntityTypeDerma)
export class HeroDermaLoader extends DermaDataLoader<HeroDermaLO> {
  protected override findRow() {
    return HeroDermaLO.get(this.code);
  }
}

@RegisterEntityLoader(EEntityType_Common_Enum.EEntityTypeSummonerDerma)
export class SummonerDermaLoader extends DermaDataLoader<SummonerDermaLO> {
  protected override findRow() {
    return SummonerDermaLO.get(this.code);
  }

  override get desc(): string {
    return this.avatarConfig.desc;
  }
}
