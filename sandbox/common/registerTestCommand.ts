import type { Player } from '#sandbox/core/Player';
import type { EntityTriple } from './trade';

/**
 * Function that runs a test command. Returns rewards for the player, or a message that the player sees, such as what is
 * missing.
 */
type TestCommand<A> = (player: Player, args: A) => readonly EntityTriple[] | string | undefined;

const commands = new Map<string, TestCommand<never>>();

/**
 * Registers a command of the test console: `registerTestCommand('setChampionNum', (player, { num }: { num: number }) =>
 * …)`. The arguments are the inputs of the console, parsed from JSON.
 */
export function registerTestCommand<A = undefined>(name: string, run: TestCommand<A>): void {
  if (commands.has(name)) throw new Error(`The test command ${name} is registered twice`);
  commands.set(name, run);
}

export const testCommandNames = (): string[] => [...commands.keys()];

/** Finds a command. The command itself has to check its arguments. */
export const findTestCommand = (name: string) => commands.get(name) as TestCommand<unknown> | undefined;
