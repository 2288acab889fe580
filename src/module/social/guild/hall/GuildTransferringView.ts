/*
 * Asks for confirmation before the guild's leadership passes to another member. The view is opened
 * with that member as its data: updateView puts the name into the question and keeps the player
 * id, and confirm sends the id with the transfer operation.
 */
import { RefClass } from '#engine/base/ClassUtils';
import { fillMarkup } from '#engine/text/markup';
import { RichText } from '#engine/text/RichText';
import { type GuildMember_Guild_S2C, EGuildOperationType_Guild_Enum as Operation } from '#proxy/GuildProto';
import { GuildBasePanel } from '../GuildBasePanel';
import { GuildProxy } from '../GuildProxy';

/** Asks the player to confirm the transfer of the guild's leadership to a member. */
@RefClass
export class GuildTransferringView extends GuildBasePanel<GuildMember_Guild_S2C> {
  override readonly skinName = 'guild/prefabs/view/guildTransferringView';
  /**
   * Set by updateView, which must therefore run before confirm.
   */
  private playerId: number | undefined;

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.onTap('cancelBtn', this.close);
    this.onTap('confirmBtn', this.confirm);
  }

  override updateView({ baseInfo }: GuildMember_Guild_S2C): void {
    this.playerId = baseInfo?.playerId;
    this.component('tipLb', RichText).string = fillMarkup('确定将盟主转让给<color=#d44c31>{0}</color>吗？', [
      baseInfo?.name ?? '',
    ]);
  }

  private confirm(): void {
    const message = { operationType: Operation.Transfer, id: this.playerId };
    // The view is closed through closeOnSuccess, so a refused transfer leaves it open.
    GuildProxy.Ins.GuildOperationRequest(message, [], this.closeOnSuccess('confirmBtn'));
  }
}
