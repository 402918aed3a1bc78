/*
 * Shows one bone of a suit as a slot and draws it again on bone events while it lives. The config
 * row is fixed at construction, and the star and the verdict of the rules are read from
 * App.soul.bones at each refresh.
 */
import { costOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { Language } from "@/core/text/Language";
import { listenWhileAlive } from "@/core/ui/listenWhileAlive";
import { BONE_EVENTS } from "../../soulEvents";
import { popOnSoul } from "../popOnSoul";
import { SoulSlot } from "../SoulSlot";
import { SoulBoneTips } from "./SoulBoneTips";

/** A bone of the selected suit. A tap opens the tip that raises it. */
export class SoulBonPartItem extends SoulSlot {
  /** @param part The part of the skeleton that it is. */
  constructor(
    private readonly bone: UpgradeTemp,
    private readonly part: number,
  ) {
    super();
    this.name = "SoulBonPartItem";
    this.on("tap", () => popOnSoul(SoulBoneTips, bone));
    // Tied to the life of the slot, since the page disposes its slots whenever another suit is
    // selected.
    listenWhileAlive(this, BONE_EVENTS, this.refresh);
    // The first drawing can't wait for an event, as those come with later changes.
    this.refresh();
  }

  private refresh(): void {
    const { bones } = App.soul;
    const { sonType } = this.bone;
    const star = bones.getStarGrade(sonType);
    const name = Language.getString(`soul_bone_part_${this.part}`);
    // At star 0 the slot is gray and its note is the bare name; at star 3 it has its colour and
    // the star text follows the name.
    this.show({
      goods: new GoodsInfo(costOf(this.bone).tid, 1),
      note: star > 0 ? `${name} ${Language.getString("advance_stars", star)}` : name,
      gray: star === 0,
      dot: bones.rules.star(sonType).ok,
    });
  }
}
