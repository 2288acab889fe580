import { designWidth } from '#engine/frame/designSize';

/** Lies over the game, in its design pixels. */
const layer = document.createElement('div');
layer.style.cssText = `position:fixed;top:0;left:0;width:${designWidth}px;transform-origin:0 0;pointer-events:none`;
document.body.append(layer);

function align(): void {
  const { left, top, width, height } = document.querySelector('canvas')!.getBoundingClientRect();
  const scale = width / designWidth;
  layer.style.transform = `translate(${left}px,${top}px) scale(${scale})`;
  layer.style.height = `${height / scale}px`;
}

// The game fits itself to the page first.
addEventListener('resize', () => requestAnimationFrame(align));

/** Adds a hidden button of the host. */
export function addButton(look: string, onTap: () => void): HTMLButtonElement {
  const button = document.createElement('button');
  button.style.cssText = `position:absolute;pointer-events:auto;cursor:pointer;${look}`;
  button.hidden = true;
  button.onclick = onTap;
  layer.append(button);
  return button;
}

export function show(button: HTMLButtonElement, isShown: boolean): void {
  align();
  button.hidden = !isShown;
}
