import { AvatarLO } from '#config/tables/item';
import { avatarSource, defaultAvatar } from '#core/utils/avatarSource';
import type { BaseInfo_GameDef_S2C } from '#proxy/GameDefProto';

const avatarRowOf = (avatar?: string): AvatarLO | undefined =>
  AvatarLO.store.find(({ avatar2 }) => avatarSource(avatar2) === avatarSource(avatar));

/**
 * Returns the figure that represents a player: the one that belongs to the player's portrait, or else to the default
 * portrait.
 */
export const playerFigure = ({ avatar }: BaseInfo_GameDef_S2C = {}): string =>
  (avatarRowOf(avatar) ?? avatarRowOf(defaultAvatar()))?.model ?? '';
