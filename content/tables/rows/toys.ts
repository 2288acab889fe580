import { tableRows } from '#config/AssetWriter';
import { HeroArtifactLO } from '#config/tables/toy';
import { EAttrType_Battle_Enum as Attr } from '#proxy/BattleProto';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { mainAndSecondAttribute, TOY_STARS, TOYS, toyCode } from '../gear';
import { toySkillId } from '../gearSkills';
import { numbersUpTo } from '../growth';
import { item } from '../items';
import { PLAYER_HEROES } from '../units';

const subTypeOf = (hero?: string) => PLAYER_HEROES.find(({ id }) => id === hero)?.subType ?? 0;

export default [
  tableRows(
    HeroArtifactLO,
    TOYS.flatMap(({ icon, name, color, desc, attr, bonusHero, exclusiveSkill }, toy) =>
      numbersUpTo(TOY_STARS).map((star) => ({
        code: toyCode(toy, star),
        name,
        subType: toy + 1,
        sectionLevel: star,
        sectionMax: TOY_STARS,
        icon,
        desc,
        color,
        baseAttr: [
          ...mainAndSecondAttribute(attr, 120 * color * (3 + star)),
          // Energy at the start of a fight. With more energy, the hero can use the special skill earlier.
          [Attr.Anger, 100 * (color + 3 * star)],
        ] as const,
        sectionSkill: 0,
        sectionSkillDesc: '',
        handbookShow: star === 1 ? '1' : '',
        starPoint: color,
        nextCode: star < TOY_STARS ? toyCode(toy, star + 1) : 0,
        costs:
          star < TOY_STARS
            ? [[Entity.EEntityTypeHeroArtifact, toyCode(toy), 1] as const, item('yarn', 2 * color * star)]
            : '',
        exType: subTypeOf(bonusHero),
        exAttr: exclusiveSkill ? ([[Attr.Hurt, 40 * color * star]] as const) : '',
        exSkill: exclusiveSkill ? [toySkillId(toy, star)] : '',
        exSkillDesc: '',
        iconBig: icon.replace('_', '/'),
      })),
    ),
  ),
];
