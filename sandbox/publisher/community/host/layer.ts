import { DESIGN_WIDTH } from '#engine/frame/designSize';

/** Layer over the game, scaled to the game's design pixels. */
const layer = document.createElement('div');
layer.style.cssText = `position:fixed;top:0;left:0;width:${DESIGN_WIDTH}px;transform-origin:0 0;pointer-events:none`;
document.body.append(layer);

function alignLayer(): void {
  const { left, top, width, height } = document.querySelector('canvas')!.getBoundingClientRect();
  const scale = width / DESIGN_WIDTH;
  layer.style.transform = `translate(${left}px,${top}px) scale(${scale})`;
  layer.style.height = `${height / scale}px`;
}

// Aligns the layer after the size of the page has changed. Waits for one frame, because the game must adapt to the new
// size first.
addEventListener('resize', () => requestAnimationFrame(alignLayer));

/** Adds an element to the host's layer. It is hidden at first. */
export function addToLayer<E extends HTMLElement>(element: E, style: string): E {
  element.style.cssText = `position:absolute;${style}`;
  element.hidden = true;
  layer.append(element);
  return element;
}

export function setVisible(element: HTMLElement, isShown: boolean): void {
  alignLayer();
  element.hidden = !isShown;
}
