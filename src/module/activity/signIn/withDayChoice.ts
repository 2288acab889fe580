import { ListView } from '#component/list/ListView';
import type { TaskSignInCode } from '#rules/activities/signIns';
import { helpHandler } from '../../common/help/helpHandler';
import type { ActivityViewBase, ActivityViewData } from '../common/page/withActivity';
import './ActView10336TaskComp';
import { dayTasks, FESTIVAL_HELP } from './festivalDays';
import { claimableDayOf, signInOf } from './signInDays';

// biome-ignore lint/suspicious/noExplicitAny: the compiler asks for such a constructor of a class that is extended so
type AnyView = abstract new (...args: any[]) => ActivityViewBase;

/** Lets the player select a day in the view of a sign-in. Used for sign-ins whose days have tasks. */
export function withDayChoice<B extends AnyView>(base: B, code: TaskSignInCode) {
  abstract class DayChoiceView extends base {
    override code: number = code;

    protected _curDay = 0;
    /** The day that the player has selected, or 0 if none. A new day resets the selection. */
    protected _chooseDay = 0;

    override initRunData(viewData: ActivityViewData | undefined): void {
      super.initRunData(viewData);
      this._chooseDay = 0;
    }

    override addEvents(): void {
      super.addEvents();
      this.onTap('btn_help', helpHandler({ content: FESTIVAL_HELP }));
    }

    override updateView(): void {
      const { day } = signInOf(code);
      if (day !== this._curDay) this._chooseDay = 0;
      this._curDay = day;
      this.choose(this._chooseDay || claimableDayOf(code) || this._curDay);
    }

    choose(day: number): void {
      this._chooseDay = day;
      this.updateInfoByChoose();
    }

    updateInfoByChoose(): void {
      this.updateTask();
    }

    updateTask(): void {
      this.component('taskNode', ListView).dataProvider = dayTasks(code, this._chooseDay);
    }
  }
  return DayChoiceView;
}
