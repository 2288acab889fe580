export interface AtlasPage {
  name: string;
  width: number;
  height: number;
}

/**
 * Position and size of a picture on an atlas page. The size is measured before the rotation, and excludes transparent
 * edges that were cut off.
 */
export interface AtlasRegion {
  page: AtlasPage;
  pageIndex: number;
  x: number;
  y: number;
  width: number;
  height: number;
  /** Distance from the left edge of the whole picture to the part that remains after trimming. */
  offsetX: number;
  /** Distance from the lower edge of the whole picture to the part that remains after trimming. */
  offsetY: number;
  wholeWidth: number;
  wholeHeight: number;
  /** Rotation of the picture on the page, counter-clockwise. */
  degrees: 0 | 90 | 180 | 270;
}

export class Atlas {
  readonly pages: AtlasPage[] = [];
  readonly regions = new Map<string, AtlasRegion>();

  /** Throws an error if the text is invalid. */
  constructor(
    private readonly name: string,
    text: string,
  ) {
    let page: AtlasPage | null = null;
    let region: AtlasRegion | null = null;
    for (const raw of text.split('\n')) {
      const line = raw.trim();
      const colon = line.indexOf(':');
      if (!line) {
        page = null;
        region = null;
      } else if (!page) {
        page = { name: line, width: 0, height: 0 };
        this.pages.push(page);
      } else if (colon < 0) {
        region = { ...EMPTY_REGION, page, pageIndex: this.pages.length - 1 };
        this.regions.set(line, region);
      } else {
        const key = line.slice(0, colon);
        const value = line.slice(colon + 1).trim();
        if (region) this.setRegion(region, key, value);
        else if (key === 'size') [page.width, page.height] = this.parseNumbers(key, value, 2);
      }
    }
    this.validate();
  }

  private setRegion(region: AtlasRegion, key: string, value: string): void {
    if (key === 'xy') [region.x, region.y] = this.parseNumbers(key, value, 2);
    else if (key === 'size') [region.width, region.height] = this.parseNumbers(key, value, 2);
    else if (key === 'orig') [region.wholeWidth, region.wholeHeight] = this.parseNumbers(key, value, 2);
    else if (key === 'offset') [region.offsetX, region.offsetY] = this.parseNumbers(key, value, 2);
    else if (key === 'bounds') [region.x, region.y, region.width, region.height] = this.parseNumbers(key, value, 4);
    else if (key === 'offsets') {
      [region.offsetX, region.offsetY, region.wholeWidth, region.wholeHeight] = this.parseNumbers(key, value, 4);
    } else if (key === 'rotate') {
      const degrees = ROTATIONS.get(value);
      if (degrees === undefined) this.fail(`has a region with the unknown rotation "${value}"`);
      region.degrees = degrees;
    }
  }

  private parseNumbers(key: string, value: string, count: number): number[] {
    const list = value.split(',').map(Number);
    if (list.length < count || !list.every(Number.isFinite)) this.fail(`has "${key}: ${value}"`);
    return list;
  }

  private fail(problem: string): never {
    throw new Error(`atlas ${this.name} ${problem}`);
  }

  private validate(): void {
    if (this.pages.length === 0) this.fail('names no page');
    for (const { name, width, height } of this.pages) {
      if (width <= 0 || height <= 0) this.fail(`has no size for page "${name}"`);
    }
    for (const [name, region] of this.regions) {
      if (region.width <= 0 || region.height <= 0) this.fail(`has no size for region "${name}"`);
      region.wholeWidth ||= region.width;
      region.wholeHeight ||= region.height;
    }
  }
}

const EMPTY_REGION = {
  x: 0,
  y: 0,
  width: 0,
  height: 0,
  offsetX: 0,
  offsetY: 0,
  wholeWidth: 0,
  wholeHeight: 0,
  degrees: 0,
} as const;

const ROTATIONS = new Map<string, AtlasRegion['degrees']>([
  ['false', 0],
  ['true', 90],
  ['0', 0],
  ['90', 90],
  ['180', 180],
  ['270', 270],
]);

/** Converts a point of the whole picture to a point of the page. Both range from 0 to 1, with y down. */
export function writePageUv(region: AtlasRegion, u: number, v: number, out: Float32Array, outIndex: number): void {
  const { page, width, height, degrees } = region;
  const x = u * region.wholeWidth - region.offsetX;
  const y = v * region.wholeHeight - (region.wholeHeight - region.offsetY - height);
  let left = x;
  let top = y;
  if (degrees === 90) {
    left = y;
    top = width - x;
  } else if (degrees === 180) {
    left = width - x;
    top = height - y;
  } else if (degrees === 270) {
    left = height - y;
    top = x;
  }
  out[outIndex] = (region.x + left) / page.width;
  out[outIndex + 1] = (region.y + top) / page.height;
}
