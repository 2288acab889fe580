/*
 * Founds a guild with a flag from the tabs and with join requirements from a form. FlagTabsPanel
 * handles the choice of parts and calls confirm only if no chosen part is locked; confirm then
 * adds name, declaration and join settings and passes them to createGuild. As in
 * GuildCreationView, the guild data reported by GuildModule closes the panel.
 */
import { ColorCostBtnComponent } from '#component/widget/ColorCostBtnComponent';
import type { FlagPictures } from '#component/widget/GuildFlag';
import { DECLARATIONS } from '#config/guild/declarations';
import { isFreeFlagPart } from '#config/guild/flags';
import { ConstLO } from '#config/tables/constant';
import { GuildAvatarLO, GuildIconLO } from '#config/tables/guild';
import { PopMgr } from '#core/tip/PopMgr';
import { RefClass } from '#engine/base/ClassUtils';
import { EditBox } from '#engine/form/EditBox';
import { GuildModuleEventType as Event, GuildModule } from '../GuildModule';
import { randomGuildName } from '../randomGuildName';
import { createGuild, getGuildCreationPrice } from './createGuild';
import { FlagTabsPanel } from './FlagTabsPanel';
import { JoinForm } from './JoinForm';

/** Panel for founding a guild that also sets its join requirements. */
@RefClass
export class GuildCreationView2 extends FlagTabsPanel {
  override readonly skinName = 'guild/prefabs/view/guildCreationView2';

  override addEvents(): void {
    super.addEvents();
    this.onTap('random_name_btn', this.suggestName);
    this.listen(GuildModule.Ins, Event.GetPlayerGuildRResponse, () => GuildModule.Ins.isJoinGuild() && this.close());
  }

  override updateView(): void {
    this.suggestName();
    this.component('confirmBtn', ColorCostBtnComponent).price = getGuildCreationPrice();
    this.component('join_form', JoinForm).show({}, ConstLO.get('GuildDefaultInviteContent')?.constValue ?? '');
    // Clears the parts chosen during an earlier opening, so the preview starts with the free flag
    // again.
    this.initTabs();
  }

  /**
   * Supplies the first free background and the first free emblem, so the player can found a guild
   * without choosing any part.
   */
  protected override get currentFlag(): FlagPictures {
    return {
      icon: GuildIconLO.store.find(isFreeFlagPart)?.icon,
      avatar: GuildAvatarLO.store.find(isFreeFlagPart)?.avatar,
    };
  }

  /** Keeps the other part that the player has chosen, because a new guild has no current flag that could provide it. */
  protected override combineParts(earlierParts: FlagPictures, part: FlagPictures): FlagPictures {
    // The later part wins: after emblem c, choosing background d gives d and c, and choosing
    // emblem e then gives d and e.
    return { ...earlierParts, ...part };
  }

  protected override confirm(): void {
    const name = this.component('nameEdt', EditBox).string.trim();
    // The form is read before the name is checked. If it returns no settings, nothing is sent and
    // the name is not looked at.
    const joinSettings = this.component('join_form', JoinForm).readSettings();
    if (!joinSettings) return;
    // There is no input for a declaration here, so the first predefined one is used.
    if (name) createGuild(this, 'confirmBtn', { name, notice: DECLARATIONS[0], ...this.flag, ...joinSettings });
    else PopMgr.Ins.showReason('名称不能为空');
  }

  private suggestName(): void {
    this.component('nameEdt', EditBox).string = randomGuildName();
  }
}
