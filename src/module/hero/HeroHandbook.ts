import { getClaimableHandbookRewards } from '#config/growth/handbook';
import { HeroLO, HeroStarHandbookLO } from '#config/tables/hero';
import type { HeroCommonInfo_Hero_S2C } from '#proxy/HeroProto';

/** The handbook points that the player has claimed for heroes, and the handbook's total score. */
export class HeroHandbook {
  private readonly claimedCodes = new Set<number>();
  /** Sub types of the heroes in `claimedCodes`. */
  private readonly claimedSubTypes = new Set<number>();
  private _score = 0;
  /** Id of the last score reward that the player has claimed. */
  private _lastRewardId = 0;

  constructor(private readonly onChange: () => void) {}

  get score(): number {
    return this._score;
  }

  get lastRewardId(): number {
    return this._lastRewardId;
  }

  /** Score rewards that can be claimed now. */
  get claimableRewards(): HeroStarHandbookLO[] {
    return getClaimableHandbookRewards(this._score, this._lastRewardId);
  }

  /** Next score reward that the player hasn't reached; undefined after the last one. */
  get nextReward(): HeroStarHandbookLO | undefined {
    return HeroStarHandbookLO.store.find(({ point }) => point > this._score);
  }

  reset({ starPoints, starScore = 0, starReward = 0 }: HeroCommonInfo_Hero_S2C = {}): void {
    this._score = starScore;
    this._lastRewardId = starReward;
    this.claimedCodes.clear();
    this.claimedSubTypes.clear();
    this.addClaimed(starPoints ?? []);
  }

  /** Adds codes of heroes whose points the player has claimed. */
  addClaimed(codes: Iterable<number>): void {
    for (const code of codes) {
      this.claimedCodes.add(code);
      this.claimedSubTypes.add(HeroLO.get(code)?.subType ?? 0);
    }
    this.onChange();
  }

  setLastRewardId(id: number): void {
    this._lastRewardId = id;
    this.onChange();
  }

  addScore(difference: number): void {
    this._score += difference;
    this.onChange();
  }

  isClaimed(code: number): boolean {
    return this.claimedCodes.has(code);
  }

  /** Whether the player has claimed points for this hero with any number of stars. */
  hasClaimedAnyStar(code: number): boolean {
    return this.claimedSubTypes.has(HeroLO.get(code)?.subType ?? 0);
  }
}
