/*
 * Plays out treasure duels on a simulated clock, to check that the cooldowns in the game data
 * leave the skills room to be cast. The rows are the loaded ones and the choice of skill is the
 * robot AI's own, so a change to rests or qualities can show up here. castWithin gives the AI a
 * set of skill ids and steps the shared ticker from one attack time to the next.
 */
import { loadGameData } from "@tests/unit/loadGameData";
import { beforeAll, expect, it } from "vitest";
import { rowsOf } from "@/advance/shared/rules/upgradeRows";
import { BattleAvo } from "@/battle/records/BattleAvo";
import { RobotTreaSkillAI } from "@/battle/skills/RobotTreaSkillAI";
import { SkillUtils } from "@/battle/skills/SkillUtils";
import type { UpgradeTemp } from "@/core/config/rows";
import { ticker } from "@/engine/time/ticker";
import { SkgmType } from "@/shikigami/model/protocol";

const MINUTE = 60_000;
/** The others are on the map only while they are summoned. */
const LASTING_SLOTS = [1, 2, 3, 4];

beforeAll(loadGameData);

const treasures = () => rowsOf(SkgmType.Treasure).filter(({ p1 }) => LASTING_SLOTS.includes(Number(p1)));
const skillsOf = (rows: readonly UpgradeTemp[]) => rows.map(({ skillid }) => Number(skillid));

/** The skills that are cast in a fight of that length. */
function castWithin(ms: number, ids: readonly number[]): Set<number> {
  const ai = new RobotTreaSkillAI();
  const robot = Object.assign(new BattleAvo(), { skill: Object.fromEntries(ids.map((id) => [id, 1])) });
  ai.updateData(robot, { shikigamis: new Map(LASTING_SLOTS.map((slot) => [slot, { data: new BattleAvo() }])) });
  const cast = new Set<number>();
  // The ticker is shared and not set back between tests, so the end is reckoned from the current
  // time. The step also runs after a continue, so a turn without a ready skill still moves the
  // clock on.
  for (const end = ticker.now + ms; ticker.now < end; ticker.step(ai.nextAttackTime - ticker.now)) {
    const skill = ai.getSkillAttack()?.skill;
    if (!skill) continue;
    SkillUtils.startCooldown(skill);
    cast.add(skill.tid);
  }
  return cast;
}

it("lets every treasure strike in a long fight, even when all of them take part", () => {
  const ids = skillsOf(treasures());
  expect(castWithin(10 * MINUTE, ids)).toEqual(new Set(ids));
});

it("lets the plain treasures of a copy strike before its duel ends", () => {
  const plain = skillsOf(treasures().filter(({ qua }) => qua === 5));
  // 0.75 minutes are 45,000 ms. The set drops repeated casts, so a size above one means at least
  // two different skills.
  expect(castWithin(0.75 * MINUTE, plain).size).toBeGreaterThan(1);
});
