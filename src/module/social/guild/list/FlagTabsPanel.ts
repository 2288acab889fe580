/*
 * Lets the player compose a flag from lists of parts and, where the confirm button saves the flag,
 * holds it back while a newly chosen part is locked. A tapped cell sends an event through
 * GuildModule; choosePart takes the part into chosenParts, and showFlag redraws preview, list and
 * button. The shown flag is computed on each read from the subclass's currentFlag and chosenParts.
 * Subclasses supply currentFlag and confirm, and have to call initTabs themselves when they open.
 */
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { TabBarComponent } from '#component/tab/TabBarComponent';
import type { FlagPictures } from '#component/widget/GuildFlag';
import { type FlagPart, flagBackgroundOf, flagEmblemOf } from '#config/guild/flags';
import { GuildAvatarLO, GuildIconLO } from '#config/tables/guild';
import { formatDate } from '#core/time/timeTexts';
import { PopMgr } from '#core/tip/PopMgr';
import { RefClass } from '#engine/base/ClassUtils';
import { GrayEffect } from '#extension/effect/GrayEffect';
import { GuildBasePanel } from '../GuildBasePanel';
import { GuildModuleEventType as Event, GuildModule } from '../GuildModule';
import { FlagPreview } from './FlagPreview';

export enum FlagTab {
  None,
  Condition,
  AvatarBg,
  Avatar,
}

const TABS = [
  [FlagTab.Condition, '管理设置'],
  [FlagTab.AvatarBg, '旗帜背景'],
  [FlagTab.Avatar, '旗帜图标'],
] as const;

/** Panel with all flag parts on tabs, including locked ones. */
@RefClass
export abstract class FlagTabsPanel extends GuildBasePanel {
  protected tab = FlagTab.None;
  private chosenParts: FlagPictures = {};

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.onTap('confirmBtn', this.tryToConfirm);
    this.listen(GuildModule.Ins, Event.SelectGuildAvatarBg, (_event, [{ guildIconCfg }]) =>
      this.choosePart({ icon: guildIconCfg?.icon }),
    );
    this.listen(GuildModule.Ins, Event.SelectGuildAvatar, (_event, [{ guildAvatarCfg }]) =>
      this.choosePart({ avatar: guildAvatarCfg?.avatar }),
    );
  }

  /** Flag whose parts are shown until the player chooses other parts. */
  protected abstract get currentFlag(): FlagPictures;
  protected abstract confirm(): void;

  /**
   * Chosen parts override the current flag. With current background a and emblem b, choosing
   * emblem c gives a and c. Choosing background d next gives d and b by default, since
   * combineParts drops c. A chosen key whose value is undefined overrides too and ends as an empty
   * name.
   */
  protected get flag(): Required<FlagPictures> {
    const { icon = '', avatar = '' } = { ...this.currentFlag, ...this.chosenParts };
    return { icon, avatar };
  }

  /**
   * Returns the flag parts that are chosen after the player has chosen `part`. By default, only `part` is chosen then.
   */
  protected combineParts(_earlierParts: FlagPictures, part: FlagPictures): FlagPictures {
    return part;
  }

  /** Whether the confirm button saves the flag on the current tab. On some tabs, the button saves other settings. */
  protected get isSavingFlag(): boolean {
    return true;
  }

  /**
   * Has to run on each opening, because it drops the choices of the previous one. The callback is
   * assigned before setIndex, so that a selection reported there already reaches showTab.
   */
  protected initTabs(): void {
    this.chosenParts = {};
    this.showFlag();
    const tabs = this.component('route_tab_bar', TabBarComponent);
    tabs.onItemSelectCallback = (tab) => this.showTab(tab);
    tabs.setData(TABS.map(([index, text]) => ({ index, text })));
    tabs.setIndex(FlagTab.Condition);
  }

  private choosePart(part: FlagPictures): void {
    this.chosenParts = this.combineParts(this.chosenParts, part);
    this.showFlag();
  }

  private showFlag(): void {
    this.component('sewing_room', FlagPreview).show(this.flag);
    this.showParts();
  }

  private showTab(tab: FlagTab): void {
    this.tab = tab;
    this.node('condition_page').active = tab === FlagTab.Condition;
    this.node('flag_page').active = tab !== FlagTab.Condition;
    // Needed after a switch, because the list's contents and the result of isSavingFlag can depend
    // on the tab.
    this.showParts();
  }

  private showParts(): void {
    const { icon, avatar } = this.flag;
    const isBackground = this.tab === FlagTab.AvatarBg;
    this.component('flag_list', ScrollerListComponent).dataProvider = isBackground
      ? Array.from(GuildIconLO.store.getValues(), (row) => ({ guildIconCfg: row, isSelected: row.icon === icon }))
      : Array.from(GuildAvatarLO.store.getValues(), (row) => ({
          guildAvatarCfg: row,
          isSelected: row.avatar === avatar,
        }));
    // Uses the same test as tryToConfirm, so the button's look agrees with what a tap does.
    this.component('confirmBtn', GrayEffect).enabled = !!this.lockedPart;
    const chosenPart = isBackground ? flagBackgroundOf(icon) : flagEmblemOf(avatar);
    if (chosenPart) this.showPartInfo(chosenPart);
  }

  private showPartInfo(part: FlagPart): void {
    const { isUnlock, dt, tip } = GuildModule.Ins.checkGuildAvatarUnlock(part);
    // A dt of 0 means that the part never expires. The text is used only for unlocked parts,
    // because an expired part can still carry its old date.
    const validity = dt > 0 ? formatDate(dt) : '永久';
    this.label('cur_name_lb').string = 'icon_name' in part ? part.icon_name : part.avatar_name;
    this.label('cur_date_lb').string = isUnlock ? validity : '未获得';
    this.label('cur_cond_lb').string = tip;
  }

  /**
   * First chosen flag part that the player hasn't unlocked. Parts of the guild's current flag don't count, because the
   * guild can keep them.
   */
  private get lockedPart(): FlagPart | undefined {
    if (!this.isSavingFlag) return undefined;
    const { icon, avatar } = this.flag;
    const currentGuild = GuildModule.Ins.playerGuildDetail?.guild;
    // An unchanged part becomes false here and is skipped below: with a and b as the guild's flag
    // and a and c chosen, only c is tested. Without a guild, both are tested. The background comes
    // first, so its condition is the one reported if both are locked.
    const newParts = [
      icon !== currentGuild?.icon && flagBackgroundOf(icon),
      avatar !== currentGuild?.avatar && flagEmblemOf(avatar),
    ];
    return newParts.find((part): part is FlagPart => !!part && !GuildModule.Ins.checkGuildAvatarUnlock(part).isUnlock);
  }

  private tryToConfirm(): void {
    const { lockedPart } = this;
    if (lockedPart) PopMgr.Ins.showReason(lockedPart.condition);
    else this.confirm();
  }
}
