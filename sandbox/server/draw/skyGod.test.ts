/*
 * Plays the sky god draw through a test client, from the choice of a great prize to the mail that
 * ends the race. Both tests begin with startEdition, which moves the clock on and supplies one
 * player with progress and tokens. Each then has to choose a prize before it can draw, since a
 * draw without a choice is refused.
 */
import { DAY } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { parsePrize } from "@/draw/shared/prizes";
import { CostKind, DrawPush } from "@/draw/shared/protocol";
import { SKY_GOD_LUCK, SKY_GOD_TOKEN, SkyGodOp, SkyGodRequest } from "@/draw/skyGod/protocol";
import { skyGodChoices } from "@/draw/skyGod/rules";
import { MailPush } from "@/social/mail/protocol";
import { drawInfo } from "./shared/draws";

const FIRST_DAY = 10;
const GUARANTEED = 80;
const BIG = "mbig_1901";

async function startEdition() {
  const server = await startTestServer();
  // Nine days are added, (10 - 1) * DAY, because the first day needs no advance.
  server.advance((FIRST_DAY - 1) * DAY);
  const ann = server.login("ann");
  ann.onServer((player) => player.runGmCommand("chapter 30"));
  ann.onServer((player) => player.runGmCommand(`give ${SKY_GOD_TOKEN} 2000`));
  const draw = (count: number) =>
    ann.send(SkyGodRequest.sky, SkyGodOp.Draw, CostKind.First, count).last(DrawPush.result)?.i.map(parsePrize) ?? [];
  return { server, ann, draw };
}

it("gives the great prize that the player has chosen, and nothing that is still out of reach", async () => {
  const { ann, draw } = await startEdition();
  const [first, second, late] = skyGodChoices(1);
  expect(ann.attempt(SkyGodRequest.sky, SkyGodOp.Draw, CostKind.First, 1)).toContain("no great prize chosen");
  expect(ann.attempt(SkyGodRequest.sky, SkyGodOp.Choose, late?.id ?? 0)).toContain("not offered yet");
  ann.send(SkyGodRequest.sky, SkyGodOp.Choose, second?.id ?? 0);
  ann.onServer((player) => {
    // With 79 of 80 draws counted, the next single draw is the certain one, so the result does not
    // hang on luck.
    drawInfo(player, SKY_GOD_LUCK)[BIG] = GUARANTEED - 1;
  });
  expect(draw(1)).toMatchObject([{ tid: second?.tid }]);

  // Three hundred draws pass the guarantee of 80 several times.
  const won = new Set(Array.from({ length: 30 }, () => draw(10)).flatMap((prizes) => prizes.map(({ tid }) => tid)));
  expect(won).toContain(second?.tid);
  expect([first?.tid, late?.tid].filter((tid) => tid && won.has(tid))).toEqual([]);
});

it("pays each place of the race once", async () => {
  const { server, ann, draw } = await startEdition();
  ann.send(SkyGodRequest.sky, SkyGodOp.Choose, 1);
  for (let turn = 0; turn < 20; turn++) draw(10);
  server.advance(10 * DAY);
  const paid = ann
    .pushes(MailPush.some)
    .flat()
    .filter(({ key }) => key === "rank_reward");
  // The pattern is an array of one element, so a second reward mail would fail the test as surely
  // as a missing one.
  expect(paid).toMatchObject([{ hasannex: true }]);
});
