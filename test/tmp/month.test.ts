import { creepOf } from '#config/challenges/bosses';
import { TrialBossBossLO } from '#config/tables/challenge';
import { HangUpCreepLO } from '#config/tables/stage';
import { wavePlaces } from '#config/wavePlaces';
import { toEntities } from '#rules/battle/entities';
import { reportFight, sumUp } from '#rules/battle/report';
import { foes, teamWithLeader } from '#sandbox/features/battle/teams';
import { progress, wavesOf } from '#sandbox/features/campaign/progress';
import type { Player } from '#sandbox/Player';
import { test } from 'vitest';
import { setSkillTrees } from '#rules/battle/skillTrees';
import { SKILL_TREES } from '#content/skills/index';
import { statePart } from '#sandbox/State';
import { readTables } from '#sandbox/tables';
import { playDays } from '../harness/playDays';
import { incomeOf } from '../harness/months';
import { Newcomer } from '../harness/Newcomer';

readTables();
setSkillTrees(SKILL_TREES);
const log: string[] = [];
const trial = statePart('trialBoss', () => ({ day: 0, maxHurt: 0, targets: [] as number[] }));
const server = statePart('serverBoss', () => ({ day: 0, maxHurt: 0, targets: [] as number[] }));
function tryAll(player: Player): string {
  const out: string[] = [];
  for (const strength of [500]) {
    const hurts: string[] = [];
    for (const day of [1, 3, 5, 7]) {
      const [creep] = creepOf(TrialBossBossLO.get(day))!;
      const wave = HangUpCreepLO.get(wavesOf(progress(player).sectionId)[0])!;
      const [, level, usual] = wavePlaces(wave)[0];
      const team = foes([[creep, level, Math.round((strength * usual) / 1000)]]);
      for (const unit of team.entities) unit.life = unit.lifeMax = 1e9;
      const { rounds } = reportFight(toEntities([teamWithLeader(player), team]), { uuid: `${player.now}${day}`, maxRound: 8 });
      const t = sumUp(rounds).get(team.entities[0].entityId)?.taken ?? 0;
      hurts.push(`${Math.round(t / 1000)}k/${rounds.length}`);
    }
    out.push(`${strength}: ${hurts.join(' ')}`);
  }
  return `stage ${progress(player).sectionId} ${out.join(' | ')}\n`;
}
const shift = Newcomer.prototype.take;
test('month', () => {
  const old = shift;
  let last = 0;
  Newcomer.prototype.take = function (this: Newcomer, x) { const t = trial(this.player); if (t.day && t.day !== last) { last = t.day; log.push(tryAll(this.player) + `${t.day % 7} ${Math.round(t.maxHurt / 1000)}k ${t.targets.length} | ${Math.round(server(this.player).maxHurt / 1000)}k ${server(this.player).targets.length}`); } return old.call(this, x); };
  const play = playDays(Number(process.env.D ?? 14), { seed: 'sunny' });
  console.log(log.join('\n'), '\n', play.days.map(({ stage }) => stage).join(' '));
  console.log(incomeOf([play]).map(({ what, share }) => `${what} ${share.toFixed(2)}`).join('\n'));
}, 600000);
