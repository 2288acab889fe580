import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { REWARD_STATUS } from '#define/Reward';
import { RichText } from '#engine/text/RichText';
import type { ActivityAnswer, ActivityRequest } from '../ActivityModuleEventType';
import type { ActivityViewBase } from '../page/withActivity';
import { ActivityDataComponent } from './ActivityDataComponent';
import type { ActivityRow } from './ActivityRow';

// biome-ignore lint/suspicious/noExplicitAny: the compiler asks for such a constructor of a class that is extended so
type AnyView = abstract new (...args: any[]) => ActivityViewBase;

/** Default position of the text that shows the count. */
const COUNT_POSITION = { x: 185.785, y: -61.412 } as const;

/** Adds a list of rewards, offers or tasks to an activity view. The view only has to supply the rows. */
export function withRowList<B extends AnyView>(base: B, roundsText: string) {
  abstract class ViewWithRows extends base {
    protected get list(): ScrollerListComponent {
      return this.component('list', ScrollerListComponent);
    }

    getDataList(): ActivityRow[] {
      return [];
    }

    /** Called when the button of a row is tapped. */
    onBtnTap(_row: ActivityRow): void {}

    /**
     * Claims the reward of a row, or all available rewards if the row has no id. Tickets are punched before the reward
     * is shown, and move to their new positions after that.
     */
    claimRow({ id }: ActivityRow): void {
      this.claim({ id });
    }

    override commonRewardHandle(
      _type: unknown,
      [[request], answer]: [readonly [ActivityRequest], ActivityAnswer],
    ): void {
      const { code, id = code } = JSON.parse(request.jsonArgs ?? '{}');
      const isClaimedRow = ({ data }: ActivityDataComponent) =>
        id === undefined ? data.status === REWARD_STATUS.AVAILABLE : data.id === id;
      const claimedRows = this.list.shownComponents.filter(
        (row): row is ActivityDataComponent => row instanceof ActivityDataComponent && isClaimedRow(row),
      );
      const payOut = this.holdReward(answer);
      if (!claimedRows.length) payOut();
      for (const [i, ticket] of claimedRows.entries()) ticket.playPunchAnimation(i === 0 ? payOut : () => {});
    }

    updateRounds(done: number, total: number, x?: number, y?: number): void {
      this.showCount(`${roundsText} : ${done}/${total}`, x, y);
    }

    /** Shows a text in the line beside the title. */
    protected showCount(text: string, x: number = COUNT_POSITION.x, y: number = COUNT_POSITION.y): void {
      const countLine = this.node('gp_exp');
      countLine.opacity = 255;
      countLine.setPosition(x, y);
      this.component('lb_extTip', RichText).string = text;
    }

    protected hideCount(): void {
      this.node('gp_exp').opacity = 0;
      this.component('lb_extTip', RichText).string = '';
    }

    protected showRows(): void {
      this.list.dataProvider = this.getDataList();
    }
  }
  return ViewWithRows;
}
