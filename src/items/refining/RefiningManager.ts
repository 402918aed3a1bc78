/*
 * Supplies the fixed facts of the role's furnace and holds its record, while Furnace does the
 * reckoning on them. The message proxy writes server data through the info setter. The setter
 * announces nothing, so REFINING_UPDATE has to be dispatched after it.
 */
import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import { GEvent } from "@/core/events/GEvent";
import { BagType } from "@/core/goods/BagType";
import { ObjectUtil } from "@/core/utils/ObjectUtil";
import { singleton } from "@/core/utils/singleton";
import { Furnace } from "./Furnace";
import { FurnaceKind, type FurnaceRecord, RefiningGoods } from "./protocol";
import { refiningPicture } from "./refiningArt";
import { claimAllRow, RefiningPrivilege } from "./rules";

/** The role's own furnace (`App.refin`). */
export class RefiningManager extends Furnace {
  override readonly asksToSpeedUp = false;
  readonly kind = FurnaceKind.Role;
  readonly bag = BagType.RoleFurnace;
  readonly speedUp = RefiningGoods.speedUp;
  readonly slots = RefiningPrivilege.Slots;
  readonly updated = GEvent.REFINING_UPDATE;
  readonly texts = {
    refining: "refining_100",
    takenOut: "refining_35",
    choose: "refining_choose",
    noMaterials: "refining_none",
    speedSource: "refining_speed_source",
  };
  readonly picture = refiningPicture;
  private readonly record: FurnaceRecord = {};

  static get instance(): RefiningManager {
    return singleton(RefiningManager);
  }

  get info(): FurnaceRecord {
    return this.record;
  }

  /** Fields that the payload lacks keep their values. */
  set info(payload: FurnaceRecord) {
    // The record object stays the same and is filled in place, so what info returned earlier
    // remains current.
    ObjectUtil.oto(payload, this.record);
  }

  /**
   * Tested anew at each call instead of being stored.
   */
  claimsAll = (): boolean => PrivilegeHelp.isReachByTemp(claimAllRow());
}
