import type { SpriteFrame } from '../assets/SpriteFrame';
import { RefClass } from '../base/ClassUtils';
import { NORMAL_SPEED, type SpeedSource, speedSourceOf } from '../frame/SpeedSource';
import { type BatchElement, Mesh } from '../render/BatchElement';
import { RenderComponent } from '../render/RenderComponent';

/** A value at the start and at the end of a particle's life. */
type LifetimeRange = [birth: number, death: number];

// Offsets of a particle's values (X, Y, …) from its first value.
const X = 0;
const Y = 1;
const VX = 2;
const VY = 3;
const AGE = 4;
const LIFE = 5;
const ANGLE = 6;
const SPIN = 7;
const VALUES_PER_PARTICLE = 8;

const noElements: readonly BatchElement[] = [];

declare module '../layout/ComponentTypes' {
  interface ComponentTypes {
    ParticleSystem: ParticleSystem;
  }
}

/** Emits particles from the node's rectangle. Deactivating and activating the node starts the effect again. */
@RefClass
export class ParticleSystem extends RenderComponent {
  spriteFrame: SpriteFrame | null = null;
  /** Maximum number of particles at a time. */
  total = 50;
  /** Particles per second; 0 emits all at once. */
  rate = 20;
  /** Seconds during which new particles appear; -1 for no end. */
  duration = -1;
  /** Average lifetime of a particle in seconds. */
  life = 1;
  /** Maximum random deviation from `life`. */
  lifeVariance = 0.3;
  /** Average direction of the particles in degrees. */
  direction = 90;
  /** Maximum random deviation from `direction`. */
  spread = 30;
  velocity = 200;
  velocityVariance = 60;
  gravity = -300;
  spin = 0;
  size: LifetimeRange = [30, 10];
  opacity: LifetimeRange = [255, 0];
  /** Speed factor of the whole effect. */
  speed = 1;
  random: () => number = Math.random;

  private particles = new Float32Array(0);
  private count = 0;
  private elapsed = 0;
  private pendingCount = 0;
  private meshes: readonly [Mesh] | null = null;
  private speedSource: SpeedSource = NORMAL_SPEED;

  get isFinished(): boolean {
    return this.count === 0 && this.duration >= 0 && this.elapsed >= this.duration;
  }

  replay(): void {
    this.count = 0;
    this.elapsed = 0;
    this.pendingCount = this.rate > 0 ? 0 : this.total;
  }

  protected override attach(): void {
    super.attach();
    this.speedSource = speedSourceOf(this.node);
    if (this.particles.length < this.total * VALUES_PER_PARTICLE)
      this.particles = new Float32Array(this.total * VALUES_PER_PARTICLE);
    this.replay();
  }

  override update(dt: number): void {
    const seconds = dt * this.speed * this.speedSource.rate;
    this.moveParticles(seconds);
    this.elapsed += seconds;
    if (this.rate > 0 && (this.duration < 0 || this.elapsed <= this.duration)) this.pendingCount += this.rate * seconds;
    while (this.pendingCount >= 1 && this.count < this.total) {
      this.pendingCount--;
      this.emitParticle();
    }
    this.pendingCount = Math.min(this.pendingCount, 1);
    this.repaint();
  }

  private emitParticle(): void {
    const { random, node, particles } = this;
    const vary = (value: number, variance: number) => value + (random() * 2 - 1) * variance;
    const offset = this.count++ * VALUES_PER_PARTICLE;
    const angle = (vary(this.direction, this.spread) * Math.PI) / 180;
    const velocity = vary(this.velocity, this.velocityVariance);
    particles[offset + X] = (random() - node.anchorX) * node.width;
    particles[offset + Y] = (random() - node.anchorY) * node.height;
    particles[offset + VX] = Math.cos(angle) * velocity;
    particles[offset + VY] = Math.sin(angle) * velocity;
    particles[offset + AGE] = 0;
    particles[offset + LIFE] = Math.max(0.01, vary(this.life, this.lifeVariance));
    particles[offset + ANGLE] = 0;
    particles[offset + SPIN] = (vary(0, this.spin) * Math.PI) / 180;
  }

  private moveParticles(seconds: number): void {
    const { particles } = this;
    for (let i = 0; i < this.count; i++) {
      const offset = i * VALUES_PER_PARTICLE;
      particles[offset + AGE] += seconds;
      if (particles[offset + AGE] >= particles[offset + LIFE]) {
        // Moves the last particle into the place of the dead one.
        particles.copyWithin(offset, --this.count * VALUES_PER_PARTICLE, (this.count + 1) * VALUES_PER_PARTICLE);
        i--;
        continue;
      }
      particles[offset + VY] += this.gravity * seconds;
      particles[offset + X] += particles[offset + VX] * seconds;
      particles[offset + Y] += particles[offset + VY] * seconds;
      particles[offset + ANGLE] += particles[offset + SPIN] * seconds;
    }
  }

  protected override draw(): readonly BatchElement[] {
    const { spriteFrame, total, count, particles } = this;
    if (!spriteFrame) return noElements;
    this.meshes ??= [this.createMesh(spriteFrame)];
    const [mesh] = this.meshes;
    const { positions, colors } = mesh;
    positions.fill(0);
    for (let i = 0; i < count; i++) {
      const offset = i * VALUES_PER_PARTICLE;
      const ratio = particles[offset + AGE] / particles[offset + LIFE];
      const halfSize = (this.size[0] + (this.size[1] - this.size[0]) * ratio) / 2;
      const cos = Math.cos(particles[offset + ANGLE]) * halfSize;
      const sin = Math.sin(particles[offset + ANGLE]) * halfSize;
      const x = particles[offset + X];
      const y = particles[offset + Y];
      const k = i * 8;
      positions[k] = x - cos - sin;
      positions[k + 1] = y + cos - sin;
      positions[k + 2] = x + cos - sin;
      positions[k + 3] = y + cos + sin;
      positions[k + 4] = x + cos + sin;
      positions[k + 5] = y - cos + sin;
      positions[k + 6] = x - cos + sin;
      positions[k + 7] = y - cos - sin;
      const opacity = this.opacity[0] + (this.opacity[1] - this.opacity[0]) * ratio;
      colors!.fill(((opacity << 24) | 0xffffff) >>> 0, i * 4, i * 4 + 4);
    }
    mesh.attributeSize = total * 4;
    return this.meshes;
  }

  /** Creates a mesh with space for the maximum number of particles. Unused places in the mesh have an area of 0. */
  private createMesh(frame: SpriteFrame): Mesh {
    const mesh = new Mesh(this.node.view, frame.texture);
    mesh.reserve(this.total * 4, this.total * 6, true);
    mesh.indexSize = this.total * 6;
    const { x0, y0, x1, y1, x2, y2, x3, y3 } = frame.texture.uvs;
    for (let i = 0; i < this.total; i++) {
      mesh.uvs.set([x0, y0, x1, y1, x2, y2, x3, y3], i * 8);
      mesh.indices.set([i * 4, i * 4 + 1, i * 4 + 2, i * 4, i * 4 + 2, i * 4 + 3], i * 6);
    }
    return mesh;
  }
}
