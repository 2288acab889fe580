/*
 * Collects name, declaration and flag for a new guild, checks the texts and hands everything to
 * createGuild. Each opening starts with a random declaration, a random name and the first page of
 * both pagers. The panel closes when GuildModule reports that the player has a guild, not when the
 * button is tapped.
 */
import { DECLARATIONS } from '#config/guild/declarations';
import { toRecord } from '#config/schema/entities';
import { ConstLO } from '#config/tables/constant';
import { PopMgr } from '#core/tip/PopMgr';
import { RefClass } from '#engine/base/ClassUtils';
import { EditBox } from '#engine/form/EditBox';
import { List } from '#extension/collection/List';
import { EntityDataLoader } from '../../../entity/EntityDataLoader';
import { GuildModuleEventType as Event, GuildModule } from '../GuildModule';
import { randomGuildName } from '../randomGuildName';
import { createGuild, getGuildCreationPrice } from './createGuild';
import { FlagPagesPanel } from './FlagPagesPanel';

/** Panel for founding a guild: name, declaration and flag. */
@RefClass
export class GuildCreationView extends FlagPagesPanel {
  override readonly skinName = 'guild/prefabs/view/guildCreationView';

  override addEvents(): void {
    super.addEvents();
    this.onTap('random_name_btn', this.suggestName);
    this.onTap('createBtn', this.create);
    this.listen(GuildModule.Ins, Event.GetPlayerGuildRResponse, () => GuildModule.Ins.isJoinGuild() && this.close());
  }

  override updateView(): void {
    // Only the first entry of the price is shown. An empty price leaves `price` undefined and
    // reads as free.
    const [price] = getGuildCreationPrice().map(toRecord);
    this.sprite('costIconImg').source = (price && EntityDataLoader.Ins.getDataLoader(price)?.icon) ?? '';
    this.label('costLb').string = price ? `${price.num}` : '免费';
    this.declaration.placeholder = `（点击输入内容，${getMaxNoticeLength()}字以内）`;
    this.declaration.string = new List(...DECLARATIONS).getRandom() ?? '';
    this.suggestName();
    // With no given flag, only unlocked parts are offered. No row matches the missing names, so
    // findIndex gives -1 and Math.max turns it into page 0.
    this.fillPagers({});
  }

  private get declaration(): EditBox {
    return this.component('declarationEdt', EditBox);
  }

  private suggestName(): void {
    this.component('nameEdt', EditBox).string = randomGuildName();
  }

  private create(): void {
    const name = this.component('nameEdt', EditBox).string.trim();
    const notice = this.declaration.string;
    // The first failed check is the only one reported. The declaration is trimmed just for the
    // test of emptiness; its length is measured with outer spaces, since it is also sent that way.
    if (!name) PopMgr.Ins.showReason('名称不能为空');
    else if (!notice.trim()) PopMgr.Ins.showReason('宣言不能为空');
    else if (notice.length > getMaxNoticeLength()) PopMgr.Ins.showReason(`宣言字数不得超过${getMaxNoticeLength()}个`);
    else createGuild(this, 'createBtn', { name, notice, ...this.flag });
  }
}

const getMaxNoticeLength = (): number => ConstLO.value('GuildNoticeWordCoutLimit') ?? 0;
