import type { MessageClass, MessageOut } from '#extension/socket/ProtoModule';
import { isMade, originOf } from './origins';
import type { Session } from './Session';
import { State } from './State';
import type { World } from './World';

/** One player's saved state. Each feature has a part of it: see `statePart`. */
export class Player extends State {
  /** The connection, while the player is online. */
  client: Session | undefined;
  /** What there was of the player from the start. */
  readonly origin;
  /** JSON by part. */
  private texts: ReadonlyMap<string, string>;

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

  protected override write(changed: ReadonlyMap<string, string | undefined>): void {
    const texts = new Map(
      [...this.texts, ...changed].filter((entry): entry is [string, string] => entry[1] !== undefined),
    );
    const fields = Array.from(texts, ([name, text]) => `${JSON.stringify(name)}:${text}`);
    this.world.store.save(this.name, `{${fields.join()}}`);
    this.texts = texts;
  }

  private get name(): string {
    return `player-${this.id}`;
  }
}
