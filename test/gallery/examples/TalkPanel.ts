/*
 * Shows a chat whose rows differ by the `kind` of their line. Each change goes through `tell`,
 * which remembers the new array and hands it to the list; the two buttons build that array from
 * the remembered one.
 */
import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { MixedListComponent } from '#component/list/MixedListComponent';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import { fillMarkup } from '#engine/text/markup';

export interface Line {
  kind: 'other' | 'self' | 'news' | 'time';
  text: string;
  name?: string;
}

declare module '#engine/layout/Parts' {
  interface Parts {
    TalkLine: TalkLine;
  }
}

@RefClass
export class TalkLine extends ListItemRenderComponent<Line> {
  lb_name() {
    return { string: this.data.name ?? '' };
  }

  rt_text() {
    const { kind, name = '', text } = this.data;
    // News lines put the name in color before the text, while the other kinds show the text alone.
    // Name and text are passed as values, apart from the markup template.
    return {
      string: fillMarkup(kind === 'news' ? '恭喜<color=#fff498>{name}</color>{text}' : '{text}', { name, text }),
    };
  }
}

/** Rows of several kinds, each as high as its text: a chat. */
@RefClass
export class TalkPanel extends BasePanel<readonly Line[]> {
  override skinName = 'gallery/prefabs/talkPanel';
  private lines: readonly Line[] = [];

  override addEvents(): void {
    // Moves the first line to the end as a new object: a, b, c becomes b, c and a copy of a. The
    // number of lines stays the same.
    this.onTap('btn_say', () =>
      this.tell([...this.lines.slice(1), ...this.lines.slice(0, 1).map((line) => ({ ...line }))]),
    );
    // Puts copies of the last five lines in front, so no object is in the array twice. With fewer
    // than five lines, all of them are copied.
    this.onTap('btn_older', () => this.tell([...this.lines.slice(-5).map((line) => ({ ...line })), ...this.lines]));
  }

  override updateView(lines: readonly Line[]): void {
    // Set before `tell` assigns the data, so that the list can already tell the kinds of its rows
    // apart.
    this.part('lines', MixedListComponent).kindOf = (line) => (line as Line).kind;
    this.tell(lines);
  }

  private tell(lines: readonly Line[]): void {
    this.lines = lines;
    this.part('lines', MixedListComponent).dataProvider = lines;
  }
}
