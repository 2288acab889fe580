import type { Screen } from '../render/Screen';
import { defaultFont } from '../text/fonts';
import type { Label } from '../text/Label';
import type { EditBox } from './EditBox';

/**
 * DOM text field on top of an edit box. It makes input methods, paste, selection and phone keyboards work. It has the
 * size of the label in design pixels and is then scaled to the screen, because phones zoom into fields with a small
 * font.
 */
export class DomTextField {
  private readonly element: HTMLInputElement | HTMLTextAreaElement;

  constructor(
    private readonly editBox: EditBox,
    private readonly label: Label,
    private readonly screen: Screen,
  ) {
    this.element = document.createElement(editBox.multiline ? 'textarea' : 'input');
    const { element } = this;
    if (element instanceof HTMLInputElement && editBox.inputType === 'password') element.type = 'password';
    if (editBox.inputType === 'number') element.inputMode = 'numeric';
    if (editBox.maxLength > 0) element.maxLength = editBox.maxLength;
    element.placeholder = editBox.placeholder;
    element.autocomplete = 'off';
    element.spellcheck = false;
    element.value = editBox.string;
    element.addEventListener('input', this.onInput);
    element.addEventListener('compositionend', this.onInput);
    element.addEventListener('keydown', this.onKey);
    element.addEventListener('blur', this.onBlur);
    this.applyStyle();
    this.updatePosition();
    document.body.append(element);
    element.focus();
    element.setSelectionRange(element.value.length, element.value.length);
  }

  setText(text: string): void {
    if (this.element.value !== text) this.element.value = text;
  }

  /** Moves the text field to the position of the label. */
  updatePosition(): void {
    const { screen, element } = this;
    const { node } = this.label;
    const left = -node.anchorX * node.width;
    const top = (1 - node.anchorY) * node.height;
    const start = node.toWorld(left, top);
    const end = node.toWorld(left + node.width, top);
    const from = screen.toPage(start.x, start.y);
    const to = screen.toPage(end.x, end.y);
    element.style.width = `${node.width}px`;
    element.style.height = `${node.height}px`;
    element.style.transform = `translate(${from.x}px, ${from.y}px) scale(${(to.x - from.x) / node.width})`;
  }

  close(): void {
    this.element.removeEventListener('blur', this.onBlur);
    this.element.remove();
  }

  private applyStyle(): void {
    const { horizontalAlign, fontSize, bold, color } = this.label;
    Object.assign(this.element.style, {
      position: 'fixed',
      left: '0',
      top: '0',
      transformOrigin: '0 0',
      margin: '0',
      padding: '0',
      border: '0',
      outline: 'none',
      resize: 'none',
      background: 'transparent',
      color: `#${color.toString(16).padStart(6, '0')}`,
      font: `${bold ? 'bold ' : ''}${fontSize}px/1.3 ${defaultFont.family}`,
      textAlign: horizontalAlign,
      // Allows text selection. The page disables it, which in some browsers also prevents typing.
      userSelect: 'text',
      webkitUserSelect: 'text',
    });
  }

  private readonly onInput = (event: Event): void => {
    this.editBox.onTyped(this.element.value);
    // Limits the text in the field to the maximum length, except while an input method is still composing.
    if (!(event instanceof InputEvent && event.isComposing)) this.setText(this.editBox.string);
  };

  private readonly onKey = (event: Event): void => {
    // Ignores keys that belong to an input method. For Enter, some browsers show this only by the old key code 229.
    if (!(event instanceof KeyboardEvent) || event.isComposing || event.keyCode === 229) return;
    if (event.key === 'Escape') this.editBox.blur();
    if (event.key === 'Enter' && !this.editBox.multiline) this.editBox.onReturnKey();
  };

  private readonly onBlur = (): void => this.editBox.blur();
}
