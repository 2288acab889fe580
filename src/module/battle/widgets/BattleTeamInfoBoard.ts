import { avatarSource } from '#core/utils/avatarSource';
import { RefClass } from '#engine/base/ClassUtils';
import type { BattleTeamInfo } from '#rules/battle/IBattleBridge';
import { BattleBaseWidget } from './BattleBaseWidget';
import type { AvatarRecord, BattlePlayerAvatar } from './BattlePlayerAvatar';

declare module '#engine/layout/Parts' {
  interface Parts {
    BattleTeamInfoBoard: BattleTeamInfoBoard;
  }
}

/** The two sides of a fight, each with its leader. */
@RefClass
export class BattleTeamInfoBoard extends BattleBaseWidget {
  leftTeamAvatar: BattlePlayerAvatar | null = null;
  rightTeamAvatar: BattlePlayerAvatar | null = null;

  override onTeamInfoChanged([left, right]: readonly [BattleTeamInfo, BattleTeamInfo]): void {
    this.leftTeamAvatar?.setData(toRecord(left));
    this.rightTeamAvatar?.setData(toRecord(right));
  }
}

const toRecord = ({ baseInfo, sumHp, sumMaxHp }: BattleTeamInfo): AvatarRecord => ({
  avatar: avatarSource(baseInfo?.avatar),
  name: baseInfo?.name ?? '',
  sumHp,
  sumMaxHp,
  fightCap: baseInfo?.fightCap ?? 0,
});
