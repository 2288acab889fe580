/*
 * Lists the applicants held by GuildModule and lets the player accept or reject all of them at
 * once. An answer doesn't touch the list here: the view is redrawn when the module reports a
 * change through ApplicantsUpdate.
 */
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { RefClass } from '#engine/base/ClassUtils';
import { GrayEffect } from '#extension/effect/GrayEffect';
import { GuildBasePanel } from '../GuildBasePanel';
import { GuildModuleEventType as Event, GuildModule } from '../GuildModule';
import { GuildProxy } from '../GuildProxy';

/** List of players who have applied to the guild. */
@RefClass
export class GuildApplicantListView extends GuildBasePanel {
  override readonly skinName = 'guild/prefabs/view/guildApplicantListView';

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.onTap('delAllBtn', () => this.answerAll('delAllBtn', false));
    this.onTap('quickPassBtn', () => this.answerAll('quickPassBtn', true));
    this.listen(GuildModule.Ins, Event.ApplicantsUpdate, () => this.runOnNextFrame(this.showApplicants));
  }

  override updateView(): void {
    this.showApplicants();
  }

  private showApplicants(): void {
    const { applicants } = GuildModule.Ins;
    this.label('applyNumLb').string = `收到请求：${applicants.length}`;
    // Hands over a copy, so the list component gets a new array each time and doesn't share the
    // module's own.
    this.component('applicantListView', ScrollerListComponent).dataProvider = [...applicants];
    for (const name of ['delAllBtn', 'quickPassBtn']) this.component(name, GrayEffect).enabled = !applicants.length;
  }

  /**
   * The request names no player, which makes the answer apply to all applicants. With an empty
   * list it returns before the button is locked.
   */
  private answerAll(button: string, isAccepted: boolean): void {
    if (!GuildModule.Ins.applicants.length) return;
    GuildProxy.Ins.AnswerApplicationRequest({ isAccepted }, [], this.lockButton(button));
  }
}
