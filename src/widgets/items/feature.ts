/*
 * Plugs the item widgets into core at registration, so goods code can open tips through a slot
 * without importing `TipsManager`.
 */
import { defineFeature } from "@/core/features/defineFeature";
import { goodsTipSlot } from "@/core/goods/GoodsManager";
import { GoodsUtils } from "@/core/goods/GoodsUtils";
import { TipsManager } from "./TipsManager";
import { SHARD_MARK, typeMarkRules } from "./typeMarks";

export default defineFeature({
  register() {
    goodsTipSlot.fill((goods, canUse) => TipsManager.instance.show(goods, canUse));
    // Returns the shared `SHARD_MARK` object itself, because `BaseItemView` compares by identity
    // when it leaves out shard marks.
    typeMarkRules.register("shard", (goods) =>
      GoodsUtils.isShikigamiChip(goods.templateInfo) ? SHARD_MARK : undefined,
    );
  },
});
