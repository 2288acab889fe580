import type { EntityRecord, OwnedEntity } from '#config/schema/entities';
import { GuildAvatarLO, GuildIconLO } from '#config/tables/guild';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import type { SReward_GameDef_S2C } from '#proxy/GameDefProto';
import { BaseEntityParser, RegisterEntityParser } from './BaseEntityParser';

/** Amounts of something. */
@RegisterEntityParser(Entity.EEntityTypeMoney)
@RegisterEntityParser(Entity.EEntityTypeExp)
@RegisterEntityParser(Entity.EEntityTypeItem)
export class AmountParser extends BaseEntityParser<SReward_GameDef_S2C> {
  protected override entityOf({ code = 0, num = 0, expiredDt }: SReward_GameDef_S2C): Omit<EntityRecord, 'type'> {
    return { code, num, originData: expiredDt ? { expiredDt } : undefined };
  }
}

/** Owned things with an id of their own: the server sends them whole. */
@RegisterEntityParser(Entity.EEntityTypeHero)
@RegisterEntityParser(Entity.EEntityTypeEquip)
@RegisterEntityParser(Entity.EEntityTypeHeroArtifact)
@RegisterEntityParser(Entity.EEntityTypeRune)
@RegisterEntityParser(Entity.EEntityTypeMagical)
export class InstanceParser extends BaseEntityParser<OwnedEntity> {
  protected override entityOf(record: OwnedEntity): Omit<EntityRecord, 'type'> {
    const { uuid, code = 0, num = 1 } = record;
    return { uuid, code, num, originData: record };
  }
}

/** What a player has or has not. Three of the types share a list, where the code tells which is meant. */
@RegisterEntityParser(Entity.EEntityTypeDerma)
@RegisterEntityParser(Entity.EEntityTypeSummonerDerma)
@RegisterEntityParser(Entity.EEntityTypeGuildIcon)
@RegisterEntityParser(Entity.EEntityTypeGuildAvatar)
export class CollectibleParser extends BaseEntityParser<{ code?: number }> {
  protected override entityOf({ code = 0 }: { code?: number }): Omit<EntityRecord, 'type'> {
    return { code, num: 1 };
  }

  protected override isOwn({ code = 0 }: { code?: number }): boolean {
    const isIcon = GuildIconLO.get(code) !== undefined;
    const isAvatar = GuildAvatarLO.get(code) !== undefined;
    if (this.type === Entity.EEntityTypeGuildIcon) return isIcon;
    if (this.type === Entity.EEntityTypeGuildAvatar) return isAvatar;
    return this.type === Entity.EEntityTypeDerma || !(isIcon || isAvatar);
  }
}
