import { portraits } from "@sandbox/server/role/portraits";
import { expect, journey } from "@tests/driver";
import { UIConst } from "@/core/ui/UIConst";
import { PortraitPart } from "@/role/personalize/protocol";

const PANDA = { sonType: 3, token: 300130903 };

journey("a head is activated, raised and used from the settings", async ({ game }) => {
  await game.login("ann", { seed: (player) => player.runGmCommand(`give ${PANDA.token} 2`) });
  await game.openFrame(UIConst.GAMESET);
  await game.tap("GameSetFrame > headBtn");
  await game.tap("激活");
  await game.advance(600);
  await game.tap("升级");
  await game.tap("useBtn");
  expect(await game.onServer((player) => portraits.of(player)[PortraitPart.Head][PANDA.sonType])).toBe(2);

  await game.reload();
  await game.tap("roleBtn");
  await game.tap("RoleFrame > headBtn");
  await game.until("竹林隐士 Lv.2");
  expect(await game.evaluate(({ App }) => App.playerVo.currentHead)).toBe(PANDA.sonType);
});
