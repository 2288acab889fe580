/** Result of the last check of the opening hours: whether each module was open, by module id. */
export class WeeklySchedule {
  readonly _schedule: Record<number, boolean> = {};

  resetSchedule(): void {
    for (const id of Object.keys(this._schedule)) delete this._schedule[Number(id)];
  }
}
