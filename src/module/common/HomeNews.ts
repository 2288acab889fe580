/** What comes first of the things that wait for the player at home. */
export enum HomeNewsOrder {
  StagePassed = 1,
  NewHero = 2,
  /** What else follows a reward, such as a new level. */
  Reward = 3,
  NewFeature = 4,
  /** What others have done to the player meanwhile. */
  Friends = 5,
  SignIn = 6,
  Pass = 7,
  Offer = 8,
}

/** Opens what there is to see. Gives false when it has become stale. */
type Tell = () => boolean;

/** What the player hears of at home, while nothing else is open: one thing after another. */
export class HomeNews {
  private waiting: { readonly order: HomeNewsOrder; readonly tell: Tell }[] = [];

  /** New heroes are presented one by one; of all else the newest says enough. */
  add(order: HomeNewsOrder, tell: Tell): void {
    if (order !== HomeNewsOrder.NewHero) this.waiting = this.waiting.filter((other) => other.order !== order);
    this.waiting.push({ order, tell });
    this.waiting.sort((a, b) => a.order - b.order);
  }

  get isEmpty(): boolean {
    return this.waiting.length === 0;
  }

  /** Nothing that comes after `last`. */
  tellNext(last = HomeNewsOrder.Offer): void {
    while (this.waiting.length > 0 && this.waiting[0].order <= last) if (this.waiting.shift()!.tell()) return;
  }

  clear(): void {
    this.waiting = [];
  }
}
