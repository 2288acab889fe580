/*
 * Turns the team info of both sides into avatar records and hands them to the two avatars, the
 * first entry of the pair to the left one. An avatar that has not started yet keeps its record and
 * draws it on start.
 */
import { getAvatarSource } from '#core/utils/getAvatarSource';
import { RefClass } from '#engine/base/ClassUtils';
import { BattleUtils } from '#rules/battle/BattleUtils';
import type { BattleTeamInfo } from '#rules/battle/IBattleBridge';
import { BattleBaseWidget } from './BattleBaseWidget';
import type { AvatarRecord, BattlePlayerAvatar } from './BattlePlayerAvatar';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    BattleTeamInfoBoard: BattleTeamInfoBoard;
  }
}

/** Shows both sides of a fight, each with its leader. A side without a leading player shows its first unit. */
@RefClass
export class BattleTeamInfoBoard extends BattleBaseWidget {
  leftTeamAvatar: BattlePlayerAvatar | null = null;
  rightTeamAvatar: BattlePlayerAvatar | null = null;

  override onTeamInfoChanged([left, right]: readonly [BattleTeamInfo, BattleTeamInfo]): void {
    this.leftTeamAvatar?.setData(toAvatarRecord(left));
    this.rightTeamAvatar?.setData(toAvatarRecord(right));
  }
}

function toAvatarRecord({ baseInfo, firstCode, sumHp, sumMaxHp }: BattleTeamInfo): AvatarRecord {
  // Without a leading player or a configuration for the first unit, the empty object leaves the
  // picture undefined and the name empty.
  const { avatar, name = '' } = baseInfo ?? BattleUtils.getAvatarCfg(firstCode) ?? {};
  // A side without baseInfo gets strength 0, which makes the avatar hide its strength.
  return { avatar: getAvatarSource(avatar), name, sumHp, sumMaxHp, fightCap: baseInfo?.fightCap ?? 0 };
}
