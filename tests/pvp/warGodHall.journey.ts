import { hallStateOf } from "@sandbox/server/pvp/warGodHall/warGodHall";
import { expect, journey } from "@tests/driver";
import { Hall } from "@/pvp/warGodHall/protocol";

journey("a player wins a seat in the war god's hall, which pays", async ({ game }) => {
  await game.login("veteran");
  await game.openFrame("ZhanShenHallFrame");
  await game.tap("ZhanshenStepItem[4]");
  await game.tap("ZhanshenSeatItem[0] > challengeBtn");
  const results = ["ResultWinNoItemFrame", "PvPLoseFrame"];
  await game.until(async () => (await Promise.all(results.map((each) => game.sees(each)))).includes(true), 200_000);
  await game.tap("ResultWinNoItemFrame > closeBtn");
  await game.until("ZhanShenHallFrame", 30_000);
  expect((await game.onServer(hallStateOf)).places[Hall.Own]).toBe(5);

  await game.gm("clock 1");
  await game.reload();
  await game.openFrame("ZhanShenHallFrame");
  await game.tap("claimBtn");
  await game.until("RewardMotBoxFrame");
  const { places, records } = await game.onServer(hallStateOf);
  expect({ place: places[Hall.Own], item: records[Hall.Own].item }).toEqual({ place: 5, item: {} });
});
