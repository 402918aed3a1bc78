/*
 * Fires stray, spoilt and marked-up pushes at a running client and checks that honest data
 * afterwards puts everything right. One journey takes the ids that the client's socket knows, the
 * other those of a shared boss fight. Both start the barrage, let sendBadPushes shoot id by id,
 * renew the link in recover and then look for new fights in expectFight. The order matters: the
 * barrage must have begun before the first shot, and it ends only after the new link has brought
 * good data. Shuffling is seeded, so a failing run can be repeated.
 */
import { ArenaMap } from "@sandbox/content/world/maps/mapIds";
import { repeatableRandom } from "@sandbox/server/runtime/testing/controls";
import { expect, type Game, journey } from "@tests/driver";
import { SEED } from "@tests/driver/JourneySandbox";
import { screenLists } from "@tests/driver/sweep/screenLists";
import { CommonPush } from "@/core/common/protocol";
import { LinkPush, type PushFrame } from "@/core/net/wire";
import type { ScreenId } from "@/core/ui/screens/screenTypes";
import { HangupRequest } from "@/world/drops/protocol";
import { MapPush, MapRequest } from "@/world/map/protocol";
import { markedUp, mutationsOf, strayPushes } from "./messages/badPushes";
import { connect, distinctPushes, recordPushes } from "./messages/recordPushes";
import { NOT_RECORDS } from "./notRecords";
import { expectSameGoods } from "./sameAsServer";
import { report, size } from "./soak";

/** These end the game by design, whatever they carry. */
const ENDINGS: number[] = [LinkPush.replaced, LinkPush.forcedOffline, CommonPush.gameFault];
/** Each is a whole payload, and all those of the largest pushes would fill the memory. */
const MUTATIONS_OF_A_PUSH = size({ ci: 10, soak: 200 });
/**
 * With Infinity the slice keeps the whole list, so a soak opens all listed frames and ci three.
 */
const FRAMES = size({ ci: 3, soak: Infinity });
const FIGHT_MS = 20_000;

journey("bad pushes of every id do no lasting harm", async ({ game, sandbox }) => {
  journey.slow();
  const recorded = recordPushes(sandbox.current.server, SEED);
  await game.login("veteran", { hangup: true });
  // Shuffled before the cut, so that ci's few frames are not just the first ones of the list.
  const frames = shuffled(await listedFrames(game)).slice(0, FRAMES);
  // A new link collects the loot that is owed, which else would come between the two readings.
  await game.dropLink();
  await game.restoreLink();
  // This reading and the later one both follow a renewed link, which makes them comparable.
  const models = await readModels(game);
  const ids = (await game.peek(({ App }) => App.socket.pushIds)).filter((id) => !ENDINGS.includes(id));
  const real = [...recorded, ...(await heard(game))];

  // The marked-up pushes go first, so that the frames opened next are filled from models that hold
  // markup. Nothing here closes those frames before the other bad pushes arrive.
  await game.evaluate(({ barrage }) => barrage.begin());
  await fire(game, distinctPushes(real).map(markedUp));
  for (const frame of frames) await game.evaluate(({ App }, id) => void App.ui.$open(id, []), frame);
  await sendBadPushes(game, "chapter map", ids, real);
  await recover(game);

  const recovered = await readModels(game);
  // A path that has gone missing reads as undefined and so counts as wrong too.
  const wrong = Object.keys(models).filter((path) => recovered[path] !== models[path]);
  expect.soft(wrong.map((path) => `${path}: ${models[path]} → ${recovered[path]}`)).toEqual([]);
  await expectSameGoods(game);
  for (const frame of frames) {
    await game.openFrame(frame);
    const texts = await game.peek(({ barrage }) => barrage.frameTexts());
    // These are the traces that a missing number, an object put into a text, raw markup or a
    // spoilt key leaves in a label.
    expect.soft(texts.join(" "), frame).not.toMatch(/undefined|NaN|\[object|<font|__proto__|constructor/);
    await game.closeFrame(frame);
  }
  await expectFight(game);
  report({ name: "frames opened with markup, and after recovery", value: frames.length, unit: "" });
});

journey("bad pushes in a shared boss fight do no lasting harm", async ({ game, sandbox }) => {
  journey.slow();
  await game.login("veteran", { hangup: true });
  await game.evaluate(({ App }, id) => App.scene.enter(id), ArenaMap.Shared);
  // A second player on the same map, whose move and emoticon give the client something to hear
  // about others.
  const bob = connect(sandbox.current.server, "bob").send(MapRequest.enter, ArenaMap.Shared);
  bob.send(MapRequest.move, bob.id, [{ x: 400, y: 500 }]).send(MapRequest.emoticon, 1);
  // Pushes must have time to arrive before heard reads them, since they are the material for the
  // mutations.
  await game.idle(FIGHT_MS / 2);

  // These two are moved to the end, so that whatever they do to the fight cannot spoil the turns
  // of the other ids.
  const last: number[] = [MapPush.result, MapPush.forcedExit];
  const ids = [...Object.values(MapPush).filter((id) => !last.includes(id)), ...last];
  const real = await heard(game);
  await game.evaluate(({ barrage }) => barrage.begin());
  await sendBadPushes(game, "boss fight", ids, real);
  await recover(game);
  await expectFight(game);
});

/** The real pushes come last for each id, so that the next id does not meet a client that is already confused. */
async function sendBadPushes(game: Game, name: string, ids: readonly number[], real: PushFrame[]): Promise<void> {
  let cases = 0;
  for (const id of ids) {
    const honest = distinctPushes(real.filter((push) => push[0] === id));
    // The limit holds for each distinct push, not for the id: in ci, two pushes with 50 mutations
    // each give 20 cases. An id without a real push gives none, and gets only the strays.
    const mutations = honest.flatMap((push) => shuffled(mutationsOf(push)).slice(0, MUTATIONS_OF_A_PUSH));
    const bad = [...strayPushes(id), ...mutations, ...honest.map(markedUp)];
    await fire(game, [...shuffled(bad), ...honest]);
    // The honest pushes are fired as well but not counted.
    cases += bad.length;
  }
  const recordedIds = ids.filter((id) => real.some((push) => push[0] === id));
  report(
    { name: `${name}: push ids`, value: ids.length, unit: "" },
    { name: `${name}: of them with a real payload to spoil`, value: recordedIds.length, unit: "" },
    { name: `${name}: bad pushes`, value: cases, unit: "" },
  );
}

/**
 * Frames cross into the page as JSON texts, one for each push.
 */
function fire(game: Game, frames: readonly PushFrame[]): Promise<void> {
  const texts = frames.map((frame) => JSON.stringify(frame));
  return game.evaluate(({ barrage }, texts) => barrage.fire(texts), texts);
}

/** Brings the honest data again. From then on any error fails the journey. */
async function recover(game: Game): Promise<void> {
  // The three lists must be empty, but logged must not be zero: a barrage about which the client
  // logged nothing would have tested nothing.
  const { logged, stuck, obeyedMarkup, polluting } = await game.peek(({ barrage }) => barrage.findings);
  expect.soft({ stuck, obeyedMarkup, polluting }).toEqual({ stuck: [], obeyedMarkup: [], polluting: [] });
  expect.soft(await game.peek(({ barrage }) => barrage.polluted())).toEqual([]);
  expect(logged).toBeGreaterThan(0);

  // Fire ceases while the link is down, so no bad push can mix with the honest data that the new
  // link brings.
  await game.dropLink();
  await game.evaluate(({ barrage }) => barrage.ceaseFire());
  await game.restoreLink();
  await game.evaluate(({ barrage }) => barrage.end());
}

/**
 * Counts the requests that collect loot, before and after 20 seconds of play. A count of 7 must
 * become at least 8, so a fight that stands still fails.
 */
async function expectFight(game: Game): Promise<void> {
  const packsSlain = async () => (await game.requests(HangupRequest.collect)).length;
  const before = await packsSlain();
  await game.idle(FIGHT_MS);
  expect(await packsSlain(), "the packs slain").toBeGreaterThan(before);
}

/** The game's frames that the sweep opens by their id alone. */
async function listedFrames(game: Game): Promise<ScreenId[]> {
  const screens = (await screenLists()).flatMap(({ list }) => Object.values(list.screens));
  // Whatever does not qualify turns into an empty array, which flatMap drops. An entry with an
  // open step is left out, as its id alone is not enough.
  const ids = screens.flatMap((it) => (typeof it === "object" && "frame" in it && !it.open && it.frame) || []);
  // Registration is known only inside the page, so the filter runs there. The Set keeps a frame
  // that several lists name from being opened twice.
  return game.evaluate(({ App }, ids) => ids.filter((id) => App.ui.isRegistered(id)), [...new Set(ids)]);
}

function heard(game: Game): Promise<PushFrame[]> {
  return game.peek(({ barrage }) => barrage.heard());
}

function readModels(game: Game) {
  return game.evaluate(({ modelFacts }, skipped) => modelFacts(skipped), NOT_RECORDS);
}

/**
 * Gives each item a random number first and sorts by it, because a comparison that drew afresh
 * each time would contradict itself. The input stays as it was. The seed depends on the length, so
 * lists of equal length are rearranged in the same way.
 */
function shuffled<T>(items: readonly T[]): T[] {
  const random = repeatableRandom(SEED + items.length);
  const drawn = items.map((item) => ({ item, order: random() }));
  return drawn.sort((a, b) => a.order - b.order).map(({ item }) => item);
}
