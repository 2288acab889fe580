import { ConstLO } from '#config/tables/constant';
import { ResPathUtils } from '#extension/resource/ResPathUtils';

const artFolder = ResPathUtils.getShuzhiPath('');

/** Avatar frame of players who haven't chosen one. */
export const DEFAULT_AVATAR_FRAME = 'ui/battle/ui/zd_img_touxianghongbian';

/**
 * Path or address of a player's avatar: a picture of the host platform, one of the game, or the default avatar. Other
 * players can send any text here, so all other addresses are ignored.
 */
export function getAvatarSource(avatar = ''): string {
  return isHostPicture(avatar) ? avatar : getGamePicturePath(avatar) || getGamePicturePath(getDefaultAvatar());
}

/** Path of the frame around a player's avatar. */
export const getAvatarFrameSource = (frame = ''): string =>
  frame === DEFAULT_AVATAR_FRAME
    ? `resources/${DEFAULT_AVATAR_FRAME}`
    : getGamePicturePath(frame) || getAvatarFrameSource(DEFAULT_AVATAR_FRAME);

/** Avatar of players who haven't chosen one. */
export const getDefaultAvatar = (): string => ConstLO.value('DefaultAvatar')?.[0] ?? '';

/**
 * Whether the address is a picture on a host platform's server. Without a configured list of hosts, every HTTPS server
 * is accepted.
 */
export function isHostPicture(address: string): boolean {
  const server = /^https:\/\/([\w.-]+)(:\d+)?\//.exec(address)?.[1];
  const hosts = ConstLO.value('AvatarHosts');
  return server !== undefined && (!hosts || hosts.some((host) => `.${server}`.endsWith(`.${host}`)));
}

/**
 * Returns the path of a picture of the game. `name` can be given with or without the folder. For names that could lead
 * to another folder, returns ''.
 */
function getGamePicturePath(name: string): string {
  if (!name || name.includes('..') || name.includes(':')) return '';
  return name.startsWith(artFolder) ? name : artFolder + name;
}
