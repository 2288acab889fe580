import { dueRewards } from '#config/growth/handbook';
import { HeroLO, HeroStarHandbookLO } from '#config/tables/hero';
import type { HeroCommonInfo_Hero_S2C } from '#proxy/HeroProto';

/** What the player has claimed for heroes in the handbook, and its score, to which all that is in it adds. */
export class HeroHandbook {
  private readonly claimed = new Set<number>();
  /** The sub types of those heroes. */
  private readonly lit = new Set<number>();
  private _score = 0;
  /** The last reward of the score that the player has. */
  private _lastReward = 0;

  constructor(private readonly onChange: () => void) {}

  get score(): number {
    return this._score;
  }

  get lastReward(): number {
    return this._lastReward;
  }

  /** The rewards that wait. */
  get dueRewards(): HeroStarHandbookLO[] {
    return dueRewards(this._score, this._lastReward);
  }

  /** The next one to reach; nothing beyond the last. */
  get nextReward(): HeroStarHandbookLO | undefined {
    return HeroStarHandbookLO.store.find(({ point }) => point > this._score);
  }

  reset({ starPoints, starScore = 0, starReward = 0 }: HeroCommonInfo_Hero_S2C = {}): void {
    this._score = starScore;
    this._lastReward = starReward;
    this.claimed.clear();
    this.lit.clear();
    this.addClaimed(starPoints ?? []);
  }

  /** Adds codes whose points the player has claimed. */
  addClaimed(codes: Iterable<number>): void {
    for (const code of codes) {
      this.claimed.add(code);
      this.lit.add(HeroLO.get(code)?.subType ?? 0);
    }
    this.onChange();
  }

  setLastReward(id: number): void {
    this._lastReward = id;
    this.onChange();
  }

  addScore(difference: number): void {
    this._score += difference;
    this.onChange();
  }

  isClaimed(code: number): boolean {
    return this.claimed.has(code);
  }

  /** Whether the player has claimed anything for the hero, with however many stars. */
  isLit(code: number): boolean {
    return this.lit.has(HeroLO.get(code)?.subType ?? 0);
  }
}
