/*
 * Plays the band's expedition through two clients in one band: fighting, drawing rewards, the
 * change of season, the help of residents and the forced end of a fight. The steps build on each
 * other, so their order matters. Where play would take too long, the test writes to the band's
 * climb or calls the feature's hook directly.
 */
import { BAND_CHAPTER } from "@sandbox/content/warband/chapters";
import { found, type Player, SECOND } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { MailPush } from "@/social/mail/protocol";
import { SWEEPS_FROM } from "@/warband/expedition/rules";
import { BandPush, BandRequest, ExpeditionOp } from "@/warband/model/protocol";
import { ExitReason, MapPush, MapRequest } from "@/world/map/protocol";
import { updateProfile } from "../core/player/profile";
import { residents } from "../social/people/people";
import { bandOf, createBand } from "./bands";
import expedition, { advanceWith, climbs } from "./expedition";
import { admit, part, settle } from "./membership";

/**
 * The map of the first chapter, which a member must be on to be let in.
 */
const FIRST_CHAPTER = 32_101;

it("passes a layer once that two have fought for, and lets each draw at his own pace", async () => {
  const server = await startTestServer();
  const [ann, bob] = [server.login("ann"), server.login("bob")];
  for (const client of [ann, bob]) client.onServer((player) => updateProfile(player, { chapter: BAND_CHAPTER }));
  ann.onServer((player) => settle(createBand(player.world, "新队", player), player));
  const bandOfAnn = ({ world }: Player) => found(bandOf(world.player(ann.id)), "no band");
  bob.onServer((player) => admit(bandOfAnn(player), player));

  // Both enter before either strikes, so both are admitted to layer 1. If Bob entered after Ann's
  // victory, he would fight for layer 2.
  for (const client of [ann, bob]) client.send(MapRequest.enter, FIRST_CHAPTER);
  // What they could do in a whole fight goes by the time from the first blow.
  server.advance(40 * SECOND);
  for (const client of [ann, bob]) {
    const [boss] = client.last(MapPush.nodes) ?? [];
    // One blow far above the boss's life ends the fight at once.
    client.send(MapRequest.attack, 0, 0, [{ u: client.id, l: [{ id: boss?.id ?? 0, v: 1e12 }] }]);
    // The second victory leaves `ep` at 1, since the layer is already passed, but each of the two
    // has paid with a challenge of his own.
    expect(client.last(BandPush.expedition)).toMatchObject({ ep: 1, ecc: 3 });
    expect(client.last(BandPush.expedition)?.per).toBeGreaterThan(SWEEPS_FROM);
  }
  // A single passed layer doesn't fill a page, so nothing can be drawn yet.
  expect(ann.attempt(BandRequest.expedition, ExpeditionOp.Claim, 1)).toContain("not so many");

  ann.onServer((player) => {
    // Writes the progress directly in place of nine more victories.
    climbs.of(player.world, bandOfAnn(player)).passed[1] = 10;
  });
  // Two pages of five make the ten layers of the chapter, and the second one moves Ann on to
  // chapter 2.
  for (const count of [5, 5]) ann.send(BandRequest.expedition, ExpeditionOp.Claim, count);
  expect(ann.last(BandPush.expedition)).toMatchObject({ chapter: 2, ep: 0, el: 0 });
  // Bob has drawn nothing, so he is still in chapter 1 although the band has passed all of it.
  expect(bob.send(BandRequest.expedition, ExpeditionOp.Refresh).last(BandPush.expedition)).toMatchObject({
    chapter: 1,
    ep: 10,
    el: 0,
  });

  // The next season begins the road anew, and brings what Bob has not drawn.
  ann.inbox.length = bob.inbox.length = 0;
  server.inWorld((world) => expedition.onWorldNewDay?.(world));
  const lettersTo = (client: typeof ann) => client.pushes(MailPush.some).flat();
  expect(lettersTo(bob).filter(({ key }) => key === "band_expedition")).toHaveLength(1);
  // Ann has drawn all ten layers, so nothing is owed to her and no letter comes.
  expect(lettersTo(ann).filter(({ key }) => key === "band_expedition")).toHaveLength(0);
  expect(ann.send(BandRequest.expedition, ExpeditionOp.Refresh).last(BandPush.expedition)).toMatchObject({
    chapter: 1,
    ep: 0,
    el: 0,
  });

  // Residents who are strong enough do their share.
  ann.onServer((player) => {
    const [weakest, strongest] = [0, -1].map((place) =>
      residents(player.world)
        .sort((a, b) => a.progress.chapter - b.progress.chapter)
        .at(place),
    );
    // The weakest goes first and must fail. If both passed, `ep` would be 2 below, and if neither
    // did, 0.
    for (const resident of [weakest, strongest]) if (resident) advanceWith(resident, bandOfAnn(player));
  });
  expect(ann.last(BandPush.expedition)).toMatchObject({ chapter: 1, ep: 1 });

  // A fight ends with its season, and with the player's part in the band.
  const endings = [
    () => server.inWorld((world) => expedition.onWorldNewDay?.(world)),
    () => bob.onServer((player) => part(bandOfAnn(player), player)),
  ];
  for (const end of endings) {
    // Without this, the second round could find the forced exit of the first.
    bob.inbox.length = 0;
    bob.send(MapRequest.enter, FIRST_CHAPTER);
    end();
    expect(bob.last(MapPush.forcedExit)).toEqual({ t: ExitReason.WarBand });
  }
});
