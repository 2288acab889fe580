/** An input of a command. */
export interface GMCommandParasm {
  /** The hint of the empty input. */
  readonly tips_name: string;
  /** What it starts with. */
  readonly defaule: string;
}

/** A command as its row shows it. */
export interface GMCommandItem {
  readonly name: string;
  readonly cmd: string;
  /** The arguments as JSON, with `${0}` for the first input; the first input itself where there is none. */
  readonly expression: string;
  readonly commandParasm: readonly GMCommandParasm[];
}
