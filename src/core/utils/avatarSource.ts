import { ConstLO } from '#config/tables/constant';
import { ResPathUtils } from '#extension/resource/ResPathUtils';

const artFolder = ResPathUtils.getShuzhiPath('');

/** The frame of everybody who has chosen none. */
export const DEFAULT_FRAME = 'ui/battle/ui/zd_img_touxianghongbian';

/**
 * The picture of a player: one on a host platform's server, one of the game's, or the one that everybody begins with. The
 * text may come from anybody, so it leads nowhere else.
 */
export function avatarSource(avatar = ''): string {
  return isHostPicture(avatar) ? avatar : artSource(avatar) || artSource(defaultAvatar());
}

/** The frame around it. */
export const frameSource = (frame = ''): string =>
  frame === DEFAULT_FRAME ? `resources/${DEFAULT_FRAME}` : artSource(frame) || frameSource(DEFAULT_FRAME);

/** The avatar of a player who has not chosen any. */
export const defaultAvatar = (): string => ConstLO.value('DefaultAvatar')?.[0] ?? '';

/** Whether a host platform keeps its users' pictures there. Without a list of hosts, any server may be one. */
export function isHostPicture(address: string): boolean {
  const server = /^https:\/\/([\w.-]+)(:\d+)?\//.exec(address)?.[1];
  const hosts = ConstLO.value('AvatarHosts');
  return server !== undefined && (!hosts || hosts.some((host) => `.${server}`.endsWith(`.${host}`)));
}

/** Some texts name the art, others are its path already. */
function artSource(name: string): string {
  if (!name || name.includes('..') || name.includes(':')) return '';
  return name.startsWith(artFolder) ? name : artFolder + name;
}
