import { AvatarLO } from '#config/tables/item';
import { getAvatarSource, getDefaultAvatar } from '#core/utils/getAvatarSource';
import type { BaseInfo_GameDef_S2C } from '#proxy/GameDefProto';

const avatarRowOf = (avatar?: string): AvatarLO | undefined =>
  AvatarLO.store.find(({ avatar2 }) => getAvatarSource(avatar2) === getAvatarSource(avatar));

/**
 * Returns the figure that represents a player: the one that belongs to the player's portrait, or else to the default
 * portrait.
 */
export const getPlayerFigure = ({ avatar }: BaseInfo_GameDef_S2C = {}): string =>
  (avatarRowOf(avatar) ?? avatarRowOf(getDefaultAvatar()))?.model ?? '';
