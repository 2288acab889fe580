import type { MessageClass, MessageOut } from '#extension/socket/ProtoModule';
import { isMade, originOf } from './origins';
import type { Session } from './Session';
import { State } from './State';
import type { Texts } from './Store';
import type { World } from './World';

const FILE = 'player-';

/** 0 for a file of no player. */
export const idOfFile = (name: string): number => (name.startsWith(FILE) ? Number(name.slice(FILE.length)) : 0);

/** One player's saved state. Each feature has a part of it: see `statePart`. */
export class Player extends State {
  /** The connection, while the player is online. */
  client: Session | undefined;
  /** What there was of the player from the start. */
  readonly origin;
  /** JSON by part. */
  private readonly texts: Map<string, string>;

  constructor(
    readonly id: number,
    readonly world: World,
  ) {
    super();
    this.origin = originOf(id);
    const stored: object = JSON.parse(world.store.load(this.name) ?? '{}');
    this.texts = new Map(Object.entries(stored).map(([name, value]) => [name, JSON.stringify(value)]));
  }

  /** Nobody plays a made player. */
  get isMade(): boolean {
    return isMade(this.id);
  }

  /** The server's time in epoch seconds. */
  get now(): number {
    return this.world.now;
  }

  /** If the player is online, the client hears it as soon as the request at hand has succeeded, before its answer. */
  tell<C extends MessageClass>(messageClass: C, message: MessageOut<C>): void {
    this.world.tell([this], messageClass, message);
  }

  protected override get isReproducible(): boolean {
    return this.isMade;
  }

  protected override onOpen(): void {
    this.world.noteOpened(this);
  }

  protected override read(name: string): string | undefined {
    return this.texts.get(name);
  }

  protected override toStore(changed: Texts): Texts {
    const fields: string[] = [];
    for (const [name, text] of new Map([...this.texts, ...changed]))
      if (text !== undefined) fields.push(`${JSON.stringify(name)}:${text}`);
    return new Map([[this.name, `{${fields.join()}}`]]);
  }

  protected override onSaved(changed: Texts): void {
    for (const [name, text] of changed) {
      if (text === undefined) this.texts.delete(name);
      else this.texts.set(name, text);
    }
  }

  private get name(): string {
    return FILE + this.id;
  }
}
