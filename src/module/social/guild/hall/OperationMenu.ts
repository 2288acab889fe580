/*
 * Opens a menu of the actions that the player may apply to a chosen member, and carries out the
 * chosen one. A row's event sets memberId, from which the member and the allowed operations are
 * looked up afresh each time they are needed. The shown operations are remembered, so that updates
 * of the member list or of the player's own guild data can close a menu that no longer matches.
 * Most actions are sent at once, while a transfer or a removal asks first.
 */
import type { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import type { ListView } from '#component/list/ListView';
import { getAllowedOperations } from '#config/guild/positions';
import { UIMgr } from '#core/manager/UIMgr';
import { PopMgr } from '#core/tip/PopMgr';
import { GeneralConfig } from '#core/utils/GeneralConfig';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { escapeMarkup } from '#engine/text/markup';
import { BaseComponent } from '#extension/component/BaseComponent';
import { BtnEventType, type GameButton } from '#extension/component/GameButton';
import { UILayerType } from '#extension/view/layers';
import { type GuildMember_Guild_S2C, EGuildOperationType_Guild_Enum as Operation } from '#proxy/GuildProto';
import { CommonTipsDialog } from '../../../common/dialog/CommonTipsDialog';
import { GuildModuleEventType as Event, GuildModule } from '../GuildModule';
import { GuildProxy } from '../GuildProxy';
import { GuildTransferringView } from './GuildTransferringView';
import type { OperationEntry } from './OperationItem';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    OperationMenu: OperationMenu;
  }
}

/** Menu with a manager's actions for a guild member, shown beside the button in the member's row. */
@RefClass
export class OperationMenu extends BaseComponent {
  operateGp: Node | null = null;
  operations: ListView | null = null;
  maskPanel: GameButton | null = null;
  /**
   * Player id of the member for whom the menu is open. The id is stored instead of the member's list row, because lists
   * reuse their rows.
   */
  private memberId = 0;
  private shownOperations: readonly Operation[] = [];

  override onEnable(): void {
    this.switchOperationGp(false);
    this.listen(this.maskPanel!, BtnEventType.OnTouchTap, () => this.switchOperationGp(false));
    this.listen(GuildModule.Ins, Event.SelectGuildMemberOperateBtn, this.onMemberSelected);
    this.listen(GuildModule.Ins, Event.GetMemberListRResponse, this.closeIfOutdated);
    this.listen(GuildModule.Ins, Event.GetPlayerGuildRResponse, this.closeIfOutdated);
  }

  private get member(): GuildMember_Guild_S2C | undefined {
    return GuildModule.Ins.getMemberByPlayerId(this.memberId);
  }

  /**
   * Empty if the member has left the guild or has no position, so an open menu then closes at the
   * next update.
   */
  private get allowedOperations(): readonly Operation[] {
    const { member } = this;
    return member?.position ? getAllowedOperations(GuildModule.Ins.position, member.position) : [];
  }

  private onMemberSelected(_event: Event, [row]: [ListItemRenderComponent<GuildMember_Guild_S2C>]): void {
    // Must be set before allowedOperations is read, because that getter finds the member by this
    // id.
    this.memberId = row.data.baseInfo?.playerId ?? 0;
    // A tap while the menu is open just closes it, even if it came from another row.
    if (this.operateGp!.active) {
      this.switchOperationGp(false);
      return;
    }
    this.shownOperations = this.allowedOperations;
    if (!this.shownOperations.length) {
      PopMgr.Ins.showReason('你无权限进行此操作');
      return;
    }
    const onChoose = (operation: Operation) => this.applyOperation(operation);
    this.operations!.dataProvider = this.shownOperations.map((operation): OperationEntry => ({ operation, onChoose }));
    this.switchOperationGp(true);
    const buttonRect = row.node.find('openOperationBtn')!.worldRect();
    // Waits for the layout, because the size of the menu depends on the number of actions just
    // assigned.
    this.runAfterLayout(() => GeneralConfig.setItemDetailViewPos(buttonRect, this.operateGp!));
  }

  private switchOperationGp(isOpen: boolean): void {
    this.operateGp!.active = isOpen;
    this.maskPanel!.node.active = isOpen;
  }

  /** Closes the menu if the available operations have changed, for example after a promotion. */
  private closeIfOutdated(): void {
    // Compares the lists as text, so operations 2 and 3 give "2,3". Both the set and the order
    // must match. Closing a menu that is already closed has no effect.
    if (this.allowedOperations.join() !== this.shownOperations.join()) this.switchOperationGp(false);
  }

  private applyOperation(operationType: Operation): void {
    const { member } = this;
    this.switchOperationGp(false);
    // The member may have left the guild while the menu was open.
    if (!member) return;
    const { playerId: id, name = '' } = member.baseInfo ?? {};
    const send = () => GuildProxy.Ins.GuildOperationRequest({ operationType, id }, []);
    // The transfer view gets the member and sends its own request, so send isn't used for it.
    if (operationType === Operation.Transfer) UIMgr.Ins.open(GuildTransferringView, UILayerType.View, member);
    else if (operationType !== Operation.TickOut) send();
    else
      UIMgr.Ins.open(CommonTipsDialog, UILayerType.View, {
        commonTips: `确定将<color=#d44c31>${escapeMarkup(name)}</color>踢出联盟吗？`,
        clickCB: ({ type }) => type === 1 && send(),
      });
  }
}
