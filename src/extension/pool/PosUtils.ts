import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '../base/singleton';

export class Vec3 {
  x = 0;
  y = 0;
  z = 0;

  set(x: number, y: number, z: number): this {
    this.x = x;
    this.y = y;
    this.z = z;
    return this;
  }

  addSelf({ x, y, z }: Vec3): this {
    return this.set(this.x + x, this.y + y, this.z + z);
  }

  mulSelf(factor: number): this {
    return this.set(this.x * factor, this.y * factor, this.z * factor);
  }
}

/** Pool of the battle's positions. A position must be returned with `recover`, and not be used afterwards. */
@RefClass
export class PosUtils {
  static get Ins(): PosUtils {
    return singleton(PosUtils);
  }

  private readonly pool: Vec3[] = [];

  /** Returns a copy of `source`, written into `out` if that is given. */
  impl(source?: Vec3, out?: Vec3): Vec3 {
    return this.implXYZ(source?.x ?? 0, source?.y ?? 0, source?.z ?? 0, out);
  }

  implXYZ(x: number, y: number, z: number, out = this.pool.pop() ?? new Vec3()): Vec3 {
    return out.set(x, y, z);
  }

  recover(position: Vec3): void {
    this.pool.push(position);
  }

  clear(): void {
    this.pool.length = 0;
  }
}
