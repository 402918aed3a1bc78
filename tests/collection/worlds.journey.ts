/*
 * Wakes the first world and raises its sword, a skill and its refining, then looks for its strike
 * in the fight. Grades are read on the server after each part. Near the end the state is set just
 * short of a step, so that one tap shows the transition.
 */
import { worldsOf } from "@sandbox/server/collection/worlds";
import { DamageCode } from "@/battle/records/DamageCode";
import { CollectionSecRequest } from "@/collection/worlds/protocol";
import { tracksOf, WORLDS } from "@/collection/worlds/worlds";
import { UIConst } from "@/core/ui/UIConst";
import { expect, journey } from "../driver";

const FIGHT_MS = 40_000;
const NEARLY_A_STEP = 9;

journey("a world wakes, grows in all its parts, and its skill strikes in the fight", async ({ game }) => {
  await game.login("veteran", { hangup: true });
  // Yields undefined if there are no worlds, which the next line turns into a plain error.
  const tracks = await game.onServer(() => WORLDS.map(tracksOf)[0]);
  if (!tracks) throw new Error("no world");
  // Most tracks here are asked about their first son, hence the default; the skill needs its own
  // number.
  const grade = (masType: number, sonType = 1) =>
    game.onServer((player) => worldsOf(player).getGradeByMasAndSonType(masType, sonType));

  // The second world still waits for its first card, whichever way leads there.
  await game.evaluate(({ SwitchHelps }) => SwitchHelps.openCollectionSec(1));
  expect(await game.sees("CollectionSecFrame")).toBe(false);

  await game.openFrame(UIConst.COLLECTION);
  await game.tap("CollectionItem[0] > upBtn");
  await game.tap("activeBtn");
  await game.advance(3000);
  await game.tap("CardAndSkillActivityFarme");
  await game.tap("CollectionSecPopUI > closeBtn");
  expect(await grade(tracks.world)).toBe(1);

  // A sword waits for all of its points.
  await game.tap("cts_2");
  for (const point of [0, 1, 2, 3, 4]) {
    await game.tap(`CollectionSSPointItem[${point}]`);
    await game.tap("WorldTrackTip > upStepBtn");
    await game.tap("WorldTrackTip > closeBtn");
    // After points 0 to 3 the server must still refuse to raise the sword. The fifth point
    // completes the set, so the check is left out there.
    if (point < 4) expect(await game.onServer((player) => worldsOf(player).raiseVerdict(tracks.sword).ok)).toBe(false);
  }
  await game.tap("CollectionSSwordPopUI > skillBtn");
  await game.tap("WorldTrackTip > upStepBtn");
  await game.tap("WorldTrackTip > closeBtn");
  await game.tap("CollectionSSwordPopUI > closeBtn");
  expect(await grade(tracks.sword)).toBe(1);

  await game.tap("cts_3");
  // Item 3 is the fourth skill, which the grade below asks for as son 4.
  await game.tap("CollectionSecSkillLeftItem[3]");
  await game.tap("CollectionSecSkillPopUI > upBtn");
  await game.tap("CollectionSecSkillPopUI > attrBtn");
  await game.tap("AttributBaseFrame > closeBtn");
  await game.tap("CollectionSecSkillPopUI > closeBtn");
  expect(await grade(tracks.skills, 4)).toBe(1);

  // The tenth refining takes the world a step further.
  await game.onServer((player) => worldsOf(player).merge({ [tracks.refine]: { 1: NEARLY_A_STEP } }));
  await game.reload();
  expect(await game.evaluate(({ App }, type) => App.collectionSec.getSkillCap(type, 4), tracks.skills)).toBeGreaterThan(
    0,
  );
  await game.openFrame(UIConst.COLLECTION_SEC, 0);
  await game.tap("collection14");
  await game.tap("CollectionSSUpPopUI > upBtn");
  await game.tap("CollectionSecSkillTipPopUI > okBtn");
  expect(await grade(tracks.world)).toBe(2);
  // A single refining is requested, for son 1; the world's step comes with it.
  expect(await game.requests(CollectionSecRequest.spirits)).toEqual([[tracks.refine, 1]]);

  // Frames are closed and the watch is started before the clock runs, so the strikes of these 40
  // seconds are recorded.
  await game.evaluate(({ App, skillHits }) => {
    App.ui.closeAll();
    skillHits.watch();
  });
  await game.advance(FIGHT_MS);
  // Spread into an array, since the result has to cross from the page to the test.
  expect(await game.evaluate(({ skillHits }) => [...skillHits.kinds])).toContain(DamageCode.GodSlay);
});
