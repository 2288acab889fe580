/*
 * Lets a manager type or draw a random guild name and pay to apply it. Confirming checks the
 * price, then that the name isn't empty, then the text itself, and only then sends the request.
 */
import { WritingPen } from '#component/widget/WritingPen';
import { EntityLO } from '#config/schema/entities';
import { ConstLO } from '#config/tables/constant';
import { checkTypedText } from '#core/sdk/checkText';
import { PopMgr } from '#core/tip/PopMgr';
import { RefClass } from '#engine/base/ClassUtils';
import { EditBox } from '#engine/form/EditBox';
import { MAX_GUILD_NAME_LENGTH } from '#proxy/GuildProto';
import { EntityDataLoader } from '../../../entity/EntityDataLoader';
import { GuildBasePanel } from '../GuildBasePanel';
import { GuildProxy } from '../GuildProxy';
import { randomGuildName } from '../randomGuildName';

/** Changes the guild's name, for a price. */
@RefClass
export class GuildUpdateNameView extends GuildBasePanel {
  override readonly skinName = 'guild/prefabs/view/guildUpdateNameView';
  /**
   * The price from the constants table. A missing entry becomes an empty list, and updateView then
   * shows no icon and a price of 0.
   */
  private readonly costs = ConstLO.value('ChangeGuildNameCosts') ?? [];

  private get input(): EditBox {
    return this.component('nameEdt', EditBox);
  }

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.onTap('random_name_btn', this.suggestName);
    this.onTap('confirmBtn', this.confirm);
  }

  override updateView(): void {
    this.input.maxLength = MAX_GUILD_NAME_LENGTH;
    this.input.string = '';
    const [cost] = this.costs;
    const loader = cost && EntityDataLoader.Ins.getDataLoader(new EntityLO(...cost));
    this.sprite('costIcon').source = loader?.icon ?? '';
    this.label('costLb').string = String(loader?.num ?? 0);
  }

  /**
   * Only fills the input. The player can still edit the suggestion, and nothing is sent before
   * confirm.
   */
  private suggestName(): void {
    this.input.string = randomGuildName();
    this.component('pen', WritingPen).playWriting();
  }

  private confirm(): void {
    // Read once, so the name that is sent is the one that was checked, even if the player edits
    // the input while the check runs.
    const name = this.input.string;
    if (!EntityDataLoader.Ins.checkEnough(this.costs, false)) PopMgr.Ins.showReason('材料不足');
    else if (!name) PopMgr.Ins.showReason('请输入联盟名称');
    else checkTypedText(this, 'confirmBtn', name, () => this.sendName(name));
  }

  private sendName(name: string): void {
    GuildProxy.Ins.ChangeNameRequest({ name }, [], this.closeOnSuccess('confirmBtn'));
  }
}
