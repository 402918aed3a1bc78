/*
 * Walks a logged-in player through chains of screens and checks what lies behind each one once it
 * is closed. The steps compare the id of the frame the client reports as open, read anew after
 * every close. Where one frame serves several purposes, the texts of its page are compared too,
 * since the id alone would not show that the content had changed.
 */
import { expect, journey } from "@tests/driver";
import type { Game } from "@tests/driver/Game";
import { UIConst } from "@/core/ui/UIConst";
import { RankType } from "@/social/ranks/RankType";

const FROM_ROLE = ["pinionBtn", "petBtn", "suitBtn", "runeBtn", "petCardBtn", "fireBtn"];

/**
 * Gives undefined when no frame is open, which the journeys read as being back in the bare game.
 */
const openScreen = (game: Game) => game.evaluate(({ App }) => App.ui.getExistUIFrame()?.id);

/**
 * The selector is built from the frame open at that moment, so a caller need not know which one it
 * is closing.
 */
async function close(game: Game): Promise<string | undefined> {
  await game.tap(`${await openScreen(game)} > closeBtn`);
  return openScreen(game);
}

journey("closing a screen leads back, tab by tab, to where the player came from", async ({ game }) => {
  await game.login("veteran");
  await game.tap("roleBtn");
  for (const entry of FROM_ROLE) {
    await game.tap(entry);
    // Closing before the new frame has replaced RoleFrame would shut RoleFrame itself.
    await game.until(async () => (await openScreen(game)) !== "RoleFrame");
    expect(await close(game), entry).toBe("RoleFrame");
  }

  for (const target of ["runeBtn", "godBtn", "resolveBtn"]) await game.tap(target);
  await game.until("SmeltingAnalysisView");
  await close(game);
  await game.until("GodSuitEquipView");
  // The closes run one after the other, as the first await settles before the second starts:
  // RoleFrame first, then nothing.
  expect([await close(game), await close(game)]).toEqual(["RoleFrame", undefined]);
});

journey("the way back leads to what a screen was opened for, where it serves many things", async ({ game }) => {
  await game.login("veteran");
  const rank = () => game.evaluate(({ SwitchHelps }, list) => SwitchHelps.openWorldRank([list]), RankType.arena_week);
  const screens: [id: string, page: string, open: () => Promise<void>][] = [
    ["TrumpRewardFrame", "TrumpRewardView", () => game.openFrame("TrumpRewardFrame", 1)],
    ["WorldRankFrame", "WorldRankView > Scroller", rank],
    [UIConst.PRIVILEGE_CARD, "PrivilegeCardView", () => game.openFrame(UIConst.PRIVILEGE_CARD, 1)],
  ];
  for (const [id, page, open] of screens) {
    await open();
    await game.until(page);
    // The same second passes before both readings, so that texts which settle late do not differ
    // between them.
    await game.advance(1000);
    const texts = await game.texts(page);
    await game.openFrame(UIConst.BAG);
    expect(await close(game)).toBe(id);
    await game.until(page);
    await game.advance(1000);
    expect(await game.texts(page)).toEqual(texts);
  }
});

journey("a second tap on a close button does not reach the bag beneath it", async ({ game }) => {
  await game.login("veteran");
  await game.tap("roleBtn");
  const { x, y } = await game.pagePoint("RoleFrame > closeBtn");
  // Both clicks go to a point measured beforehand, because the button is gone after the first and
  // could not be looked up again.
  await game.page.mouse.dblclick(x, y);
  await game.advance(1000);
  expect(await openScreen(game)).toBeUndefined();

  // An ordinary tap must still open the bag, so the second click may not leave it blocked.
  await game.tap("bagBtn");
  expect(await openScreen(game)).toBe("BagFrame");
});
