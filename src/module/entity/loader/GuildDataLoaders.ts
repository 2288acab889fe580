/*
 * Supplies the two parts of a guild's flag, background and emblem, each from its own table and
 * under its own entity type. Both classes override `name` and `iconName`, because they read these
 * from the columns of their own rows.
 */
import { GuildAvatarLO, GuildIconLO } from '#config/tables/guild';
import { EEntityType_Common_Enum } from '#proxy/CommonProto';
import { BaseEntityDataLoader, RegisterEntityLoader } from '../BaseEntityDataLoader';

/** The background of a guild's flag. */
@RegisterEntityLoader(EEntityType_Common_Enum.EEntityTypeGuildIcon)
export class HeroGuildIconLoader extends BaseEntityDataLoader<GuildIconLO> {
  protected override findRow() {
    return GuildIconLO.get(this.code);
  }

  override get name(): string {
    return this.config.icon_name;
  }

  override get iconName(): string {
    return this.config.item_icon;
  }
}

/** The emblem on a guild's flag. */
@RegisterEntityLoader(EEntityType_Common_Enum.EEntityTypeGuildAvatar)
export class HeroGuildAvatarLoader extends BaseEntityDataLoader<GuildAvatarLO> {
  protected override findRow() {
    return GuildAvatarLO.get(this.code);
  }

  /**
   * The name column differs between the two tables, although the icon column is `item_icon` in
   * both.
   */
  override get name(): string {
    return this.config.avatar_name;
  }

  override get iconName(): string {
    return this.config.item_icon;
  }
}
