import { AvatarLO } from '#config/tables/item';
import { getAvatarSource, getDefaultAvatar } from '#core/utils/getAvatarSource';
import type { BaseInfo_GameDef_S2C } from '#proxy/GameDefProto';

const avatarRowOf = (avatar?: string): AvatarLO | undefined =>
  AvatarLO.store.find(({ avatar2 }) => getAvatarSource(avatar2) === getAvatarSource(avatar));

/**
 * Returns the name of the figure that belongs to a player's portrait. If the portrait is unknown, returns the figure of
 * the default portrait.
 */
export const getPlayerFigure = ({ avatar }: BaseInfo_GameDef_S2C = {}): string =>
  (avatarRowOf(avatar) ?? avatarRowOf(getDefaultAvatar()))?.model ?? '';
