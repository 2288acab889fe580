import type { RowInput } from '#config/schema/table';
import type { StorySubLO } from '#config/tables/notice';
import type { BattleBackgroundName } from '#config/tables/stage';
import type { AudioConfig } from '#define/AudioConfig';
import { ROLE_ACTION } from '#extension/component/modelEnums';
import type { BtNodeVo } from '#rules/behaviorTree/defineNodeType';
import { selector, sequence } from '#rules/behaviorTree/nodes/composites';
import { hasText } from '#rules/behaviorTree/nodes/conditions';
import { wait } from '#rules/behaviorTree/nodes/wait';
import type { StagePoint } from '#rules/story/IStoryStage';
import { blackBands, chapterName, fullBlack, storyEnd, storyStart } from '#rules/story/nodes/curtain';
import { choice, dialogue } from '#rules/story/nodes/dialogues';
import * as roles from '#rules/story/nodes/roles';
import { characterOf } from '../characters/roster';

export type StoryLine = RowInput<typeof StorySubLO.columns>;
type ActionName = keyof typeof ROLE_ACTION;

/** A character who speaks. */
interface Speaker {
  name: string;
  characterId: string;
  voice: AudioConfig;
  /** Whether the speaker's picture is on the right side. It is mirrored there. */
  isRight?: boolean;
}

/** Builds a story, and collects the texts of its characters as rows for a table. */
export class Script {
  readonly lines: StoryLine[] = [];
  private lastRoleId = 0;

  constructor(readonly id: number) {}

  /** Adds a line and returns its id. */
  addLine(line: Partial<StoryLine> & { content: string }): number {
    const id = this.id * 100 + this.lines.length + 1;
    this.lines.push({ npcName: '', flipX: 0, npcUrl: '', quality: 0, voice: '', ...line, id });
    return id;
  }

  addObject(name: string): Role {
    return new Role(++this.lastRoleId, `story/ui/${name}`);
  }

  addActor(speaker: Speaker): Actor {
    return new Actor(++this.lastRoleId, this, speaker);
  }

  /** Shows the name of the chapter on a black screen, while the characters take their places. */
  openingScene(chapter: string, name: string, Place: BattleBackgroundName, ...places: BtNodeVo[]): BtNodeVo {
    const Line = this.addLine({ npcName: chapter, content: name });
    return sequence(
      ...places,
      chapterName({ Line, To: 1, Duration: 0.6 }),
      wait({ Duration: 1.4 }),
      storyStart({ Place }),
      blackBands({ From: 0, To: 1, Duration: 0 }),
      fullBlack({ From: 1, To: 0, Duration: 0 }),
      chapterName({ Line, To: 0, Duration: 0.5 }),
    );
  }

  endingScene(): BtNodeVo {
    return sequence(fullBlack({ From: 0, To: 1, Duration: 0.6 }), storyEnd({}));
  }
}

/** A character or an object in a story. */
export class Role {
  constructor(
    readonly role: number,
    private readonly look: string,
  ) {}

  entersAt(At: StagePoint, IsTurned?: boolean): BtNodeVo {
    return roles.createRole({ Role: this.role, Look: this.look, At, IsTurned });
  }

  leaves(): BtNodeVo {
    return roles.removeRole({ Role: this.role });
  }

  runsTo(To: StagePoint, Speed = 400): BtNodeVo {
    return roles.move({ Role: this.role, To, Speed });
  }

  appearsAt(To: StagePoint): BtNodeVo {
    return roles.teleport({ Role: this.role, To });
  }

  setVisible(IsVisible: boolean): BtNodeVo {
    return roles.setRoleVisible({ Role: this.role, IsVisible });
  }
}

export class Actor extends Role {
  constructor(
    role: number,
    private readonly script: Script,
    private readonly speaker: Speaker,
  ) {
    super(role, speaker.characterId);
  }

  /** Shows the text in the large box at the lower edge, with a large picture of the speaker. */
  says(text: string, action?: ActionName): BtNodeVo {
    return dialogue({ Line: this.addSpokenLine(text), Action: action && ROLE_ACTION[action] });
  }

  /** Lets the player choose one of two answers. Each answer continues with its own node. */
  asks(text: string, ...[first, second]: readonly [answer: string, then: BtNodeVo][]): BtNodeVo {
    const Key = `answer${this.script.lines.length}`;
    const Line = this.addSpokenLine(text);
    const [firstAnswer, secondAnswer] = [first, second].map(([content]) => this.script.addLine({ content }));
    return sequence(
      choice({ Line, Answers: [firstAnswer, secondAnswer], Key }),
      selector(sequence(hasText({ Key, Text: String(firstAnswer) }), first[1]), second[1]),
    );
  }

  /** Shows the text in a bubble above the character's head. */
  shouts(text: string, Duration = 1.2): BtNodeVo {
    return roles.showSpeechBubble({ Role: this.role, Line: this.addSpokenLine(text), Duration });
  }

  performs(action: ActionName): BtNodeVo {
    return roles.playRoleAction({ Role: this.role, Action: ROLE_ACTION[action] });
  }

  turnsAround(): BtNodeVo {
    return roles.turnAround({ Role: this.role });
  }

  private addSpokenLine(content: string): number {
    const { name, characterId, voice, isRight = false } = this.speaker;
    const { quality } = characterOf(characterId);
    return this.script.addLine({ npcName: name, content, flipX: Number(isRight), npcUrl: characterId, quality, voice });
  }
}
