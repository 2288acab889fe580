import type { MessageClass, MessageOut } from '#extension/socket/ProtoModule';
import { initialStateOf, isRobot } from './robots';
import type { Session } from './Session';
import { State } from './State';
import type { Texts } from './Store';
import type { World } from './World';

const FILE_PREFIX = 'player-';

/** Player id in a file name, or 0 if the file doesn't belong to a player, such as a copy called "player-300001 (1)". */
export const playerIdOfFile = (name: string): number =>
  name.startsWith(FILE_PREFIX) ? Number(name.slice(FILE_PREFIX.length)) || 0 : 0;

/** Saved state of one player. Each feature has a part of it: see `playerState`. */
export class Player extends State {
  /** Connection of the player, or undefined if the player is offline. */
  client: Session | undefined;
  /** State with which the player starts. */
  readonly initialState;
  /** JSON texts of the player's saved parts, by part name. */
  private readonly savedTexts: Map<string, string>;

  constructor(
    readonly id: number,
    readonly world: World,
  ) {
    super();
    this.initialState = initialStateOf(id);
    const stored: object = JSON.parse(world.store.load(this.name) ?? '{}');
    this.savedTexts = new Map(Object.entries(stored).map(([name, value]) => [name, JSON.stringify(value)]));
  }

  get isRobot(): boolean {
    return isRobot(this.id);
  }

  /** The server's time in epoch seconds. */
  get now(): number {
    return this.world.now;
  }

  /**
   * Pushes a message if the player is online. It is sent when the current request has succeeded, before the request's
   * answer.
   */
  push<C extends MessageClass>(messageClass: C, message: MessageOut<C>): void {
    this.world.push([this], messageClass, message);
  }

  protected override get isReproducible(): boolean {
    return this.isRobot;
  }

  protected override onOpen(): void {
    this.world.trackState(this);
  }

  protected override readText(name: string): string | undefined {
    return this.savedTexts.get(name);
  }

  protected override toStoredTexts(changed: Texts): Texts {
    const fields: string[] = [];
    for (const [name, text] of new Map([...this.savedTexts, ...changed]))
      if (text !== undefined) fields.push(`${JSON.stringify(name)}:${text}`);
    return new Map([[this.name, `{${fields.join()}}`]]);
  }

  protected override onSaved(changed: Texts): void {
    for (const [name, text] of changed) {
      if (text === undefined) this.savedTexts.delete(name);
      else this.savedTexts.set(name, text);
    }
  }

  private get name(): string {
    return FILE_PREFIX + this.id;
  }
}
