import type { Player } from './Player';
import type { Texts } from './Store';
import type { World } from './World';

interface StatePart {
  readonly name: string;
  /** Value of the part, or undefined if the part doesn't exist. */
  value: unknown;
  /** JSON text of the part when it was last checked for changes, or undefined if the store doesn't contain the part. */
  text: string | undefined;
  /** Whether the part was requested since the last save and may have changed. */
  isOpen: boolean;
}

/**
 * Saved state in named parts. A part is created when it is first requested, so players also get the parts of features
 * that were added after their last save.
 */
export abstract class State {
  private readonly parts = new Map<string, StatePart>();
  private readonly openParts: StatePart[] = [];
  /** Texts of changed parts that the store doesn't contain yet. */
  private readonly changedTexts = new Map<string, string | undefined>();
  private changeCount = 0;

  /** Number that increases with every change, also within a request. Caches compare this number to notice changes. */
  get version(): number {
    this.detectChanges();
    return this.changeCount;
  }

  getOrCreatePart<T>(name: string, createInitial: () => T): T {
    const part = this.openPart(name, createInitial);
    if (part.value === undefined) {
      const text = JSON.stringify(createInitial());
      part.value = parseState(text);
      if (this.isReproducible) part.text = text;
    }
    return part.value as T;
  }

  /** Like `getOrCreatePart`, but returns undefined instead of creating a missing part. */
  findPart<T>(name: string, createInitial: () => T): T | undefined {
    return this.openPart(name, createInitial).value as T | undefined;
  }

  /** Replaces a part, or removes it if `value` is undefined. */
  putPart(name: string, value: unknown): void {
    this.openPart(name, () => undefined).value = value;
  }

  /** Names of all parts that are loaded. */
  protected get partNames(): Iterable<string> {
    return this.parts.keys();
  }

  /** Texts to be saved: everything that has changed since the last save. */
  get unsaved(): Texts {
    this.detectChanges();
    return this.changedTexts.size > 0 ? this.toStoredTexts(this.changedTexts) : this.changedTexts;
  }

  /** Called when the store has saved the changes. */
  markSaved(): void {
    this.onSaved(this.changedTexts);
    this.changedTexts.clear();
    this.closeParts();
  }

  /**
   * Discards all changes since the last save. Unchanged parts stay loaded. If nothing has changed, `version` stays the
   * same, and caches remain valid.
   */
  restore(): void {
    try {
      this.detectChanges();
    } catch {
      // If a part can't be converted to JSON, it is unknown which parts have changed, so all parts in use are loaded
      // again.
      for (const { name } of this.openParts) this.changedTexts.set(name, undefined);
    }
    for (const name of this.changedTexts.keys()) this.parts.delete(name);
    if (this.changedTexts.size > 0) this.changeCount++;
    this.changedTexts.clear();
    this.closeParts();
  }

  /** Called when a part is requested. The subclass has to include this state in the next save or restore. */
  protected abstract onOpen(): void;
  protected abstract readText(name: string): string | undefined;
  /** Returns the texts to store for the changed parts, by their names in the store. */
  protected abstract toStoredTexts(changed: Texts): Texts;
  protected onSaved(_changed: Texts): void {}

  /**
   * Whether parts can be created again with the same initial values at any time. If so, they are saved only after they
   * have changed.
   */
  protected get isReproducible(): boolean {
    return false;
  }

  private openPart(name: string, createInitial: () => unknown): StatePart {
    const existingPart = this.parts.get(name);
    if (existingPart?.isOpen) return existingPart;
    const part = existingPart ?? this.loadPart(name, createInitial);
    part.isOpen = true;
    if (!existingPart) this.parts.set(name, part);
    this.openParts.push(part);
    this.onOpen();
    return part;
  }

  private closeParts(): void {
    for (const part of this.openParts.splice(0)) {
      part.isOpen = false;
      if (part.value === undefined) this.parts.delete(part.name);
    }
  }

  private detectChanges(): void {
    for (const part of this.openParts) {
      const text: string | undefined = JSON.stringify(part.value);
      if (text === part.text) continue;
      part.text = text;
      this.changedTexts.set(part.name, text);
      this.changeCount++;
    }
  }

  private loadPart(name: string, createInitial: () => unknown): StatePart {
    const text = this.readText(name);
    const value = text === undefined ? undefined : parseState(text);
    addNewFields(value, createInitial());
    return { name, text, value, isOpen: false };
  }
}

/**
 * Declares a feature's part of each player's state: `const bag = playerState('bag', () => ({ items: {} }))`, then
 * `bag(player).items`. Don't keep references to the part after a request. If a later version adds fields, saved players
 * get these fields with their initial values. Removed entries of a record would come back in the same way, so records
 * with removable entries have to start empty.
 */
export function playerState<T>(name: string, createInitial: (player: Player) => T): (player: Player) => T {
  return (player) => player.getOrCreatePart(name, () => createInitial(player));
}

/**
 * Declares a value that depends only on a player's state and is expensive to compute: `const team = memoized(teamOf)`.
 * Returns the same object until the player changes. Don't modify it.
 */
export function memoized<T>(compute: (player: Player) => T): (player: Player) => T {
  const cache = new WeakMap<Player, { version: number; value: T }>();
  return (player) => {
    const { version } = player;
    const cached = cache.get(player);
    if (cached?.version === version) return cached.value;
    const value = compute(player);
    cache.set(player, { version, value });
    return value;
  };
}

/**
 * Declares state of the world, which belongs to no single player: `const guilds = worldState('guilds', () => ({ byId:
 * {} }))`, then `guilds(player.world).byId`. The rules of `playerState` apply. Each part is stored separately.
 */
export function worldState<T>(name: string, createInitial: (world: World) => T): (world: World) => T {
  return (world) => world.getOrCreatePart(name, () => createInitial(world));
}

/**
 * Parses JSON into objects without prototypes. Features look up entries by ids that clients send, and an id such as
 * "constructor" must not find anything.
 */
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

/** Adds missing fields to a saved value, at any depth. They are copied from the initial value. */
function addNewFields(saved: unknown, initial: unknown): void {
  if (!isRecord(saved) || !isRecord(initial)) return;
  for (const [name, value] of Object.entries(initial)) {
    if (name in saved) addNewFields(saved[name], value);
    else if (value !== undefined) saved[name] = parseState(JSON.stringify(value));
  }
}

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);
