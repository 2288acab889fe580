import type { Player } from '#sandbox/core/Player';
import type { Triple } from './trade';

/** Gives what the player gets, or words for whoever sent the command: what is missing, what to do next. */
type TestCommand<A> = (player: Player, args: A) => readonly Triple[] | string | undefined;

const commands = new Map<string, TestCommand<never>>();

/**
 * Brings a command of the builders' console: `testCommand('setChampionNum', (player, { num }: { num: number }) => …)`. Its
 * arguments are what the console's inputs come to, as JSON.
 */
export function testCommand<A = undefined>(name: string, run: TestCommand<A>): void {
  if (commands.has(name)) throw new Error(`Two features bring the test command ${name}`);
  commands.set(name, run);
}

export const testCommandNames = (): string[] => [...commands.keys()];

/** The arguments are for the command to know. */
export const findTestCommand = (name: string) => commands.get(name) as TestCommand<unknown> | undefined;
