import { itemOf } from "@sandbox/content/advance/shared/RowBook";
import { FIRST_COMPANION_CARD } from "@sandbox/content/shikigami/roster";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { addUpgradeRow } from "@tests/shikigami/addRows";
import { expect, it } from "vitest";
import { ShikigamiPush, ShikigamiRequest, SkgmType, UseKind } from "@/shikigami/model/protocol";
import { countOf } from "../core/goods/inventory";
import { shikigami } from "./shikigami";

it("activates a card for its item, fields only what is owned, and keeps it as strong as its master", async () => {
  const ann = (await startTestServer()).login("ann");
  const gm = (line: string) => ann.onServer((player) => player.runGmCommand(line));
  expect(ann.attempt(ShikigamiRequest.use, UseKind.Normal, 1, 0)).toContain("not owned");
  expect(ann.attempt(ShikigamiRequest.star, 1)).toBeTruthy();

  gm(`give ${FIRST_COMPANION_CARD} 1`);
  expect(ann.send(ShikigamiRequest.star, 1).last(ShikigamiPush.records)).toEqual({ upstarInfo: { 1: 1 } });
  expect(ann.attempt(ShikigamiRequest.star, 1)).toBeTruthy();

  const [fox] = ann.send(ShikigamiRequest.use, UseKind.Normal, 1, 0).last(ShikigamiPush.lineUp) ?? [];
  expect(fox).toMatchObject({ i: 1, s: 1, g: 1, attr: { shikigami_atk: 20 } });
  gm("level 40");
  expect(ann.last(ShikigamiPush.lineUp)?.[0]?.attr?.atk).toBeGreaterThan(fox?.attr?.atk ?? 0);
});

it("steps a slot up at its level cap, for both items, as far as the last step", async () => {
  const ann = (await startTestServer()).login("ann");
  const items = [FIRST_COMPANION_CARD, itemOf(SkgmType.Card, 2)];
  const cost = items.map((tid) => `${tid},1`).join("|");
  addUpgradeRow(SkgmType.Step, 1, { maxgrade: 1, cost, p5: "1,1,1", p6: "0,2", p7: "0,3", p8: 1 });
  const gm = (line: string) => ann.onServer((player) => player.runGmCommand(line));
  const reach = (grade: number) =>
    ann.onServer((player) => Object.assign(shikigami.of(player).upgradeInfo, { 1: { grade, gp: 0, s: 1 } }));

  gm(`give ${items[0]} 5`);
  reach(19);
  expect(ann.attempt(ShikigamiRequest.step, 1)).toContain("shikigami_step_level");
  reach(20);
  expect(ann.attempt(ShikigamiRequest.step, 1)).toContain("public015");

  gm(`give ${items[1]} 5`);
  expect(ann.send(ShikigamiRequest.step, 1).last(ShikigamiPush.lineUp)).toMatchObject([{ i: 1, stage: 1 }]);
  expect(ann.onServer((player) => items.map((tid) => countOf(player, tid)))).toEqual([3, 2]);
  reach(40);
  expect(ann.attempt(ShikigamiRequest.step, 1)).toContain("store111");
});
