/*
 * Offers a random name, lets the player edit it, and sends it once it has passed the checks.
 * Whether the character already has a name decides which confirm button is visible and whether a
 * price is shown. Both buttons lead to conformFunc, which runs the local checks first, then
 * checkTypedText, and leaves the request to sendName.
 */
import { ColorCostBtnComponent } from '#component/widget/ColorCostBtnComponent';
import { WritingPen } from '#component/widget/WritingPen';
import { EntityLO, type EntityTriple } from '#config/schema/entities';
import { ConstLO } from '#config/tables/constant';
import { AgentMgr } from '#core/agent/AgentMgr';
import { checkTypedText } from '#core/sdk/checkText';
import { MsgUtils } from '#core/tip/MsgUtils';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import { EditBox } from '#engine/form/EditBox';
import { HttpMgr } from '#extension/http/HttpMgr';
import { MAX_NAME_LENGTH } from '#proxy/PlayerInfoProto';
import { EntityDataLoader } from '../../entity/EntityDataLoader';
import { PlayerInfoProxy } from '../PlayerInfoProxy';
import { PlayerModule } from '../PlayerModule';
import { randomName } from '../randomName';

/** Lets the player name the role. The first name is free. */
@RefClass
export class ChangeRoleNamePanel extends BasePanel {
  override readonly skinName = 'player/prefabs/ModifyRoleNameSkin';

  private get nameInput(): EditBox {
    return this.component('ed_input', EditBox);
  }

  /** Whether the player's character already has a name. If so, a new name has a price. */
  private get isCreated(): boolean {
    return AgentMgr.Ins.loginGameR?.isCreated === true;
  }

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.onTap('btn_cancel', this.cancelFunc);
    this.onTap('btn_random', this.randomName);
    this.onTap('btn_comfirm', this.conformFunc);
    this.onTap('btn_comfirm2', this.conformFunc);
  }

  override updateView(): void {
    const { isCreated } = this;
    this.node('gp_created').active = isCreated;
    this.node('gp_noCreate').active = !isCreated;
    // Only the first triple of the price is displayed. For a free first name the list is empty, so
    // `price` and the button's cost are undefined.
    const [price] = isCreated ? getRenamePrice() : [];
    this.component('btn_comfirm', ColorCostBtnComponent).cost = price && new EntityLO(...price);
    this.nameInput.maxLength = MAX_NAME_LENGTH;
    // Every run of updateView replaces the text in the input with a new suggestion.
    this.randomName();
  }

  randomName(): void {
    this.nameInput.string = randomName();
    this.component('pen', WritingPen).playWriting();
  }

  cancelFunc(): void {
    this.close();
  }

  conformFunc(): void {
    const name = this.nameInput.string;
    const error = findNameError(name);
    // The button name passed on is that of the visible group. The callback keeps `name` as it was
    // at the tap, so the text that was checked is the text that is sent.
    if (error) MsgUtils.Ins.addMidMsg(error);
    else checkTypedText(this, this.isCreated ? 'btn_comfirm' : 'btn_comfirm2', name, () => this.sendName(name));
  }

  private sendName(name: string): void {
    // The panel closes right after the request is made, without waiting for an answer.
    PlayerInfoProxy.Ins.ChangeNameRequest({ name }, []);
    this.close();
  }
}

/**
 * Returns '' when the name is acceptable. The last check compares only with the player's own
 * current name, so a name that another player uses passes here.
 */
function findNameError(name: string): string {
  if (!name) return '请输入角色名字';
  if (!HttpMgr.Ins.checkStrLegal(name, true)) return '不能包含特殊字符';
  return name === PlayerModule.Ins.playerInfo?.name ? '该名称已存在' : '';
}

/** Returns the price of a new name. If the player can't pay the first price in the table, returns the second one. */
function getRenamePrice(): readonly EntityTriple[] {
  const [firstPrice = [], secondPrice] = ConstLO.value('ChangeNameExpense') ?? [];
  // The second price is returned even if the player can't pay it either. Without a second price
  // the first one stands, and without the constant the result is an empty list.
  return secondPrice && !EntityDataLoader.Ins.checkEnough(firstPrice, false) ? secondPrice : firstPrice;
}
