/*
 * Pairs red dot checks with the events after which they should run again: one for goods that can
 * be opened, one for smelting. The checks read the live player state and keep nothing themselves.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { BagType } from "@/core/goods/BagType";
import { anyDot, type RedDot } from "@/core/redpoint/RedDot";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { campPetDot } from "@/pve/camps/openCampPet";
import { canBeOpened } from "./bagSections";
import { SMELT_PACK, SMELT_TARGETS } from "./rules";
import { getCanSmeltingEquip } from "./smelting";

export const goodsTabDot: RedDot = {
  check: () => App.goods.getGoodsListByBagType(BagType.Props).some(canBeOpened),
  events: [GEvent.GOODS_UPDATE],
};

export const smeltingTabDot = anyDot(
  {
    // A full equipment bag alone lights nothing: when no piece is offered, only the target packs
    // can still make this check true.
    check: () =>
      (App.player.isEquipBagFull() && getCanSmeltingEquip().length > 0) ||
      RedPointUtils.checkModelTargetRed(SMELT_TARGETS),
    events: [GEvent.GOODS_UPDATE, GEvent.GOODPACKAGE_UPDATE, GEvent.POINT_CHANGE, GEvent.SMELT_GOODS_CHANGE],
  },
  campPetDot(SMELT_PACK),
);
