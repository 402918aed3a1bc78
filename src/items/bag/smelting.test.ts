/*
 * Checks which spare pieces `getCanSmeltingEquip` offers. One started app serves all cases, and
 * each case pushes novice state, rebirth grade and the whole goods list before it asks, so the
 * pushes must come first.
 */
import { equipmentId } from "@sandbox/content/core/goods/sampleGoods";
import { startTestApp } from "@tests/unit/startTestApp";
import { expect, it } from "vitest";
import { BagType } from "@/core/goods/BagType";
import { GoodsPush } from "@/core/goods/protocol";
import { PlayerPush } from "@/core/player/protocol";
import { getCanSmeltingEquip } from "./smelting";

const app = await startTestApp();
const sword = (id: number, quality: number, btype: number, tier = 1) => ({
  id,
  tid: equipmentId(2001, quality, tier),
  count: 1,
  btype,
  time: 0,
});

// `spare` holds qualities in bag order and `offered` the indexes expected back. In the first case,
// 3, 4, 4 with nothing worn, index 1 is kept because an equal later piece does not replace it,
// which leaves 0 and 2.
it.each([
  { rule: "keeps the first best of an empty part", spare: [3, 4, 4], offered: [0, 2] },
  { rule: "keeps a piece better than the worn one", worn: 3, spare: [4, 3], offered: [1] },
  { rule: "keeps the best for now besides one for a later level", spare: [3, 4, 3], tiers: [2, 1, 1], offered: [2] },
  { rule: "offers a piece no better than the worn one", worn: 4, spare: [4, 3], offered: [0, 1] },
  { rule: "spares a novice's fine pieces", worn: 6, spare: [5], novice: true, offered: [] },
  { rule: "offers them after a rebirth", worn: 6, spare: [5], novice: true, rebirth: 1, offered: [0] },
  { rule: "leaves what can be decomposed", worn: 6, spare: [6], rebirth: 27, offered: [] },
  { rule: "takes that too beyond the first series", worn: 6, spare: [6], rebirth: 28, offered: [0] },
  { rule: "leaves the finest of the second", spare: [6, 5, 5], tiers: [13, 13, 13], rebirth: 28, offered: [2] },
])("the smelting choice $rule", ({ worn, spare, tiers, novice, rebirth = 0, offered }) => {
  app.push(PlayerPush.info, { task_100230: novice ? 0 : 1 });
  app.push(PlayerPush.revolveLife, { grade: rebirth });
  // Ids are the index plus one, and the worn piece takes 99 so that it cannot collide with a spare
  // one.
  app.push(GoodsPush.all, [
    ...spare.map((quality, index) => sword(index + 1, quality, BagType.Equipment, tiers?.[index])),
    ...(worn ? [sword(99, worn, BagType.WornEquipment)] : []),
  ]);
  expect(getCanSmeltingEquip().map(({ id }) => id - 1)).toEqual(offered);
});
