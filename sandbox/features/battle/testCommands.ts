import { HeroLO } from '#config/tables/hero';
import {
  SBattleInfoP_Battle_S2C,
  EBattleSide_Battle_Enum as Side,
  EBattleType_Battle_Enum as Type,
} from '#proxy/BattleProto';
import { fighterOf } from '#rules/battle/fighters';
import type { Player } from '../../Player';
import { testCommand } from '../../testCommand';
import { rankFor } from '../heroes/roster';
import { fight } from './fights';
import { rivals, type Team, unitId } from './teams';

/** So far has everybody come who fights here for nobody. */
const LEVEL = 100;

const strangers = (codes: readonly number[], camp: Side): Team => ({
  camp,
  entities: codes.flatMap(
    (code, i) => fighterOf(unitId(camp, i + 1), { code, level: LEVEL, sectionLevel: rankFor(code, LEVEL) }) ?? [],
  ),
});

const show = (player: Player, teams: readonly [Team, Team]): undefined =>
  void player.tell(SBattleInfoP_Battle_S2C, fight(player.world, Type.EBattleTypePvP, teams));

/** Two lists of hero codes. */
testCommand('BattleTest', (player, teams: readonly [number[], number[]]) => {
  const unknown = teams.flat().find((code) => !HeroLO.get(code));
  if (unknown !== undefined) return `没有狗将${unknown}`;
  if (teams.some(({ length }) => length === 0)) return '两支队伍都要有狗将';
  return show(player, [strangers(teams[0], Side.EBattleSideAttack), strangers(teams[1], Side.EBattleSideDefence)]);
});

/** Two ids as they were typed; none stands for whoever asks. */
testCommand('PretendChallenge', (player, ids: readonly string[]) => {
  const [attacker, defender] = ids.map((id) => player.world.findPlayer(Number(id) || player.id));
  return show(player, rivals(attacker, defender));
});
