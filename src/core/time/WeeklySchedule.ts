/** Whether each module was within its opening hours at the last check, by module id. */
export class WeeklySchedule {
  readonly _schedule: Record<number, boolean> = {};

  resetSchedule(): void {
    for (const id of Object.keys(this._schedule)) delete this._schedule[Number(id)];
  }
}
