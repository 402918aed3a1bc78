import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { InlayOp, SkillPush, SkillRequest, SkillTrack } from "@/battle/skills/protocol";
import { skills } from "./skillAccount";

it("inlays only learned skills, each once", async () => {
  const ann = (await startTestServer()).login("ann");
  const inlay = (sonType: number) => ann.send(SkillRequest.inlay, 0, sonType, InlayOp.FirstEmptySlot, SkillTrack.Book);
  expect(ann.attempt(SkillRequest.inlay, 0, 3, InlayOp.FirstEmptySlot, SkillTrack.Book)).toContain("not learned");

  ann.onServer((player) => skills.of(player).learned.push({ sonType: 3, grade: 1, star: 1 }));
  inlay(3);
  expect(inlay(3).last(SkillPush.inlaid)).toEqual([1, 3, 0, 0, 0, 0]);
});
