/** Random numbers that are the same on every machine for the same seed. */
export class RandomStream {
  private state: number;

  constructor(seed: string) {
    let hash = 0x811c9dc5;
    for (let i = 0; i < seed.length; i++) hash = Math.imul(hash ^ seed.charCodeAt(i), 0x01000193);
    this.state = hash;
  }

  /** Returns a random integer from 0 to `count` - 1. */
  nextInt(count: number): number {
    return Math.floor(this.next() * count);
  }

  /** Returns true with the given probability. */
  nextBoolean(probability: number): boolean {
    return this.next() < probability;
  }

  /** Returns a random number from 0 up to, but not including, 1. */
  next(): number {
    this.state = (this.state + 0x6d2b79f5) | 0;
    let bits = Math.imul(this.state ^ (this.state >>> 15), this.state | 1);
    bits ^= bits + Math.imul(bits ^ (bits >>> 7), bits | 61);
    return ((bits ^ (bits >>> 14)) >>> 0) / 2 ** 32;
  }
}
