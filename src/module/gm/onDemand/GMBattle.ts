/*
 * Offers two forms, one for teams of heroes and one for two players. A tap on a form's button
 * hands its two texts to `startTestFight`, which wraps them in a command without a row and leaves
 * insertion, the JSON check and sending to `GMCustomCommand.run`.
 */
import { RefClass } from '#engine/base/ClassUtils';
import type { EditBox } from '#engine/form/EditBox';
import { BaseComponent } from '#extension/component/BaseComponent';
import { BtnEventType, type GameButton } from '#extension/component/GameButton';
import { GMCustomCommand } from './GMCustomCommand';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    GMBattle: GMBattle;
  }
}

/**
 * `commandParasm` stays empty because `run` doesn't read it; the texts are passed separately, and
 * their order decides which placeholder they fill.
 */
const startTestFight = (cmd: string, expression: string, inputs: readonly (EditBox | null)[]): void =>
  GMCustomCommand.run(
    { name: '测试战斗', cmd, expression, commandParasm: [] },
    inputs.map((input) => input!.string),
  );

/** Starts test fights between any heroes or any players. */
@RefClass
export class GMBattle extends BaseComponent {
  editBox_team1: EditBox | null = null;
  editBox_team2: EditBox | null = null;
  editBox_playerID1: EditBox | null = null;
  editBox_playerID2: EditBox | null = null;
  btn_teams: GameButton | null = null;
  btn_players: GameButton | null = null;

  protected override attach(): void {
    this.listen(this.btn_teams!, BtnEventType.OnTouchTap, this.onTestBattle);
    this.listen(this.btn_players!, BtnEventType.OnTouchTap, this.onTestBattleByPlayerID);
  }

  // biome-ignore-start lint/suspicious/noTemplateCurlyInString: inputs take these places
  onTestBattle(): void {
    // The texts become array elements as typed: `11,12` and `13` give `[[11,12],[13]]`, so codes
    // need commas between them.
    startTestFight('BattleTest', '[[${0}],[${1}]]', [this.editBox_team1, this.editBox_team2]);
  }

  onTestBattleByPlayerID(): void {
    // The quotes keep the IDs strings, and an empty field still gives valid JSON: `["","1001"]`.
    startTestFight('PretendChallenge', '["${0}","${1}"]', [this.editBox_playerID1, this.editBox_playerID2]);
  }
  // biome-ignore-end lint/suspicious/noTemplateCurlyInString: inputs take these places
}
