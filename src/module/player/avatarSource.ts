import { ConstLO } from '#config/tables/constant';
import { ResPathUtils } from '#extension/resource/ResPathUtils';

/** The picture of a player: on a platform's own server, one of the game's, or the one that everybody begins with. */
export function avatarSource(avatar: string | undefined): string {
  return avatar?.startsWith('https://') ? avatar : ResPathUtils.getShuzhiPath(avatar || defaultAvatar());
}

function defaultAvatar(): string {
  try {
    return String(JSON.parse(ConstLO.get('DefaultAvatar')?.constValue ?? '')[0] ?? '');
  } catch {
    return '';
  }
}
