import type { Mesh, Quad } from './BatchElement';
import {
  Batcher,
  type BatcherOptions,
  BatchGeometry,
  colorBitGl,
  compileHighShaderGlProgram,
  ExtensionType,
  extensions,
  generateTextureBatchBitGl,
  getBatchSamplersUniformGroup,
  roundPixelsBitGl,
  Shader,
} from './pixi';

// Shader code that applies a `ShaderEffect`. Each vertex contains the number of its effect next to its texture id.
const EFFECT_BIT = {
  name: 'effect-bit',
  vertex: { header: 'out float vEffect;', main: 'vEffect = aTextureIdAndRound.x;' },
  fragment: {
    header: 'in float vEffect;',
    end: `if (vEffect > 5.5) finalColor.rgb = mix(finalColor.rgb, vec3(finalColor.a), .85);
          else if (vEffect > 4.5) finalColor.rgb *= .3;
          else if (vEffect > 3.5 && finalColor.a < .5) discard;
          else if (vEffect > 2.5) finalColor.rgb = vec3(.14, .07, .05) * finalColor.a;
          else if (vEffect > 1.5) finalColor.rgb = vec3(dot(finalColor.rgb, vec3(.3, .59, .11)));`,
  },
};

class ElementShader extends Shader {
  constructor(readonly maxTextures: number) {
    const bits = [colorBitGl, generateTextureBatchBitGl(maxTextures), roundPixelsBitGl, EFFECT_BIT];
    super({
      glProgram: compileHighShaderGlProgram({ name: 'elements', bits }),
      resources: { batchSamplers: getBatchSamplersUniformGroup(maxTextures) },
    });
  }
}

let sharedShader: ElementShader | undefined;

/** Packs elements into the vertex buffer: position, texture coordinates, colour, and texture id with shader effect. */
export class ElementBatcher extends Batcher {
  static extension = { type: [ExtensionType.Batcher], name: 'elements' } as const;

  readonly name = 'elements';
  readonly geometry = new BatchGeometry();
  readonly shader: ElementShader;
  protected readonly vertexSize = 6;

  constructor(options: BatcherOptions) {
    super(options);
    const maxTextures = options.maxTextures ?? 16;
    if (sharedShader?.maxTextures !== maxTextures) sharedShader = new ElementShader(maxTextures);
    this.shader = sharedShader;
  }

  packAttributes(element: Mesh, floats: Float32Array, ints: Uint32Array, start: number, textureId: number): void {
    const { a, b, c, d, tx, ty } = element.transform;
    const { positions, uvs, colors, color } = element;
    const textureAndEffect = (textureId << 16) | element.effect;
    let offset = start;
    for (let i = 0, k = 0; i < element.attributeSize; i++, k += 2) {
      const x = positions[k];
      const y = positions[k + 1];
      floats[offset++] = a * x + c * y + tx;
      floats[offset++] = b * x + d * y + ty;
      floats[offset++] = uvs[k];
      floats[offset++] = uvs[k + 1];
      ints[offset++] = colors ? multiplyColors(colors[i], color) : color;
      ints[offset++] = textureAndEffect;
    }
  }

  packQuadAttributes(element: Quad, floats: Float32Array, ints: Uint32Array, start: number, textureId: number): void {
    const { a, b, c, d, tx, ty } = element.transform;
    const { minX, minY, maxX, maxY } = element.bounds;
    const { x0, y0, x1, y1, x2, y2, x3, y3 } = element.texture.uvs;
    const { color } = element;
    const textureAndEffect = (textureId << 16) | element.effect;
    floats[start] = a * minX + c * minY + tx;
    floats[start + 1] = b * minX + d * minY + ty;
    floats[start + 2] = x0;
    floats[start + 3] = y0;
    ints[start + 4] = color;
    ints[start + 5] = textureAndEffect;
    floats[start + 6] = a * maxX + c * minY + tx;
    floats[start + 7] = b * maxX + d * minY + ty;
    floats[start + 8] = x1;
    floats[start + 9] = y1;
    ints[start + 10] = color;
    ints[start + 11] = textureAndEffect;
    floats[start + 12] = a * maxX + c * maxY + tx;
    floats[start + 13] = b * maxX + d * maxY + ty;
    floats[start + 14] = x2;
    floats[start + 15] = y2;
    ints[start + 16] = color;
    ints[start + 17] = textureAndEffect;
    floats[start + 18] = a * minX + c * maxY + tx;
    floats[start + 19] = b * minX + d * maxY + ty;
    floats[start + 20] = x3;
    floats[start + 21] = y3;
    ints[start + 22] = color;
    ints[start + 23] = textureAndEffect;
  }
}

/** Multiplies two 0xAABBGGRR colours. */
function multiplyColors(one: number, other: number): number {
  if (one === 0xffffffff) return other;
  if (other === 0xffffffff) return one;
  const r = ((one & 255) * (other & 255)) / 255;
  const g = (((one >>> 8) & 255) * ((other >>> 8) & 255)) / 255;
  const b = (((one >>> 16) & 255) * ((other >>> 16) & 255)) / 255;
  const a = ((one >>> 24) * (other >>> 24)) / 255;
  return ((a << 24) | (b << 16) | (g << 8) | r) >>> 0;
}

extensions.add(ElementBatcher);
