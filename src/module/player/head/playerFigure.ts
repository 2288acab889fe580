import { AvatarLO } from '#config/tables/item';
import { avatarSource, defaultAvatar } from '#core/utils/avatarSource';
import type { BaseInfo_GameDef_S2C } from '#proxy/GameDefProto';

const artOf = (avatar?: string): AvatarLO | undefined =>
  AvatarLO.store.find(({ avatar2 }) => avatarSource(avatar2) === avatarSource(avatar));

/** Who stands for a player where more than his head shows: the hero whose portrait he wears, else his leader. */
export const playerFigure = ({ avatar }: BaseInfo_GameDef_S2C = {}): string =>
  (artOf(avatar) ?? artOf(defaultAvatar()))?.model ?? '';
