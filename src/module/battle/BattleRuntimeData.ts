import type { BattleMain } from './BattleMain';

/** What is going on with one kind of fights. */
export class BattleRuntimeData {
  /** The fight that plays now. */
  uuid = '';
  /** The last one that was announced and not yet started. */
  announced = '';
  /** Fights of one kind play one after another. */
  readonly waiting: string[] = [];
  scene: BattleMain | undefined;

  get isInBattle(): boolean {
    return this.uuid !== '';
  }
}
