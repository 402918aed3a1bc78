/*
 * Checks that the dot of the compose tab lights only for a piece that can be made and would be
 * worn. Each case pushes gold, one held stack and perhaps a worn piece.
 */
import { equipmentId } from "@sandbox/content/core/goods/sampleGoods";
import { startTestApp } from "@tests/unit/startTestApp";
import { expect, it } from "vitest";
import { App } from "@/core/App";
import { BagType } from "@/core/goods/BagType";
import { GoodsPush } from "@/core/goods/protocol";
import { PlayerPush } from "@/core/player/protocol";
import { SmeltGoods } from "../bag/rules";
import { ComposeManager } from "./ComposeManager";
import { checkComposeRedPoint } from "./checkComposeRedPoint";

const app = await startTestApp();
const [SWORD, ORANGE, RED] = [2001, 5, 6];

// The first two rows hold the same 99 swords, so only the worn red one can put the dot out.
it.each([
  { rule: "calls for a piece to wear", held: equipmentId(SWORD, ORANGE, 1), dot: true },
  { rule: "stays dark for one no better than the worn", held: equipmentId(SWORD, ORANGE, 1), worn: RED, dot: false },
  { rule: "stays dark for sundries, which essence always pays for", held: SmeltGoods.essence, dot: false },
])("the dot of the compose tab $rule", ({ held, worn, dot }) => {
  Object.assign(App, { compose: ComposeManager.instance }).compose.analyzeTemp();
  // The bag number doubles as the id, which stays unique because a case puts at most one stack in
  // a bag.
  const stack = (tid: number, btype: number) => ({ id: btype, tid, count: 99, btype, time: 0 });
  app.push(PlayerPush.info, { gold: 1_000_000 });
  app.push(GoodsPush.all, [
    stack(held, held === SmeltGoods.essence ? BagType.Materials : BagType.Equipment),
    ...(worn ? [stack(equipmentId(SWORD, worn, 1), BagType.WornEquipment)] : []),
  ]);
  expect(checkComposeRedPoint()).toBe(dot);
});
