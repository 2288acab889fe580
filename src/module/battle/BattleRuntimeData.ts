import type { BattleMain } from './BattleMain';

/** State of one type of fights. */
export class BattleRuntimeData {
  /** Id of the fight that is playing. */
  uuid = '';
  /** Id of the last fight that was announced but not started. */
  announcedUuid = '';
  /** Ids of the waiting fights, as fights of one type play one after another. */
  readonly waitingUuids: string[] = [];
  scene: BattleMain | undefined;

  get isInBattle(): boolean {
    return this.uuid !== '';
  }
}
