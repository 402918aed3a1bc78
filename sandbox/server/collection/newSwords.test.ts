/*
 * Tests the swords from forging to fighting and feeding, each time on a fresh server. start picks
 * the first two swords from the rows and lists the parts of the first, and itemOf finds the item
 * that pays for a part. The first test forges its sword by requests, while the other two write
 * ownership straight into the record to get to their own subject.
 */
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { costOf, numbersOf, rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import { NewSwordPush, NewSwordRequest, SwordType } from "@/collection/newSword/protocol";
import { ACTIVATION } from "@/social/chat/ChatVO";
import { ChatPush } from "@/social/chat/protocol";
import { countOf } from "../core/goods/inventory";
import { powerOf } from "../core/player/power";
import { swordsOf } from "./newSwords";

const start = async () => {
  const ann = (await startTestServer()).login("ann");
  const gm = (line: string) => ann.onServer((player) => player.runGmCommand(line));
  const [first, second] = ann.onServer(() => rowsOf(SwordType.Star).map(({ sonType }) => sonType));
  if (!first || !second) throw new Error("no swords");
  // The parts of a sword are the numbers in its row's p5.
  const parts = ann.onServer(() => numbersOf(rowOf(SwordType.Star, first)?.p5));
  const itemOf = (part: number) => ann.onServer(() => costOf(rowOf(SwordType.StarPart, part) ?? never()).tid);
  return { ann, gm, first, second, parts, itemOf };
};

/**
 * The return type never lets a missing row be ruled out inside an expression, so costOf gets a row
 * that is not undefined.
 */
function never(): never {
  throw new Error("no such row");
}

it("forges a sword once all its parts are there, and lets it take a place in the fight", async () => {
  const { ann, gm, first, second, parts, itemOf } = await start();
  expect(ann.attempt(NewSwordRequest.upStar, null, first)).toContain("switch_locked");
  gm("chapter 51");
  for (const part of parts) gm(`give ${itemOf(part)} 1`);
  // The item for this part is in the inventory, so the refusal comes from the part not belonging
  // to the second sword.
  expect(ann.attempt(NewSwordRequest.partStar, null, second, parts[0] ?? 0)).toContain("no part");
  // One part is held back, so that forging fails for a missing piece and the sword cannot yet take
  // a place.
  for (const part of parts.slice(1)) ann.send(NewSwordRequest.partStar, null, first, part);
  expect(ann.attempt(NewSwordRequest.upStar, null, first)).toContain("sets_needs_pieces");
  expect(ann.attempt(NewSwordRequest.swordFight, null, 1, first)).toContain("ns_12");

  ann.send(NewSwordRequest.partStar, null, first, parts[0] ?? 0);
  // Measured after the last part is in, so that the gain below comes from the forging alone.
  const before = ann.onServer(powerOf);
  expect(ann.send(NewSwordRequest.upStar, null, first).last(NewSwordPush.stars)).toEqual({ sword: { [first]: 1 } });
  expect(ann.onServer(powerOf)).toBeGreaterThan(before);
  expect(ann.last(ChatPush.line)?.item).toMatchObject({ op: ACTIVATION, mt: SwordType.Star, st: first });

  // The sword is owned by now, so only the locked second place can be the reason.
  expect(ann.attempt(NewSwordRequest.swordFight, null, 2, first)).toContain("ns_position_locked");
  expect(ann.send(NewSwordRequest.swordFight, null, 1, first).last(NewSwordPush.stars)).toEqual({
    fight: { 1: first },
  });
});

it("changes the places of two swords, and lists the last place to VIPs alone", async () => {
  const { ann, first, second } = await start();
  ann.onServer((player) => player.runGmCommand("unlock"));
  const listed = () =>
    ann.onServer((player) =>
      swordsOf(player)
        .positions()
        .map(({ sonType }) => sonType),
    );
  ann.onServer((player) => {
    const { starInfo } = swordsOf(player);
    // Puts both swords into the fight without forging them, replacing whatever the record held.
    Object.assign(starInfo, { sword: { [first]: 1, [second]: 1 }, fight: { 1: first, 2: second } });
  });
  // The second sword moves into a place that is taken, so the first goes to the place it leaves: 1
  // and 2 change over, and neither sword drops out of the fight.
  ann.send(NewSwordRequest.swordFight, null, 1, second);
  expect(ann.onServer((player) => swordsOf(player).starInfo.fight)).toEqual({ 1: second, 2: first });
  // The player was given no VIP standing, so the list ends at place 4.
  expect(listed()).toEqual([1, 2, 3, 4]);
});

it("takes no more food than the top grade has room for", async () => {
  const { ann, gm, first } = await start();
  gm("unlock");
  const food = ann.onServer(() => numbersOf(rowOf(SwordType.Up, first)?.cost).at(-1) ?? 0);
  gm(`give ${food} 90000`);
  // The sword is not owned yet, so it cannot be fed, though the food is there.
  expect(ann.attempt(NewSwordRequest.upGrade, null, first, 0, food, 5)).toContain("ns_12");
  ann.onServer((player) => {
    swordsOf(player).starInfo.sword[first] = 1;
  });
  ann.send(NewSwordRequest.upGrade, null, first, 0, food, 90000);
  const { grade, left } = ann.onServer((player) => ({
    grade: swordsOf(player).getUpBySub(first),
    left: countOf(player, food),
  }));
  expect(grade).toBe(40);
  // The request offers all 90000, yet fewer than 10000 are taken to reach grade 40.
  expect(left).toBeGreaterThan(80000);
  // Food is left, so this refusal comes from the grade being at its top.
  expect(ann.attempt(NewSwordRequest.upGrade, null, first, 0, food, 1)).toContain("public014");
});
