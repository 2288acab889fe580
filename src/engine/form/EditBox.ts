import { RefClass } from '../base/ClassUtils';
import { activeScreen } from '../input/domInput';
import { FOCUSED_EVENT, focus } from '../input/Focus';
import { touchableCenter } from '../input/hitTest';
import { TouchEvent } from '../input/Touch';
import { Component } from '../scene/Component';
import type { Label } from '../text/Label';
import { DomTextField } from './DomTextField';

/** Emitted on the node of an edit box, with the edit box as argument. */
export enum EditEvent {
  Began = 'editing-began',
  /** The player changed the text. */
  Changed = 'text-changed',
  /** The player pressed the return key. `Ended` follows unless `staysOpen` is set. */
  Return = 'editing-return',
  Ended = 'editing-ended',
}

/** 'number' shows the number keyboard on phones, but letters are accepted too. */
export type InputType = 'text' | 'number' | 'password';

const PLACEHOLDER_OPACITY = 160;

declare module '../layout/ComponentTypes' {
  interface ComponentTypes {
    EditBox: EditBox;
  }
}

/** A text field. `string` is up to date even while the player types. */
@RefClass
export class EditBox extends Component {
  inputType: InputType = 'text';
  multiline = false;
  /** Whether the edit box stays open after the return key, so that the player can type more. */
  staysOpen = false;
  /** Maximum length of the text; 0 for no limit. */
  maxLength = 0;

  private text = '';
  private placeholderText = '';
  private textLabel: Label | null = null;
  private isOpen = false;
  private domField: DomTextField | null = null;

  get string(): string {
    return this.text;
  }
  set string(text: string) {
    this.text = text;
    this.domField?.setText(text);
    this.updateLabel();
  }

  /** Text that is shown while the edit box is empty. */
  get placeholder(): string {
    return this.placeholderText;
  }
  set placeholder(placeholder: string) {
    this.placeholderText = placeholder;
    this.updateLabel();
  }

  /**
   * Label that shows the text. The DOM text field copies the label's position, size and style, so the label's overflow
   * must be 'clamp'.
   */
  get label(): Label | null {
    return this.textLabel;
  }
  set label(label: Label | null) {
    this.textLabel = label;
    this.updateLabel();
  }

  get isEditing(): boolean {
    return this.isOpen;
  }

  focus(): void {
    if (this.isOpen || !this.enabledInHierarchy) return;
    this.isOpen = true;
    focus.continueFrom(this.node);
    if (activeScreen && this.textLabel) this.domField = new DomTextField(this, this.textLabel, activeScreen);
    this.updateLabel();
    this.node.emit(EditEvent.Began, this);
  }

  blur(): void {
    if (!this.isOpen) return;
    this.isOpen = false;
    this.domField?.close();
    this.domField = null;
    this.updateLabel();
    this.node.emit(EditEvent.Ended, this);
  }

  /** Called when the player has typed; `text` is the whole new text. */
  onTyped(text: string): void {
    const next = truncate(text, this.maxLength);
    if (next === this.text) return;
    this.text = next;
    this.updateLabel();
    this.node.emit(EditEvent.Changed, this);
  }

  /** Called when the player has pressed the return key. */
  onReturnKey(): void {
    this.node.emit(EditEvent.Return, this);
    if (!this.staysOpen) this.blur();
  }

  override lateUpdate(): void {
    if (!this.isOpen) return;
    // The DOM text field lies above the whole scene, so it has to close when something covers the edit box.
    if (touchableCenter(this.node)) this.domField?.updatePosition();
    else this.blur();
  }

  protected override attach(): void {
    this.node.on(TouchEvent.Tap, this.focus, this);
    this.node.on(FOCUSED_EVENT, this.focus, this);
    this.updateLabel();
  }

  protected override detach(): void {
    this.node.off(TouchEvent.Tap, this.focus, this);
    this.node.off(FOCUSED_EVENT, this.focus, this);
    this.blur();
  }

  private updateLabel(): void {
    const { textLabel, text } = this;
    if (!textLabel?.isValid) return;
    textLabel.string =
      text === '' ? this.placeholderText : this.inputType === 'password' ? '•'.repeat(text.length) : text;
    textLabel.node.opacity = text === '' ? PLACEHOLDER_OPACITY : 255;
    textLabel.node.renderable = !this.domField;
  }
}

/** Shortens a text without splitting a character that takes two code units. */
function truncate(text: string, length: number): string {
  if (length <= 0 || text.length <= length) return text;
  const last = text.charCodeAt(length - 1);
  return text.slice(0, last >= 0xd800 && last < 0xdc00 ? length - 1 : length);
}
