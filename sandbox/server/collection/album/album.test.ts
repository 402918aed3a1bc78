/*
 * Raises eight cards of one series by GM commands, then checks that the first stage is marked as
 * reached, that the second is refused and that the first pays out a single time.
 */
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { AlbumType, CARD_ALBUM } from "@/collection/album/albumRows";
import { albumStages } from "@/collection/album/albumStages";
import { CollectionPush, CollectionRequest } from "@/collection/album/protocol";
import { seriesPower } from "./album";

it("reaches a stage by the power of a series' cards, and pays for it once", async () => {
  const ann = (await startTestServer()).login("ann");
  const type = AlbumType.Spirits;
  const [first, second] = ann.onServer(() => albumStages(type).map(({ cap }) => cap));
  const claim = (cap = 0) => ann.attempt(CollectionRequest.claimStage, CARD_ALBUM, type, cap, 0);
  // The chapter command runs first, since no stage is marked while the feature's switch is closed.
  for (const line of ["chapter 40", ...[1, 2, 3, 4, 5, 6, 7, 8].map((card) => `shikigami ${card}`)]) {
    ann.onServer((player) => player.runGmCommand(line));
  }
  expect(ann.onServer((player) => seriesPower(player, type))).toBeGreaterThan(first ?? 0);
  expect(ann.last(CollectionPush.stages)).toMatchObject({ [CARD_ALBUM]: { [type]: { [first ?? 0]: 1 } } });

  expect(claim(second)).toContain("not reached");
  // A falsy answer means that no error came back, so the same claim can be repeated below to meet
  // the refusal.
  expect(claim(first)).toBeFalsy();
  expect(claim(first)).toContain("claimed already");
});
