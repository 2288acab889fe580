/*
 * Warns about the waiting time before another guild can be joined, and sends the request to leave
 * once the player confirms. The panel then closes only if the request succeeds; the other two
 * buttons close it without a request.
 */
import { getRejoinCooldown } from '#config/guild/joining';
import { formatDuration } from '#core/time/timeTexts';
import { RefClass } from '#engine/base/ClassUtils';
import { GuildBasePanel } from '../GuildBasePanel';
import { GuildProxy } from '../GuildProxy';

/** Asks the player to confirm that they want to leave the guild. */
@RefClass
export class GuildLeaveView extends GuildBasePanel {
  override readonly skinName = 'guild/prefabs/view/guildLeaveView';

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.onTap('cancelBtn', this.close);
    this.onTap('confirmBtn', () => GuildProxy.Ins.QuitGuildRequest([], this.closeOnSuccess('confirmBtn')));
  }

  override updateView(): void {
    // Taken from the configuration, so the warning follows a change of the waiting time.
    const cooldown = formatDuration(getRejoinCooldown());
    this.label('leave_tip_2').string = `2.退出联盟后${cooldown}内无法加入其他联盟，新创建联盟不受影响`;
  }
}
