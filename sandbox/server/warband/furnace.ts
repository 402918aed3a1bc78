/*
 * Sets up the furnace that belongs to the beast by handing its kind, bag, speed-up and slots to
 * the shared furnace code. That code supplies both the furnace and the server feature exported
 * here.
 */
import { defineServerFeature } from "@sandbox/server/runtime";
import { BagType } from "@/core/goods/BagType";
import { FurnaceKind } from "@/items/refining/protocol";
import { RefiningPrivilege } from "@/items/refining/rules";
import { BEAST_SPEED_UP } from "@/warband/beast/rules";
import { BandSwitch } from "@/warband/model/rules";
import { ensureOpen } from "../core/switches";
import { defineFurnace } from "../items/furnaces";
import { ensureBand } from "./bands";

const beast = defineFurnace({
  kind: FurnaceKind.Eudemon,
  name: "beastFurnace",
  bag: BagType.EudemonFurnace,
  speedUp: BEAST_SPEED_UP,
  slots: RefiningPrivilege.BeastSlots,
  // A closed switch is reported before a missing band.
  ensureUsable(player) {
    ensureOpen(player, BandSwitch.Beast);
    ensureBand(player);
  },
});

/** What each member has in the beast's furnace. */
export const { furnace: beastFurnace } = beast;

export default defineServerFeature(beast.feature);
