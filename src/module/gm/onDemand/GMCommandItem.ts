/** An input of a command. */
export interface GMCommandParasm {
  /** Placeholder of the empty input. */
  readonly tips_name: string;
  /** Initial value. */
  readonly defaule: string;
}

/** A command of the developer console. */
export interface GMCommandItem {
  readonly name: string;
  readonly cmd: string;
  /** Arguments as JSON, with `${0}` in place of the first input. If empty, the first input is passed as it is. */
  readonly expression: string;
  readonly commandParasm: readonly GMCommandParasm[];
}
