import type { Rect } from '#engine/scene/BaseNode';

const GAP = 6;
const CAPTION_HEIGHT = 18;

/** Arranges pictures of the same size in a grid, each with a caption. */
export class Sheet {
  private readonly cells: { caption: string; picture: OffscreenCanvas }[] = [];

  constructor(
    private readonly width: number,
    private readonly height: number,
    private readonly columns: number,
  ) {}

  /** Adds a copy of a part of the source, such as a canvas. */
  add(caption: string, source: CanvasImageSource, { x, y, width, height }: Rect): void {
    const picture = new OffscreenCanvas(this.width, this.height);
    const context = picture.getContext('2d')!;
    context.imageSmoothingQuality = 'high';
    context.drawImage(source, x, y, width, height, 0, 0, this.width, this.height);
    this.cells.push({ caption, picture });
  }

  /** Returns the whole sheet as the data URL of a PNG. */
  toURL(): string {
    const { cells, columns, width, height } = this;
    const canvas = document.createElement('canvas');
    canvas.width = Math.min(columns, cells.length) * (width + GAP);
    canvas.height = Math.ceil(cells.length / columns) * (height + GAP + CAPTION_HEIGHT);
    const context = canvas.getContext('2d')!;
    context.fillStyle = '#444';
    context.fillRect(0, 0, canvas.width, canvas.height);
    context.fillStyle = '#fff';
    context.font = '13px sans-serif';
    cells.forEach(({ caption, picture }, i) => {
      const x = (i % columns) * (width + GAP);
      const y = Math.floor(i / columns) * (height + GAP + CAPTION_HEIGHT);
      context.drawImage(picture, x, y + CAPTION_HEIGHT);
      context.fillText(caption, x + 2, y + 13, width);
    });
    return canvas.toDataURL();
  }
}
