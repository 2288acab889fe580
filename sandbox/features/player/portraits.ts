/*
 * Decides which portraits and frames a player may show. A picture is accepted if it comes from the
 * player's initial state, is a host picture, belongs to an item in the bag, or is a portrait whose
 * hero or skin the player has unlocked. Nothing is stored here, so each call reflects what the
 * player owns at that moment.
 */
import { getAllPortraits } from '#config/portraits';
import { AvatarLO, ItemLO } from '#config/tables/item';
import { getAvatarSource, isHostPicture } from '#core/utils/getAvatarSource';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EPropType_Prop_Enum as Prop } from '#proxy/PropProto';
import type { Player } from '#sandbox/core/Player';
import { playerItems } from '../bag';
import { toDermaList } from '../heroes/heroDerma';
import { summonerOf } from '../heroes/leader';
import { ownedHeroHistoryOf } from '../heroes/rosterOf';
import { hasSummonerDerma } from '../heroes/summonerDerma';

/**
 * Returns the portrait of the player's leader in the current skin, or '' for the first skin. This portrait is shown if
 * the player hasn't chosen one.
 */
export const leaderPortraitOf = (player: Player): string => AvatarLO.get(summonerOf(player).dermaCode)?.avatar2 ?? '';

/** Whether the player can use this picture as a portrait. */
export const canUseAvatar = (player: Player, avatar: string): boolean =>
  avatar === player.initialState.avatar ||
  isHostPicture(avatar) ||
  hasItem(player, Prop.EPropTypeAvatar, avatar) ||
  getAllPortraits().some((portrait) => portrait.avatar === avatar && hasUnlockedPortrait(player, portrait));

/**
 * An empty frame means no frame, which needs no item.
 */
export const canUseFrame = (player: Player, frame: string): boolean =>
  !frame || hasItem(player, Prop.EPropTypeFrame, frame);

function hasUnlockedPortrait(player: Player, { type, unlockCode }: { type: Entity; unlockCode: number }): boolean {
  if (type === Entity.EEntityTypeHero) return ownedHeroHistoryOf(player).includes(unlockCode);
  if (type === Entity.EEntityTypeDerma) return toDermaList(player).some(({ code }) => code === unlockCode);
  return hasSummonerDerma(player, unlockCode);
}

const hasItem = (player: Player, type: Prop, picture: string): boolean =>
  playerItems(player).items.some(({ code }) => {
    // Both pictures go through `getAvatarSource`, so they are compared in the same form. A code
    // without an item row matches nothing.
    const item = ItemLO.get(code);
    return item?.type === type && getAvatarSource(item.icon) === getAvatarSource(picture);
  });
