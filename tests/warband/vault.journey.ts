import { expect, journey } from "@tests/driver";
import { UIConst } from "@/core/ui/UIConst";
import { foundBand } from "./bandSteps";

journey("the vault's cards stay when there is no token for another draw", async ({ game }) => {
  await game.login("veteran");
  // Whoever joins a band signs in, and that brings tokens for one draw.
  await foundBand(game);
  await game.openFrame(UIConst.BATTLE_TEAM_DRAW);
  await game.tap("oneBtn > drawBtn");
  await game.until("再来1次");
  await game.tap("nextBtn");
  await game.until("OutputAlert");
  expect(await game.count("LotterySkgmEffView")).toBe(1);
});
