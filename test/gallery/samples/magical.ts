import { MagicalUtil } from '#config/growth/gear/MagicalUtil';
import { toList } from '#extension/collection/List';
import { BagModule } from '#module/bag/BagModule';
import { MagicalModule } from '#module/gear/MagicalModule';
import { HeroModule } from '#module/hero/HeroModule';
import { SelectedMagical } from '#module/magical/SelectedMagical';
import { upgradeMaterialsFor } from '#module/magical/treasure';
import type { Magical_GameDef_S2C as Magical } from '#proxy/GameDefProto';
import { createSampleHeroes } from '../sampleHeroes';
import type { Samples } from '../views';

const BOX = 30000227;
const PLAIN = [12, 8, 6, 3, 2, 2, 1, 1];

/** Gives a hero one 神器 and adds others to the bag. `?kind=3` selects another one for the hero. */
function collect(address?: URLSearchParams): string {
  createSampleHeroes();
  const [hero, other] = HeroModule.Ins.uuidListOnPos;
  const raised = (kind: number, more: Partial<Magical>): Magical => {
    const code = 80000 + kind;
    const positions = MagicalUtil.getStartPositions(code).map((each, i) => {
      const level = i < 2 ? 3 : 2;
      return { ...each, level, isShow: true };
    });
    const entries = [{ type: 1, value: 300 }, { skillId: 6401 }, { type: 1013, value: 250 }];
    return {
      uuid: `raised-${kind}`,
      code,
      num: 1,
      level: 20,
      exp: 360,
      starLevel: 2,
      isLocked: true,
      entries: toList(entries),
      positions: toList(positions),
      ...more,
    };
  };
  const kind = Number(address?.get('kind') ?? 1);
  MagicalModule.Ins.updateMagicalByList(
    [
      raised(kind, { uuid: 'eater', heroUuid: hero, level: Number(address?.get('level') ?? 36) }),
      raised(4, { heroUuid: other }),
      raised(3, {}),
      ...PLAIN.map((num, i): Magical => {
        const code = 80000 + PLAIN.length - i;
        return { uuid: `plain-${code}`, code, num, level: 1, positions: toList(MagicalUtil.getStartPositions(code)) };
      }),
    ],
    true,
  );
  const engravers = MagicalUtil.magicalSkillItemCodeList.map((code, i) => ({ code, num: i * 2 }));
  BagModule.Ins.updateItemInfo([...engravers, { code: BOX, num: 2 }]);
  return 'eater';
}

const trainee = (address?: URLSearchParams) => new SelectedMagical(collect(address));

export default {
  MagicalDetailPanel: (address?: URLSearchParams) => ({ myMagicalUuid: address?.get('uuid') ?? collect(address) }),
  MagicalSelectPanel: () => {
    collect();
    return { heroUuid: HeroModule.Ins.uuidListOnPos[2] };
  },
  MagicalTrainPanel: (address?: URLSearchParams) => ({
    myMagicalUuid: collect(address),
    tab: Number(address?.get('tab') ?? 0),
  }),
  MagicalUpLevelSubView: trainee,
  MagicalUpStarSubView: trainee,
  MagicalEngraveSubView: trainee,
  MagicalUpStarEffectView: () => undefined,
  MagicalUpStarItemSelectPanel: (address?: URLSearchParams) => {
    const eater = MagicalModule.Ins.getMagical(collect(address))!;
    const [{ magicalInfo }] = upgradeMaterialsFor(eater);
    return { eater, need: 2, price: new Map([[magicalInfo.uuid ?? '', 1]]), onChoose: () => {} };
  },
  MagicalRebornPanel: trainee,
} satisfies Samples;
