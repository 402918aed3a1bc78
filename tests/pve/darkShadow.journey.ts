/*
 * Plays the dark shadow from its opening to its idle income, switching between taps in the client
 * and direct changes on the server. The changes put the player at the right grade, a weak king on
 * the throne and a camp within reach, and a reload follows where the client has to learn of them.
 * Income is then tested by skipping time and comparing the goods held before and after the claim.
 */
import { realm } from "@sandbox/server/guide/achievements";
import { throne } from "@sandbox/server/pve/darkShadow/king";
import { shadowCampsOf, shadows } from "@sandbox/server/pve/darkShadow/shadow";
import { HOUR } from "@sandbox/server/runtime";
import { residents } from "@sandbox/server/social/people/people";
import { expect, type Game, journey } from "@tests/driver";
import { shadowCamps } from "@/pve/darkShadow/areas/rules";
import { held } from "../support/steps";
import { closeRewards } from "./worldSteps";

const CAMP = 32_431;

async function openShadow(game: Game): Promise<void> {
  await game.evaluate(({ SwitchHelps }) => SwitchHelps.openFairyRoad(2));
  await game.until("DarkShadowAreaView");
}

journey(
  "a player opens the dark shadow, dethrones its king, and clears a camp that pays while he sleeps",
  async ({ game }) => {
    await game.login("veteran");
    // The grade is only set on the server, so the reload must come before the page is opened.
    await game.onServer((player) => Object.assign(realm.of(player), { grade: 6 }));
    await game.reload();
    await openShadow(game);
    await game.tap("DarkShadowAreaView > openBtn");
    await closeRewards(game);
    await game.until("DarkShadowAreaView > challengeBtn");
    await game.onServer(({ world }) => {
      // Sorted by rising power, the first resident is the weakest, which makes the king beatable.
      // The throne has to be filled before the challenge starts.
      const [weakest] = residents(world).sort((a, b) => a.progress.power - b.progress.power);
      throne.of(world).king = weakest?.id ?? 0;
    });
    await game.tap("DarkShadowAreaView > challengeBtn");
    await game.until("ShikigamiResultWinFrame > closeBtn", 120_000);
    await game.tap("ShikigamiResultWinFrame > closeBtn");
    await game.until("DarkShadowAreaView", 10_000);
    expect(await game.onServer((player) => throne.of(player.world).king === player.id)).toBe(true);

    // Written straight into the shadow's state to bring the camp fight within reach. After the
    // reload the king can't be challenged any more.
    await game.onServer((player) => Object.assign(shadows.of(player).pd, { [CAMP]: 9 }));
    await game.reload();
    await openShadow(game);
    expect(await game.sees("DarkShadowAreaView > challengeBtn")).toBe(false);
    await game.tap("area3");
    await game.tap("DarkShadowCampView > goBtn");
    await game.until("FloorWinFrame > closeBtn", 120_000);
    await game.tap("FloorWinFrame > closeBtn");
    await game.until("DarkShadowCampView > doneImg", 10_000);
    await game.tap("DarkShadowCampView > getBtn");
    await closeRewards(game);

    await game.skip(8 * HOUR);
    await game.reload();
    const tid = Number(shadowCamps()[0]?.sp6);
    const before = await held(game, tid);
    // Read before the claim, which empties the camp.
    const gathered = await game.onServer(
      (player) => shadowCamps().map((camp) => shadowCampsOf(player).getGoodsCount(camp))[0],
    );
    await openShadow(game);
    await game.tap("area3 > getBtn");
    await closeRewards(game);
    expect((await held(game, tid)) - before).toBe(gathered);
    // Without this, a camp that gathered nothing would pass the comparison above as 0 against 0.
    expect(gathered).toBeGreaterThan(0);
    expect(await game.sees("area3 > getBtn")).toBe(false);

    // The claim has just emptied the camp, so time has to pass before collecting again.
    await game.skip(HOUR);
    await game.advance(1500);
    await game.tap("DarkShadowAreaView > collectBtn");
    await closeRewards(game);
  },
);
