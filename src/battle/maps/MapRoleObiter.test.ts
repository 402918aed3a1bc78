import { startArena } from "@tests/battle/arena";
import { expect, it } from "vitest";
import type { RoleRecord } from "@/world/map/protocol";
import { UnitType } from "../records/UnitType";
import { MapRoleObiter } from "./MapRoleObiter";

await startArena();

class SharedMap extends MapRoleObiter {
  meet = (...roles: RoleRecord[]) => this.__addRoleHandler(roles);
  raise = (id: number) => this.__roleHpHandler([{ id, lefthp: 50 }]);

  get fallen(): number[] {
    return [...this._roleDict].flatMap(([id, { isDie }]) => (isDie ? id : []));
  }
}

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
