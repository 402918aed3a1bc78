/*
 * Plays the requests of a logged-in player against a test server and checks the refusals, records,
 * pushes and growth in power that follow. `startAnn` prepares the player with command lines and
 * hands out helpers that share one server, so the steps of a test build on each other and their
 * order matters. `attempt` gives the text of a refusal, or nothing when the request went through.
 */
import { itemOf } from "@sandbox/content/advance/shared/RowBook";
import { SkgmGoods } from "@sandbox/content/shikigami/supplies";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import type { RequestId } from "@/core/net/messages";
import { GradeRewardRequest } from "@/guide/gradeReward/protocol";
import { GodWarePush, GodWareRequest, GodWareType } from "@/shikigami/godware/protocol";
import { RoyalSoulOp, ShikigamiRequest, SkgmType, TreasureOp } from "@/shikigami/model/protocol";
import { ChatPush, ChatRequest } from "@/social/chat/protocol";
import { countOf } from "../core/goods/inventory";
import { powerOf } from "../core/player/power";
import { recordsChanged, shikigami, stateOf } from "./shikigami";

const FIRE = 1;
const FOX = 1;

async function startAnn(...lines: string[]) {
  const ann = (await startTestServer()).login("ann");
  const gm = (line: string) => ann.onServer((player) => player.runGmCommand(line));
  for (const line of ["unlock", ...lines]) gm(line);
  // A function, so that a check sees the record as the requests before it have left it.
  const records = () => ann.onServer((player) => shikigami.of(player));

  /** Sends a request that must make the player stronger. */
  function grow<Args extends unknown[]>(request: RequestId<Args>, ...args: Args): void {
    const before = ann.onServer(powerOf);
    expect(ann.attempt(request, ...args)).toBeFalsy();
    expect(ann.onServer(powerOf), JSON.stringify(args)).toBeGreaterThan(before);
  }
  return { ann, gm, grow, records };
}

it("keeps what a part of the royal soul was fed, and steps a skill up once all eight are ahead of it", async () => {
  const part = itemOf(SkgmType.RoyalPart, 1);
  const { ann, gm, grow, records } = await startAnn(`give ${part} 2`);
  const feed = (sonType: number) => ann.attempt(ShikigamiRequest.royalSoul, RoyalSoulOp.FeedPart, sonType);
  // The items are at hand, but the part takes none before the player has the card.
  expect(feed(1)).toContain("shikigami02");
  gm(`shikigami ${FOX}`);
  // The two items held pay for one grade each, so the third feeding finds nothing left.
  grow(ShikigamiRequest.royalSoul, RoyalSoulOp.FeedPart, 1);
  grow(ShikigamiRequest.royalSoul, RoyalSoulOp.FeedPart, 1);
  expect(feed(1)).toContain("public015");

  // The third grade takes two items, of which one is held.
  gm(`give ${part} 1`);
  expect(feed(1)).toBeFalsy();
  // The item is taken although the grade needs two: the grade stays at 2, and 1 is kept as fed.
  expect([records().royalSoulInfo.parts[1], records().fedParts.royalSoul[1]]).toEqual([2, 1]);
  gm(`give ${part} 5`);
  // With 1 already fed, the grade takes one more item, which leaves 4 of the 5 just given.
  grow(ShikigamiRequest.royalSoul, RoyalSoulOp.FeedPart, 1);
  expect(ann.onServer((player) => countOf(player, part))).toBe(4);

  expect(ann.attempt(ShikigamiRequest.royalSoul, RoyalSoulOp.RaiseSkill, 1)).toContain("shikigami111");
  ann.onServer((player) => {
    // This also puts part 1, which had reached grade 3, back to 1. With all eight at 1 the skill
    // can rise once; a second step is refused until the parts are ahead of it again.
    for (let place = 1; place <= 8; place++) shikigami.of(player).royalSoulInfo.parts[place] = 1;
    recordsChanged(player, "royalSoulInfo");
  });
  grow(ShikigamiRequest.royalSoul, RoyalSoulOp.RaiseSkill, 1);
  expect(ann.attempt(ShikigamiRequest.royalSoul, RoyalSoulOp.RaiseSkill, 1)).toContain("shikigami111");
});

it("raises an artifact's piece without its card, as far as the card's stars let it", async () => {
  const PIECE = 11;
  const { ann, gm, grow } = await startAnn(`give ${itemOf(SkgmType.Artifact, PIECE)} 60`);
  // Two steps go through without the card, and the third is refused until the card is there and
  // has the stars for it.
  grow(ShikigamiRequest.artifactStep, PIECE);
  grow(ShikigamiRequest.artifactStep, PIECE);
  expect(ann.attempt(ShikigamiRequest.artifactStep, PIECE)).toContain("shikigami146");
  gm(`shikigami ${FOX}`);
  ann.onServer((player) => {
    shikigami.of(player).upstarInfo[FOX] = 8;
    recordsChanged(player, "upstarInfo");
  });
  // Runs until the first refusal, so an item that is taken without completing a step does not end
  // it. The attempt after the loop meets the same refusal again and tells which one it was.
  while (!ann.attempt(ShikigamiRequest.artifactStep, PIECE)) {}
  expect(ann.attempt(ShikigamiRequest.artifactStep, PIECE)).toContain("shikigami41");
  expect(ann.attempt(ShikigamiRequest.artifactStep, PIECE + 1)).toContain("turnsuit_3");
});

it("activates treasures, infuses them and takes the strongest along", async () => {
  const [FURNACE, FEATHER] = [1, 7];
  const items = [FURNACE, FEATHER].map((treasure) => `give ${itemOf(SkgmType.Treasure, treasure)} 1`);
  const { ann, gm, grow, records } = await startAnn(...items, `shikigami ${FOX}`);
  const fighting = () => records().useSkgTrea.map(({ place, treasure }) => [place, treasure]);
  expect(ann.attempt(ShikigamiRequest.infuse, FURNACE)).toBeTruthy();
  const claimGift = () => ann.attempt(GradeRewardRequest.claim, null, SkgmType.Treasure, FURNACE);
  expect(claimGift()).toContain("advance_gift_taken");
  grow(ShikigamiRequest.treasureStar, FURNACE);
  // The claims run from left to right: the activated treasure's gift is given once, and the second
  // claim is refused with the same text as the one before activation.
  expect([claimGift(), claimGift()]).toEqual([undefined, expect.stringContaining("advance_gift_taken")]);
  expect(ann.attempt(ShikigamiRequest.infuse, FURNACE)).toContain("public015");
  gm(`give ${SkgmGoods.essence} 2`);
  grow(ShikigamiRequest.infuse, FURNACE);
  // Asks the server's own rules for the power, so that the item shown in the chat is held against
  // them and not against a fixed number.
  const cap = ann.onServer((player) => stateOf(player).getTreasureTotalCap(FURNACE));
  const shown = ann.send(ChatRequest.show, { mt: SkgmType.Treasure, st: FURNACE }).last(ChatPush.line)?.item;
  expect(shown).toMatchObject({ cap, p1: cap, p2: 1 });

  ann.send(ShikigamiRequest.placeTreasure, TreasureOp.Place, FURNACE, 3, FIRE);
  expect(ann.attempt(ShikigamiRequest.placeTreasure, TreasureOp.Place, FEATHER, 1, FIRE)).toContain("not owned");
  grow(ShikigamiRequest.treasureStar, FEATHER);
  expect(ann.attempt(ShikigamiRequest.placeTreasure, TreasureOp.Place, FEATHER, 4, FIRE)).toContain("closed");
  // A place holds one treasure, so the feather drives the furnace out of place 3.
  ann.send(ShikigamiRequest.placeTreasure, TreasureOp.Place, FEATHER, 3, FIRE);
  expect(fighting()).toEqual([[3, FEATHER]]);
  // Filling starts anew from place 1, so the feather does not stay in place 3.
  ann.send(ShikigamiRequest.placeTreasure, TreasureOp.Fill, null, null, FIRE);
  expect(fighting()).toEqual([
    [1, FEATHER],
    [2, FURNACE],
  ]);
  ann.send(ShikigamiRequest.placeTreasure, TreasureOp.Remove, FEATHER, null, FIRE);
  // The treasures behind a freed place do not move up.
  expect(fighting()).toEqual([[2, FURNACE]]);
});

it("wakes god wares and raises their suit, and tells the power of each", async () => {
  const SUIT = 101;
  const wares = [1, 2, 3];
  const items = wares.map((ware) => `give ${itemOf(GodWareType.Ware, ware)} 1`);
  const { ann, grow } = await startAnn(...items);
  expect(ann.attempt(GodWareRequest.suitStep, null, SUIT)).toContain("sets_needs_pieces");
  for (const ware of wares) grow(GodWareRequest.step, null, ware);
  // The push tells of the ware just raised and nothing else: a field for ware 1 or 2 would make
  // `toEqual` fail.
  expect(ann.last(GodWarePush.info)).toEqual({ star_3: 1, cap_3: expect.any(Number) });
  grow(GodWareRequest.suitStep, null, SUIT);
  expect(ann.last(GodWarePush.info)).toEqual({ grp_101: 1, cap_101: expect.any(Number) });
});
