/*
 * Runs the guild hall, where the BUILDINGS table drives the buttons, their red dots and what they
 * open. Opening the hall draws the data that GuildModule already holds and requests fresh data,
 * whose events then redraw the guild info, the villagers or the boss. The chat is a separate
 * layout that is loaded once and then shown and hidden together with the hall. A load still
 * running when the hall closes is stopped, and the next opening starts it again.
 */
import { GuildFlag } from '#component/widget/GuildFlag';
import { getGuildBossHero } from '#config/guild/boss';
import { getMaxMembers } from '#config/guild/joining';
import { JumpMgr } from '#core/jump/JumpMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { fetchWhenUnlocked } from '#core/unlock/fetchWhenUnlocked';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { RefClass } from '#engine/base/ClassUtils';
import { Prefab } from '#engine/layout/Prefab';
import { UIUtils } from '#extension/effect/UIUtils';
import { ResourceManager } from '#extension/resource/ResourceManager';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { EEntityType_Common_Enum as Entity, MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import { HeroDynamicModel } from '../../../common/hero/HeroDynamicModel';
import { heroLoaderOf } from '../../../common/hero/heroDisplay';
import { ResourseBarComponent } from '../../../common/resource/ResourseBarComponent';
import { getPlayerFigure } from '../../../player/head/getPlayerFigure';
import { GuildChatView } from '../../chat/GuildChatView';
import { showBossLife } from '../boss/showBossLife';
import { GuildBaseView } from '../GuildBaseView';
import { GuildModuleEventType as Event, GuildModule } from '../GuildModule';
import { GuildProxy } from '../GuildProxy';
import { openGuildWar } from './openGuildWar';
import { Villager } from './Villager';

const CHAT_LAYOUT = 'chat/prefabs/view/guildChatView';
const VILLAGER_NODES = ['villager1', 'villager2', 'villager3'];

/** Seconds between two rattles of the cupboard. */
const RATTLE_INTERVAL = 4;
/**
 * Spread into UIUtils.shake after the node. It must stay a tuple, because TypeScript doesn't
 * accept an array of unknown length for separate parameters.
 */
const SHAKE_PARAMETERS = [0.5, 6, 4, 1] as const;

/** The guild hall: a village whose buildings open the guild's features. */
@RefClass
export class GuildMainView extends GuildBaseView {
  override readonly skinName = 'guild/prefabs/view/guildMainView';
  override isOpaque = true;
  override ignoreWidgetTopAdjust = true;
  private readonly chat = new GuildChatView();
  /**
   * Id of the running load of the chat layout, or -1 if none is running. onClose uses it to stop
   * the load.
   */
  private chatLoadId = -1;
  /**
   * The loaded layout, kept so that onDestroy can release the asset that addChat cached.
   */
  private chatLayout: Prefab | undefined;

  override addEvents(): void {
    this.onTap('back_btn', this.close);
    this.onTap('log_btn', () => JumpMgr.Ins.jumpTo('GuildLogView'));
    // A building without its own onTap jumps to its target. The target also decides whether the
    // button is visible, even if onTap is set.
    for (const { button, target, onTap, notice, redDotPosition } of BUILDINGS) {
      this.node(button).active = JumpMgr.Ins.hasTarget(target);
      this.onTap(button, onTap ?? (() => JumpMgr.Ins.jumpTo(target)));
      if (notice) this.showNotice(notice, button, redDotPosition);
    }
    this.listen(GuildModule.Ins, Event.GuildDetailUpdate, this.showGuild);
    this.listen(GuildModule.Ins, Event.GetMemberListRResponse, () => this.runOnNextFrame(this.showVillagers));
    for (const event of [Event.GuildTranscriptInfoUpdate, Event.GuildTranscriptBossInfoUpdate] as const) {
      this.listen(GuildModule.Ins, event, () => this.runOnNextFrame(this.showBoss));
    }
    this.runEvery(RATTLE_INTERVAL, this.shakeBossCupboard);
    // Loads the guild data each time the hall opens, because some servers don't push changes by other members.
    fetchWhenUnlocked(this, Module.Guild, () => {
      GuildModule.Ins.getGuildBaseInfo();
      GuildModule.Ins.bosses.reloadOrClear();
      GuildProxy.Ins.GetMemberListRequest();
    });
    // The chat survives closing the hall, so a later opening shows it again instead of adding a
    // second chat node. If the earlier load failed or was stopped, the chat isn't initialized and
    // the load is tried again.
    if (this.chat.isInit) this.chat.show();
    else this.loadChat();
  }

  override updateView(): void {
    const devotion = [Entity.EEntityTypeMoney, Money.EPropertyTypeDevote, false] as const;
    this.component('resourceBar', ResourseBarComponent).setData({ data: [devotion] });
    this.showGuild();
    this.showVillagers();
    this.showBoss();
  }

  /**
   * Stops a running load, so that its callback doesn't add the chat to a closed hall.
   */
  override onClose(): void {
    if (this.chat.isInit) this.chat.hide();
    if (this.chatLoadId > 0) ResourceManager.sInstance.stopLoad(this.chatLoadId);
    this.chatLoadId = -1;
  }

  /**
   * Balances the cacheAsset call in addChat. The chat layout is undefined if it was never loaded,
   * and then there is nothing to release.
   */
  override onDestroy(): void {
    if (this.chatLayout) ResourceManager.sInstance.uncacheAsset(this.chatLayout);
  }

  /**
   * A failed load leaves the hall usable without chat and writes a warning to the log.
   */
  private loadChat(): void {
    this.chatLoadId = ResourceManager.sInstance.load(CHAT_LAYOUT, Prefab, (error, layout) => {
      this.chatLoadId = -1;
      if (error) this.logWarning('聊天界面加载失败');
      else this.addChat(layout!);
    });
  }

  /**
   * The order matters: the layout is cached before it is instantiated, and the chat gets its node
   * through init before show is called.
   */
  private addChat(layout: Prefab): void {
    ResourceManager.sInstance.cacheAsset(layout);
    this.chatLayout = layout;
    const chatNode = layout.instantiate();
    this.root!.addChild(chatNode);
    this.chat.init(chatNode);
    this.chat.show();
  }

  /**
   * Keeps the current labels while the guild's details aren't loaded. GuildDetailUpdate calls this
   * again when they arrive.
   */
  private showGuild(): void {
    const { guild } = GuildModule.Ins.playerGuildDetail ?? {};
    if (!guild) return;
    this.component('flag', GuildFlag).data = guild;
    this.label('guildName').string = guild.name ?? '';
    this.label('guildLevel').string = `Lv.${guild.level}`;
    this.label('memberNum').string = `${guild.num}/${getMaxMembers(guild)}`;
    this.label('fightCap').string = `战力：${NumberFormatUtils.formatNumStyle1(guild.fightCap ?? 0)}`;
  }

  /** Shows the current boss in the cupboard. After the last boss, the cupboard is empty. */
  private showBoss(): void {
    const row = GuildModule.Ins.getCurBossCfg();
    const hero = getGuildBossHero(row);
    // Without a current boss, or before its life is known, both values fall back to 0. The check
    // on lifeMax then hides the life bar.
    const { life = 0, lifeMax = 0 } = GuildModule.Ins.getAllGuildTranscriptBossInfo().get(row?.id ?? 0) ?? {};
    this.component('boss_model', HeroDynamicModel).node.active = hero !== undefined;
    if (hero) this.component('boss_model', HeroDynamicModel).code = hero.code;
    this.label('boss_name_lb').string = hero ? heroLoaderOf({ code: hero.code }).name : '';
    this.node('blood_pro').active = lifeMax > 0;
    showBossLife(this, life, lifeMax);
  }

  /** Shows some members as villagers, online members first. */
  private showVillagers(): void {
    const members = [...GuildModule.Ins.members.getValues()].map(({ baseInfo = {} }) => baseInfo);
    // A missing or zero offlineTime counts as online and sorts as 0, other values as 1. Offline
    // times of 500, 0 and 300 give the order 0, 500, 300, since the sort is stable and keeps equal
    // members in their order.
    members.sort((a, b) => Number(!!a.offlineTime) - Number(!!b.offlineTime));
    for (const [i, name] of VILLAGER_NODES.entries()) {
      const villager = this.component(name, Villager);
      // Hides the nodes left over in a small guild. With two members, villager1 and villager2 are
      // shown and villager3 is hidden.
      villager.node.active = i < members.length;
      if (members[i]) villager.model!.source = ResPathUtils.getCharacterPath(getPlayerFigure(members[i]));
    }
  }

  /** Shakes the cupboard with the locked-up boss, and startles the villager beside it. */
  private shakeBossCupboard(): void {
    UIUtils.shake(this.node('prisoner'), ...SHAKE_PARAMETERS).start();
    this.component('villager2', Villager).startle();
  }
}

/**
 * One building of the hall, as read by GuildMainView.addEvents. To add a building, add an entry to
 * BUILDINGS whose button matches a node of the layout.
 */
interface Building {
  readonly button: string;
  /** View or module that the building opens. If the view or module doesn't exist, the building is hidden. */
  readonly target: string | Module;
  /**
   * Replaces the plain jump to the target, for example when the unlock state has to be checked
   * first.
   */
  readonly onTap?: () => void;
  /**
   * Notice type whose red dot appears on the button. Without it the building gets no red dot.
   */
  readonly notice?: number;
  readonly redDotPosition?: { readonly x: number; readonly y: number };
}

const BUILDINGS: readonly Building[] = [
  {
    button: 'build_kxzx',
    target: 'GuildManagerCenterView',
    notice: NoticeType.GuildManager,
    redDotPosition: { x: 108, y: 141 },
  },
  {
    button: 'build_xljd',
    target: 'GuildTrainingCenterView',
    notice: NoticeType.GuildSkill,
    redDotPosition: { x: 105, y: -110 },
  },
  {
    button: 'build_hytx',
    target: 'GuildTranscriptMainView',
    notice: NoticeType.GuildBoss,
    redDotPosition: { x: 126, y: -119 },
  },
  {
    button: 'build_ghz',
    target: 'GuildWarAdvNoticeView',
    onTap: openGuildWar,
    notice: NoticeType.GuildWar,
    redDotPosition: { x: 126, y: -96 },
  },
  { button: 'build_gsp', target: Module.GuildShop, onTap: () => JumpMgr.Ins.jumpIfUnlocked(Module.GuildShop) },
];
