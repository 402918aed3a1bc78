/*
 * Fits the shared Furnace to the land god by naming the kind, bag, speed-up goods, places, update
 * event and texts that are his. One instance serves the whole game, and it holds no record of its
 * own.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { BagType } from "@/core/goods/BagType";
import { Furnace } from "@/items/refining/Furnace";
import { FurnaceKind, type FurnaceRecord } from "@/items/refining/protocol";
import { LAND_GOD_PLACES, LAND_GOD_SPEED_UP } from "./protocol";

/** The land god turns offerings into gifts. */
class LandGodFurnace extends Furnace {
  readonly kind = FurnaceKind.LandGod;
  readonly bag = BagType.LandGodFurnace;
  readonly speedUp = LAND_GOD_SPEED_UP;
  readonly slots = LAND_GOD_PLACES;
  readonly updated = GEvent.LANDGOD_LIANYAO;
  readonly texts = {
    refining: "landgod3",
    takenOut: "landgod1",
    noMaterials: "landgod_none",
    speedSource: "landgod_speed_source",
    choose: "explore29",
    essence: "explore16",
  };

  /**
   * Read from App.explore at each access, so a record replaced there is seen at once and no copy
   * can go stale.
   */
  get info(): FurnaceRecord {
    return App.explore.landgodInfo;
  }

  picture = (name: string): string => `landgod_json.landgod_${name}_png`;

  claimsAll = (): boolean => false;
}

export const landGodFurnace = new LandGodFurnace();
