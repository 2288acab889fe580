export class RandomUtils {
  /** Random integer from `min` to `max`, both included. */
  static getRandomInt(min: number, max: number): number {
    return min + Math.floor(Math.random() * (max - min + 1));
  }

  static getRandomNumber(min: number, max: number): number {
    return min + Math.random() * (max - min);
  }
}
