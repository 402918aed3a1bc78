import { FIRST_COMPANION_CARD } from "@sandbox/content/shikigami/roster";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { ShikigamiPush, ShikigamiRequest, UseKind } from "@/shikigami/model/protocol";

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
