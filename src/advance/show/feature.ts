/*
 * Registers the popups that present cards, and decides which goods open a card tip. Views are
 * imported here as types only and loaded by dynamic import, so their code stays out of the start
 * of the program. The two tip routes share `isCard` and split on how the tip was reached.
 */
import { ownerOf } from "@/advance/shared/growthOwners";
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { defineFeature } from "@/core/features/defineFeature";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { FOUND_BY_OTHERS, tipRoutes } from "@/widgets/items/TipsManager";
import type { BaseTrumpShow } from "./views/BaseTrumpShow";
import type { GoodsAwardAvatarFrame } from "./views/GoodsAwardAvatarFrame";
import type { GoodsWeaponSoulFrame } from "./views/GoodsWeaponSoulFrame";
import type { GoodsCardTipsFrame } from "./views/tip/GoodsCardTipsFrame";
import type { GoodsCardTipsSystemFrame } from "./views/tip/GoodsCardTipsSystemFrame";

/**
 * Ties each popup name to its view's type; the names have to match the keys of `popups` below.
 */
declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    GoodsAwardAvatarFrame: GoodsAwardAvatarFrame;
    GoodsWeaponSoulFrame: GoodsWeaponSoulFrame;
    BaseTrumpShow: BaseTrumpShow;
    GoodsCardTipsFrame: GoodsCardTipsFrame;
    GoodsCardTipsSystemFrame: GoodsCardTipsSystemFrame;
  }
}

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** The show of a nine-fairy sword has closed, so their screen may move on to the next. */
    NINEFAIRYSWORD_SELRIGHT: [];
  }
}

/**
 * Goods stand for a card only if they have a `p7`, their system has stars and an upgrade row
 * exists for them. Missing template data counts as 0 and so fails at `p7`.
 */
function isCard({ templateInfo }: GoodsInfo): boolean {
  const { p7, masttype = 0, sontype = 0 } = templateInfo ?? {};
  return Boolean(p7 && ownerOf(masttype).star && rowOf(masttype, sontype));
}

export default defineFeature({
  popups: {
    GoodsAwardAvatarFrame: () => import("./views/GoodsAwardAvatarFrame"),
    GoodsWeaponSoulFrame: () => import("./views/GoodsWeaponSoulFrame"),
    BaseTrumpShow: () => import("./views/BaseTrumpShow"),
    GoodsCardTipsFrame: () => import("./views/tip/GoodsCardTipsFrame"),
    GoodsCardTipsSystemFrame: () => import("./views/tip/GoodsCardTipsSystemFrame"),
  },
  register() {
    tipRoutes.register("GoodsCardTipsFrame", {
      // This condition and the one below exclude each other, so a card goods is served by exactly
      // one of the two frames.
      serves: (goods, _canUse, tipType) => isCard(goods) && tipType !== FOUND_BY_OTHERS,
    });
    tipRoutes.register("GoodsCardTipsSystemFrame", {
      serves: (goods, _canUse, tipType) => isCard(goods) && tipType === FOUND_BY_OTHERS,
    });
  },
});
