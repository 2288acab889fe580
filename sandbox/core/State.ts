import type { Player } from './Player';
import type { Texts } from './Store';
import type { World } from './World';

interface Part {
  readonly name: string;
  /** Nothing when there is no such part, or no longer. */
  value: unknown;
  /** As it was when somebody last looked for changes; nothing for one that isn't in the store. */
  text: string | undefined;
  /** Somebody has asked for it since the last save, and may have changed it. */
  isOpen: boolean;
}

/** Saved state in named parts. A part is made when it is first asked for, so that what is older than a feature gets it too. */
export abstract class State {
  private readonly parts = new Map<string, Part>();
  private readonly opened: Part[] = [];
  /** What the store doesn't have yet. */
  private readonly changed = new Map<string, string | undefined>();
  private changes = 0;

  /** Another one after each change, also in the middle of a request. */
  get version(): number {
    this.noteChanges();
    return this.changes;
  }

  part<T>(name: string, start: () => T): T {
    const part = this.open(name, start);
    if (part.value === undefined) {
      const text = JSON.stringify(start());
      part.value = parseState(text);
      if (this.isReproducible) part.text = text;
    }
    return part.value as T;
  }

  /** A part that nobody makes by asking for it. */
  findPart<T>(name: string, start: () => T): T | undefined {
    return this.open(name, start).value as T | undefined;
  }

  /** Replaces a part, or removes it when there is nothing to put in its place. */
  putPart(name: string, value: unknown): void {
    this.open(name, () => undefined).value = value;
  }

  /** Those that have been asked for since the start. */
  protected get partNames(): Iterable<string> {
    return this.parts.keys();
  }

  /** What the store has to take for all that has changed since the last save. */
  get unsaved(): Texts {
    this.noteChanges();
    return this.changed.size > 0 ? this.toStore(this.changed) : this.changed;
  }

  /** The store has it. */
  noteSaved(): void {
    this.onSaved(this.changed);
    this.changed.clear();
    this.close();
  }

  /** Takes back everything since the last save. What nobody has changed stays, with all that follows from it. */
  restore(): void {
    try {
      this.noteChanges();
    } catch {
      // Something can't be written, and that may be what failed.
      for (const { name } of this.opened) this.changed.set(name, undefined);
    }
    for (const name of this.changed.keys()) this.parts.delete(name);
    if (this.changed.size > 0) this.changes++;
    this.changed.clear();
    this.close();
  }

  /** Tells whoever has to save or restore it. */
  protected abstract onOpen(): void;
  protected abstract read(name: string): string | undefined;
  /** The files in which changed parts lie. */
  protected abstract toStore(changed: Texts): Texts;
  protected onSaved(_changed: Texts): void {}

  /** What anybody can make again needs no place in the store. */
  protected get isReproducible(): boolean {
    return false;
  }

  private open(name: string, start: () => unknown): Part {
    const known = this.parts.get(name);
    if (known?.isOpen) return known;
    const part = known ?? this.load(name, start);
    part.isOpen = true;
    if (!known) this.parts.set(name, part);
    this.opened.push(part);
    this.onOpen();
    return part;
  }

  private close(): void {
    for (const part of this.opened.splice(0)) {
      part.isOpen = false;
      if (part.value === undefined) this.parts.delete(part.name);
    }
  }

  private noteChanges(): void {
    for (const part of this.opened) {
      const text: string | undefined = JSON.stringify(part.value);
      if (text === part.text) continue;
      part.text = text;
      this.changed.set(part.name, text);
      this.changes++;
    }
  }

  private load(name: string, start: () => unknown): Part {
    const text = this.read(name);
    const value = text === undefined ? undefined : parseState(text);
    addNewFields(value, start());
    return { name, text, value, isOpen: false };
  }
}

/**
 * Declares a feature's part of each player's state: `const bag = statePart('bag', () => ({ items: {} }))`, then
 * `bag(player).items`. Nothing may hold on to it beyond a request. Fields that are added later reach saved players with
 * their start values; so a record whose entries may go has to start empty.
 */
export function statePart<T>(name: string, start: (player: Player) => T): (player: Player) => T {
  return (player) => player.part(name, () => start(player));
}

/**
 * Declares what follows from a player's state alone, and takes long to work out: `const pack = remembered(packOf)`. Whoever
 * asks gets the same one until the player changes, and leaves it as it is.
 */
export function remembered<T>(make: (player: Player) => T): (player: Player) => T {
  const known = new WeakMap<Player, { version: number; value: T }>();
  return (player) => {
    const { version } = player;
    const last = known.get(player);
    if (last?.version === version) return last.value;
    const value = make(player);
    known.set(player, { version, value });
    return value;
  };
}

/**
 * Declares state that belongs to nobody alone, by the same rules: `const guilds = worldPart('guilds', () => ({ byId: {} }))`,
 * then `guilds(player.world).byId`. Each part lies in the store on its own.
 */
export function worldPart<T>(name: string, start: (world: World) => T): (world: World) => T {
  return (world) => world.part(name, () => start(world));
}

/** Features find entries by ids from outside, and "constructor" must name none: so no record of it has a prototype. */
function parseState(text: string): unknown {
  const value: unknown = JSON.parse(text);
  dropPrototypes(value);
  return value;
}

function dropPrototypes(value: unknown): void {
  if (typeof value !== 'object' || value === null) return;
  if (!Array.isArray(value)) Object.setPrototypeOf(value, null);
  for (const each of Object.values(value)) dropPrototypes(each);
}

/** Fields that a saved value lacks come from its start value, however deep they lie. */
function addNewFields(saved: unknown, start: unknown): void {
  if (!isRecord(saved) || !isRecord(start)) return;
  for (const [name, value] of Object.entries(start)) {
    if (name in saved) addNewFields(saved[name], value);
    else if (value !== undefined) saved[name] = parseState(JSON.stringify(value));
  }
}

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);
