import { expect, journey } from "@tests/driver";
import type { Game } from "@tests/driver/Game";

const FROM_ROLE = ["pinionBtn", "petBtn", "suitBtn", "runeBtn", "petCardBtn", "fireBtn"];

const openScreen = (game: Game) => game.evaluate(({ App }) => App.ui.getExistUIFrame()?.id);

async function close(game: Game): Promise<string | undefined> {
  await game.tap(`${await openScreen(game)} > closeBtn`);
  return openScreen(game);
}

journey("closing a screen leads back, tab by tab, to where the player came from", async ({ game }) => {
  await game.login("veteran");
  await game.tap("roleBtn");
  for (const entry of FROM_ROLE) {
    await game.tap(entry);
    await game.until(async () => (await openScreen(game)) !== "RoleFrame");
    expect(await close(game), entry).toBe("RoleFrame");
  }

  for (const target of ["runeBtn", "godBtn", "resolveBtn"]) await game.tap(target);
  await game.until("SmeltingAnalysisView");
  await close(game);
  await game.until("GodSuitEquipView");
  expect([await close(game), await close(game)]).toEqual(["RoleFrame", undefined]);
});

journey("a second tap on a close button does not reach the bag beneath it", async ({ game }) => {
  await game.login("veteran");
  await game.tap("roleBtn");
  const { x, y } = await game.pagePoint("RoleFrame > closeBtn");
  await game.page.mouse.dblclick(x, y);
  await game.advance(1000);
  expect(await openScreen(game)).toBeUndefined();

  await game.tap("bagBtn");
  expect(await openScreen(game)).toBe("BagFrame");
});
