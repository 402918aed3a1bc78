/*
 * Fights through the couple's trial, duels and dungeon beside a resident, and follows each fight
 * to its result and back to the couple's frame. Taps start the fights, and the pushes received
 * from the server supply the scores, lives and floors to compare. Since a fight may end either
 * way, the checks rest on sums and lower bounds more than on exact outcomes.
 */
import { expect, journey } from "@tests/driver";
import type { Game } from "@tests/driver/Game";
import { closeRewards } from "@tests/pve/worldSteps";
import { hasDot, receive } from "@tests/support/steps";
import { CopyPush, CopyState } from "@/couple/dungeon/protocol";
import { PVP_TICKET, PvpPush } from "@/couple/pvp/protocol";
import { TrialPush } from "@/couple/trial/protocol";
import { beMarried } from "./beMarried";

/**
 * The pushes come as a list, of which the newest tells the present state; an empty list gives
 * undefined.
 */
const last = <T>(list: readonly T[]): T | undefined => list.at(-1);

async function enter(game: Game): Promise<void> {
  await game.login("veteran");
  await beMarried(game);
  // Nothing here opens the couple's view: the wait relies on it coming up after the wedding.
  await game.until("CpView > partnerNameTxt", 10_000);
  await game.advance(3000);
}

/** Waits for a result, reads it and goes back to the couple's frame. */
async function closeResult(game: Game, frame: string): Promise<void> {
  await game.until(frame, 300_000);
  // The button is awaited apart from its frame, as it may appear later than the frame does.
  await game.until(`${frame} > closeBtn`, 20_000);
  await game.tap(`${frame} > closeBtn`);
  await game.until("CpFrame", 20_000);
}

journey(
  "a player married to a resident wears a boss of the trial down, claims a stage and mops up",
  async ({ game }) => {
    await enter(game);
    await game.tap("trialBtn");
    await game.tap("CpTrialItem[0] > challengeBtn");
    await game.until("NpcHpView > foibleImg", 20_000);
    await game.tap("NpcHpView > foibleImg");
    await closeResult(game, "CpTrialWinFrame");
    expect(await game.count("GodForceTips"), "what tells of a boss goes with him").toBe(0);
    const info = last(await game.pushes(TrialPush.info));
    expect(info?.score).toBeGreaterThanOrEqual(50);

    // The ranks tell of the stages too, and lead there.
    expect(await hasDot(game, "CpTrialView > rankBtn")).toBe(true);
    await game.tap("CpTrialView > rankBtn");
    await game.tap("WorldRankView > stageBtn");
    await game.tap("ClaimRow[0] > claimBtn");
    // The tap returns before the server has answered, so the claim counts once a push reports it.
    await game.until(async () => (last(await game.pushes(TrialPush.info))?.mcsr ?? 0) === 1);
    await closeRewards(game);
    await game.tap("CpTrialStagePop > closeBtn");
    await game.tap("WorldRankFrame > closeBtn");
    await game.tap("mopupBtn");
    // The sweep view is awaited first, then the same result frame that a fought battle ends in.
    await game.until("BaseSweepView");
    await game.until("CpTrialWinFrame", 20_000);
    const score = last(await game.pushes(TrialPush.info))?.score;
    // The mop-up must add to the score of the fight, which was kept in info before it began.
    expect(score).toBeGreaterThan(info?.score ?? 0);
    await game.reload();
    // Both the claimed stage and the score have to survive the reload.
    expect(last(await game.pushes(TrialPush.info))).toMatchObject({ mcsr: 1, score });
  },
);

journey("a couple duels another, and climbs the dungeon, each to its result and back", async ({ game }) => {
  await enter(game);
  await game.tap("cpPvpBtn");
  // Loot does not turn the boxes back.
  const boxes = () => game.evaluate(({ find }) => Reflect.get(find("boxList"), "scrollH"));
  // The list is scrolled to 60 by hand, so that a jump back to the top on receiving a ticket would
  // show as another number.
  await game.evaluate(({ find }) => Reflect.set(find("boxList"), "scrollH", 60));
  await receive(game, PVP_TICKET);
  await game.advance(500);
  expect(await boxes()).toBe(60);
  // Ticked in an earlier run, "auto" begins this one too.
  const setAuto = (isOn: boolean) =>
    game.evaluate(({ App }, on) => {
      // The function runs in the page, where isOn is out of scope; the value is handed over as an
      // argument.
      App.cp.isAutoPvp = on;
    }, isOn);
  await setAuto(true);
  await game.tap("enterBtn");
  await game.tap("yesBtn");
  await game.until("CpPvpRightView", 20_000);
  // Switched off once the first duel is on screen, so that the next ones start only by the taps
  // below.
  await setAuto(false);
  await game.until(async () => (await game.sees("CpPvpWinFrame")) || (await game.sees("CpPvpLoseFrame")), 120_000);
  await closeResult(game, (await game.sees("CpPvpWinFrame")) ? "CpPvpWinFrame" : "CpPvpLoseFrame");
  const { life = 0, round = 0 } = last(await game.pushes(PvpPush.info)) ?? {};
  // Holds for either outcome of one duel: a win leaves 3 lives and round 1, so 0 + 1; a loss
  // leaves 2 lives and round 0, so 1 + 0.
  expect(3 - life + round).toBe(1);
  expect(await game.sees("CpPvpView")).toBe(true);

  // Leaving a duel early costs a life. After a won first duel the loop waits for 2, 1 and 0 lives,
  // after a lost one for 1 and 0.
  for (let left = life - 1; left >= 0; left--) {
    await game.tap("CpPvpView > pvpBtn");
    await game.until("CpPvpRightView", 20_000);
    await game.evaluate(({ App }) => App.scene.enterChapter());
    await game.until(async () => last(await game.pushes(PvpPush.info))?.life === left);
    await game.until("CpPvpView", 20_000);
  }
  // With the last life gone the run is summed up, and confirming it leads back to where a new one
  // can be entered.
  await game.until("CpPvpResultPopUI");
  await game.tap("CpPvpResultPopUI > okBtn");
  await game.until("enterBtn");

  await game.tap("cpBtn");
  await game.tap("copyBtn");
  await game.tap("goBtn");
  await closeResult(game, "FloorWinFrame");
  // A push without a floor counts as 0 and so cannot raise the maximum.
  const floors = (await game.pushes(CopyPush.change)).map(({ lay = 0 }) => lay);
  expect(Math.max(...floors)).toBeGreaterThan(3);
  expect(await game.sees("CpView")).toBe(true);
});

journey("an invitation into the dungeon takes the place of no other question", async ({ game }) => {
  await enter(game);
  await game.tap("cpPvpBtn");
  await game.tap("CpPvpView > addBtn");
  // The invitation is pushed by hand while the question about spending 30 仙玉 is open. That
  // question must stay, and the invitation follows once it is declined.
  await game.onServer((player) => player.push(CopyPush.change, { res: CopyState.Invited }));
  await game.advance(1000);
  expect(await game.sees(/^花费30仙玉/)).toBe(true);
  await game.tap("noBtn");
  await game.until(/邀你同闯幻境/, 3000);
});
