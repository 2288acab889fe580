/*
 * Shows a guild's join requirements, takes edits and turns them back into a settings object. show
 * must run before readSettings, because it stores the level that is handed back later. The current
 * page of approval holds the choice between approval and open entry, and it also decides whether
 * the strength group is visible.
 */
import { ConstLO } from '#config/tables/constant';
import { PopMgr } from '#core/tip/PopMgr';
import { RefClass } from '#engine/base/ClassUtils';
import type { EditBox } from '#engine/form/EditBox';
import type { Node } from '#engine/scene/Node';
import { PAGE_CHANGED_EVENT, type PageView } from '#engine/scroll/PageView';
import { BaseComponent } from '#extension/component/BaseComponent';
import type { GuildRequireInfo_GameDef_S2C } from '#proxy/GameDefProto';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    JoinForm: JoinForm;
  }
}

export interface JoinSettings {
  readonly requireInfo: {
    readonly agreeAll: boolean;
    readonly requireFightCap: number;
    readonly requireLevel?: number;
  };
  readonly inviteContent: string;
}

/** Form for a guild's join requirements and its recruiting text. */
@RefClass
export class JoinForm extends BaseComponent {
  approval: PageView | null = null;
  demandGroup: Node | null = null;
  demand: EditBox | null = null;
  recruiting: EditBox | null = null;
  /**
   * Has no input of its own in this form. It is kept from show so that saving returns the guild's
   * level requirement unchanged.
   */
  private requireLevel: number | undefined;

  override onEnable(): void {
    this.listen(this.approval!.node, PAGE_CHANGED_EVENT, this.updateStrengthField);
  }

  show({ agreeAll, requireFightCap = 0, requireLevel }: GuildRequireInfo_GameDef_S2C, inviteContent: string): void {
    this.requireLevel = requireLevel;
    this.demand!.string = String(requireFightCap);
    this.recruiting!.maxLength = ConstLO.value('GuildRecruitingWordCoutLimit') ?? 0;
    this.recruiting!.string = inviteContent;
    // The strength group is updated by a direct call after the scroll, so it is right even if the
    // wanted page was already current and no change event comes.
    this.runAfterLayout(() => {
      this.approval!.scrollToPage(agreeAll ? 1 : 0, 0);
      this.updateStrengthField();
    });
  }

  /**
   * Returns the entered settings. If the required strength isn't a whole number, shows a message and returns undefined.
   * If the recruiting text is empty, the guild keeps its old one.
   */
  readSettings(): JoinSettings | undefined {
    const strengthText = this.demand!.string;
    // Digits with spaces around them pass, as Number ignores those: ' 120 ' becomes 120. '1.5',
    // '-3' and an empty box are refused.
    if (!strengthText || !/^\d*$/.test(strengthText.trim())) {
      PopMgr.Ins.showReason('请输入申请战力');
      return undefined;
    }
    const requireInfo = {
      agreeAll: this.acceptsEveryone,
      requireFightCap: Number(strengthText),
      requireLevel: this.requireLevel,
    };
    return { requireInfo, inviteContent: this.recruiting!.string.trim() };
  }

  private get acceptsEveryone(): boolean {
    // Page 0 stands for approval and page 1 for open entry, the same mapping that show scrolls to.
    return this.approval!.currentPage === 1;
  }

  private updateStrengthField(): void {
    this.demandGroup!.active = !this.acceptsEveryone;
  }
}
