/*
 * Builds unit and skill records for tests to set against each other. A role, a monster and a boss
 * go through one helper, which numbers the record, fills its attributes and hangs a view of mock
 * functions on it. A skill starts from a partial table row.
 */
import { vi } from "vitest";
import type { BattleAvo } from "@/battle/records/BattleAvo";
import { BattleData } from "@/battle/records/BattleData";
import type { DamageVO } from "@/battle/records/DamageVO";
import { MonsterVO } from "@/battle/records/MonsterVO";
import { RoleVO } from "@/battle/records/RoleVO";
import { SkillAttackVO } from "@/battle/records/SkillAttackVO";
import type { SkillTemp } from "@/core/config/rows";
import type { UnitAttrs } from "@/world/map/protocol";

/**
 * Raised before it is read, so ids start at 1 and the units of one test never share one.
 */
let lastId = 0;

function equip<Unit extends BattleAvo>(unit: Unit, attrs: UnitAttrs) {
  unit.id = ++lastId;
  // The caller's attributes are spread last: `{ hp: 50 }` gives 50 life, and no hp gives 1000.
  unit.attr = BattleData.of({ hp: 1000, ...attrs });
  // Of these mocks buffDamage alone has an effect: it takes the hit's v from the life of the attr
  // the unit holds at that moment.
  const view = {
    x: 0,
    y: 0,
    buffDamage: vi.fn((hit: DamageVO) => unit.attr.deducthp(hit.v)),
    updateBuffFilter: vi.fn(),
    updateBuffAura: vi.fn(),
    showBuffWord: vi.fn(),
    showDizzyEffect: vi.fn(),
    hideDizzyEffect: vi.fn(),
    buffTransform: vi.fn(),
    transformOver: vi.fn(),
    buffChangeAvatar: vi.fn(),
    changeAvatarOver: vi.fn(),
    summonSkgmStart: vi.fn(),
    summonSkgmOver: vi.fn(),
  };
  return Object.assign(unit, { view });
}

/** Unit records whose views only take note of their calls. */
export const role = (attrs: UnitAttrs = {}) => equip(new RoleVO(), attrs);
export const monster = (attrs: UnitAttrs = {}) => equip(new MonsterVO(), attrs);
export const boss = (attrs: UnitAttrs = {}) => Object.assign(monster(attrs), { isboss: true });

export function skillOf(row: Partial<SkillTemp>, values: Partial<SkillAttackVO> = {}): SkillAttackVO {
  const skill = new SkillAttackVO();
  skill.temp = { id: 1, name: "", mtype: 2, ...row };
  // tid and st follow the row first, so values can still override them: mtype 3 gives st 3 unless
  // values names another st.
  skill.tid = skill.temp.id;
  skill.st = skill.temp.mtype;
  return Object.assign(skill, values);
}
