/*
 * Checks on a shared arena how MapRoleObiter treats fallen roles and what the player's own fall
 * does to a boss's warning mark. The handlers are called directly through a subclass, with records
 * shaped like the server's, so no push has to be sent.
 */
import { spawn, startArena } from "@tests/battle/arena";
import { bareLayers } from "@tests/unit/bareLayers";
import { expect, it } from "vitest";
import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import type { RoleRecord } from "@/world/map/protocol";
import { SkillWarningView } from "../hud/SkillWarningView";
import { SkillType } from "../records/SkillType";
import { UnitType } from "../records/UnitType";
import type { MonsterHandler } from "../units/MonsterHandler";
import { MapRoleObiter } from "./MapRoleObiter";

const { player } = await startArena(bareLayers);

/**
 * Opens the inherited handlers to the tests without changing what they do.
 */
class SharedMap extends MapRoleObiter {
  meet = (...roles: RoleRecord[]) => this.__addRoleHandler(roles);
  raise = (id: number) => this.__roleHpHandler([{ id, lefthp: 50 }]);

  warn = (boss: MonsterHandler, skill: number) => this.bossAttack(boss, player, 0, skill);
  fell = () => this.__revivalHandler({ relivetime: App.clock.serverSecond + 10 });

  get fallen(): number[] {
    return [...this._roleDict].flatMap(([id, { isDie }]) => (isDie ? id : []));
  }
}

/**
 * Full health is 50 for each role, so lefthp alone decides: 0 stands for one who has already
 * fallen.
 */
const role = (id: number, lefthp: number): RoleRecord => {
  return { id, uid: id, type: UnitType.Role, name: "", x: 10, y: 10, attr: { hp: 50, lefthp } };
};

it("shows those who fell before the player came as fallen, until they live again", () => {
  const map = new SharedMap();
  map.meet(role(7, 0), role(8, 20));
  expect(map.fallen).toEqual([7]);
  map.raise(7);
  expect(map.fallen).toEqual([]);
});

it("takes a boss's mark off the ground when the player falls before the skill comes", () => {
  const map = new SharedMap();
  const boss = spawn(50);
  const skill = TemplateManager.getRows("skilltemp").find(({ mtype }) => mtype === SkillType.Boss)?.id ?? 0;
  player.selectedFoe = boss;
  map.warn(boss, skill);
  // Proves that the mark was on the ground at all; otherwise the last check would pass even if it
  // had never been shown.
  expect(SkillWarningView.instance.parent).toBeTruthy();
  map.fell();
  expect(SkillWarningView.instance.parent).toBeFalsy();
});
