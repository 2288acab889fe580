/** What is on by the week's timetable: entrances by their module ids. */
export class WeeklySchedule {
  readonly _schedule: Record<number, boolean> = {};

  resetSchedule(): void {
    for (const id of Object.keys(this._schedule)) delete this._schedule[Number(id)];
  }
}
