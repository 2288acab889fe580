import { node, type Part, part, type Tree } from '#engine/layout/kit';
import { everywhere, frame, iconButton, label, pinned, sprite } from './basics';

const titleStyle = { size: 42, outline: 5, outlineColor: 0x6e1710, color: 0xfff6d8 };

/** The red plate with the ears of the pack: the mark of every window. */
export function title(text: string, at: [number, number], labelName = 'title_text'): Tree {
  const letters = text.length === 2 ? `${text[0]} ${text[1]}` : text;
  const width = Math.max(260, 52 * text.length + 130);
  const ear = (side: 1 | -1) => {
    const tree = sprite(side < 0 ? 'ear_left' : 'ear_right', 'resources/ui/common/window/ear', {
      at: [side * (width / 2 - 46), 54],
      scale: [-side, 1],
    });
    return { ...tree, parts: [...tree.parts!, part('PopUp')] };
  };
  return node('title', { at }, [
    ear(-1),
    ear(1),
    frame('title_plate', 'window/title', { size: [width, 83] }, [
      label(labelName, letters, { at: [0, 4], size: [width - 40, 60], style: titleStyle }),
    ]),
  ]);
}

/** The box of a window. A tap on it is none beside the window, which would close it. */
const windowBox = (color: string, size: [width: number, height: number], children: Tree[], more: Part[] = []): Tree => {
  const box = frame('window', `window/${color}`, { size }, children);
  return { ...box, parts: [...box.parts!, part('BlockInput'), ...more] };
};

export interface WindowOptions {
  title: string;
  /** For windows that set their title themselves. */
  titleName?: string;
  size: [width: number, height: number];
  color?: 'teal' | 'leather' | 'navy';
  /** Off for windows that close only by their own buttons. */
  canClose?: boolean;
  closeName?: string;
}

/**
 * A window in the middle of the screen. Its parts stand relative to its middle; the cream body ends 24 inside the edge.
 * The button that closes it is called "btn_close", unless its view knows it by another name.
 */
export function window(options: WindowOptions, parts: Tree[]): Tree {
  const { title: text, titleName, size, color = 'teal', canClose = true, closeName = 'btn_close' } = options;
  const [width, height] = size;
  return pinned(
    node('root', { size: [720, 1280] }, [
      windowBox(
        color,
        [width, height + 12],
        [
          node('window_body', { at: [0, 6] }, [
            ...parts,
            title(text, [0, height / 2 - 7], titleName),
            ...(canClose ? [iconButton(closeName, 'btn/close', { at: [width / 2 - 18, height / 2 - 18] })] : []),
          ]),
        ],
      ),
    ]),
    everywhere,
  );
}

/** A window as high as what is in it: its parts stand below one another, `gap` apart, and those that are off take no room. */
export function columnWindow(
  options: Omit<WindowOptions, 'size'> & { width: number; gap?: number },
  parts: Tree[],
): Tree {
  const { title: text, titleName, width, gap = 16, color = 'teal', canClose = true, closeName = 'btn_close' } = options;
  const column = part('Arrangement', {
    type: 'vertical',
    resizeMode: 'container',
    align: 'center',
    spacingY: gap,
    paddingBottom: 56,
  });
  const head = node('window_head', { size: [width, 60] }, [
    title(text, [0, 23], titleName),
    ...(canClose ? [iconButton(closeName, 'btn/close', { at: [width / 2 - 18, 12] })] : []),
  ]);
  const box = windowBox(color, [width, 400], [head, ...parts], [column]);
  return pinned(node('root', { size: [720, 1280] }, [box]), everywhere);
}

/** A whole screen on a patterned wall. Its title hangs at the top left, its parts stand relative to the middle. */
export function page(text: string, color: 'teal' | 'leather' | 'navy', parts: Tree[]): Tree {
  return pinned(
    node('root', { size: [720, 1280] }, [
      pinned(sprite('wall', `resources/ui/common/wall/${color}`, { size: [720, 1280] }), everywhere),
      pinned(
        sprite('wall_pattern', 'resources/ui/common/wall/paws', { size: [720, 1280] }, { type: 'tiled' }),
        everywhere,
      ),
      ...parts,
      pinned(node('title_corner', { size: [10, 10] }, [title(text, [0, 0])]), { top: 100, left: 168 }),
    ]),
    everywhere,
  );
}
