/*
 * Describes the beast's furnace to the shared `Furnace` logic: its kind, bag, slots, event and
 * texts. The one instance is shared, and the red points query it as well.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { BagType } from "@/core/goods/BagType";
import { Furnace } from "@/items/refining/Furnace";
import { FurnaceKind, type FurnaceRecord } from "@/items/refining/protocol";
import { RefiningPrivilege } from "@/items/refining/rules";
import { BEAST_SPEED_UP } from "./rules";

/** The furnace that the beast keeps warm for each member. */
class BeastFurnace extends Furnace {
  readonly kind = FurnaceKind.Eudemon;
  readonly bag = BagType.EudemonFurnace;
  readonly speedUp = BEAST_SPEED_UP;
  readonly slots = RefiningPrivilege.BeastSlots;
  readonly updated = GEvent.BT_EUDEMON_REFINING;
  readonly texts = {
    refining: "landgod3",
    takenOut: "landgod1",
    choose: "explore29",
    noMaterials: "band_furnace_none",
    speedSource: "band_furnace_speed_source",
  };

  /**
   * Read from `App.bt` on each access, so the instance can be created at import time and never
   * holds an outdated record.
   */
  get info(): FurnaceRecord {
    return App.bt.refiningInfo;
  }

  picture = (name: string): string => `battleteam_json.furnace_${name}_png`;

  claimsAll = (): boolean => true;
}

export const beastFurnace = new BeastFurnace();
