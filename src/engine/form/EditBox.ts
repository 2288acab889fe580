import { RefClass } from '../base/ClassUtils';
import { focus, focused } from '../input/Focus';
import { touchPoint } from '../input/hitTest';
import { activeScreen } from '../input/page';
import { TouchEvent } from '../input/Touch';
import { Component } from '../scene/Component';
import type { Label } from '../text/Label';
import { DomTextField } from './DomTextField';

/** Raised on the node of an edit box, with the edit box. */
export enum EditEvent {
  Began = 'editing-began',
  /** The player changed the text. */
  Changed = 'text-changed',
  /** The player pressed the return key; the end follows. */
  Return = 'editing-return',
  Ended = 'editing-ended',
}

/** 'number' brings up the digits of a phone's keyboard; it refuses no letters. */
export type InputType = 'text' | 'number' | 'password';

const hintOpacity = 160;

declare module '../layout/ComponentTypes' {
  interface ComponentTypes {
    EditBox: EditBox;
  }
}

/** Lets the player type. Its text is up to date at any time, also while it is edited. */
@RefClass
export class EditBox extends Component {
  inputType: InputType = 'text';
  multiline = false;
  /** The return key leaves the player in it: he writes on. */
  staysOpen = false;
  /** Characters that the player can type; 0 for any number. */
  maxLength = 0;

  private text = '';
  private hint = '';
  private line: Label | null = null;
  private isOpen = false;
  private field: DomTextField | null = null;

  get string(): string {
    return this.text;
  }
  set string(text: string) {
    this.text = text;
    this.field?.show(text);
    this.show();
  }

  /** Shown while there is no text. */
  get placeholder(): string {
    return this.hint;
  }
  set placeholder(hint: string) {
    this.hint = hint;
    this.show();
  }

  /** Shows the text. The page's text field takes its place, size and look, so its overflow has to be 'clamp'. */
  get label(): Label | null {
    return this.line;
  }
  set label(label: Label | null) {
    this.line = label;
    this.show();
  }

  get isEditing(): boolean {
    return this.isOpen;
  }

  focus(): void {
    if (this.isOpen || !this.enabledInHierarchy) return;
    this.isOpen = true;
    focus.goOnFrom(this.node);
    if (activeScreen && this.line) this.field = new DomTextField(this, this.line, activeScreen);
    this.show();
    this.node.emit(EditEvent.Began, this);
  }

  blur(): void {
    if (!this.isOpen) return;
    this.isOpen = false;
    this.field?.close();
    this.field = null;
    this.show();
    this.node.emit(EditEvent.Ended, this);
  }

  /** The player typed, and the whole text is now this. */
  type(text: string): void {
    const next = cut(text, this.maxLength);
    if (next === this.text) return;
    this.text = next;
    this.show();
    this.node.emit(EditEvent.Changed, this);
  }

  /** The player pressed the return key. */
  submit(): void {
    this.node.emit(EditEvent.Return, this);
    if (!this.staysOpen) this.blur();
  }

  override lateUpdate(): void {
    if (!this.isOpen) return;
    // The text field lies over the whole scene, so it may not stay when something covers the box.
    if (touchPoint(this.node)) this.field?.follow();
    else this.blur();
  }

  protected override attach(): void {
    this.node.on(TouchEvent.Tap, this.focus, this);
    this.node.on(focused, this.focus, this);
    this.show();
  }

  protected override detach(): void {
    this.node.off(TouchEvent.Tap, this.focus, this);
    this.node.off(focused, this.focus, this);
    this.blur();
  }

  private show(): void {
    const { line, text } = this;
    if (!line?.isValid) return;
    line.string = text === '' ? this.hint : this.inputType === 'password' ? '•'.repeat(text.length) : text;
    line.node.opacity = text === '' ? hintOpacity : 255;
    line.node.renderable = !this.field;
  }
}

/** Never leaves half of a character that takes two code units. */
function cut(text: string, length: number): string {
  if (length <= 0 || text.length <= length) return text;
  const last = text.charCodeAt(length - 1);
  return text.slice(0, last >= 0xd800 && last < 0xdc00 ? length - 1 : length);
}
