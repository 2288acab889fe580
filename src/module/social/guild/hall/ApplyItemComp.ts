/*
 * Shows one applicant with head, name, strength and last time online, and sends the answer to the
 * application. Both buttons lead to the same private method, which locks the pressed button and
 * hands the function returned by the lock to the request as its end callback.
 */
import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { RefClass } from '#engine/base/ClassUtils';
import type { BaseInfo_GameDef_S2C } from '#proxy/GameDefProto';
import { GuildProxy } from '../GuildProxy';
import { getLastOnlineLabel } from './getLastOnlineText';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ApplyItemComp: ApplyItemComp;
  }
}

/** A player who has applied to the guild. */
@RefClass
export class ApplyItemComp extends ListItemRenderComponent<BaseInfo_GameDef_S2C> {
  playerHeadNode() {
    return { data: { baseInfo: this.data } };
  }

  nameLb() {
    return { string: this.data.name ?? '' };
  }

  fightCapLb() {
    return { string: NumberFormatUtils.formatNumStyle1(this.data.fightCap ?? 0) };
  }

  playerStateLb() {
    return getLastOnlineLabel(this.data.offlineTime);
  }

  accept(): void {
    this.answer(true);
  }

  reject(): void {
    this.answer(false);
  }

  private answer(isAccepted: boolean): void {
    const { playerId } = this.data;
    const onEnd = this.lockButton(isAccepted ? 'acceptBtn' : 'rejectBtn');
    // A request without a playerId answers all applicants at once, as GuildApplicantListView does.
    // The check keeps a single row from doing that.
    if (playerId) GuildProxy.Ins.AnswerApplicationRequest({ playerId, isAccepted }, [], onEnd);
  }
}
