/*
 * Lists the tiers of an exchange, each row with a box that turns its reminder on or off. The
 * choice is not kept in the row but in App.funny, as a mute by tier id, so a ticked box means not
 * muted.
 */
import { App } from "@/core/App";
import type { ClaimEntry } from "@/widgets/kit/ClaimRow";
import { checkBox } from "@/widgets/theme";
import type { FunnyBagVo } from "../../model/FunnyBagVo";
import { FunnyBagItem } from "./FunnyBagItem";
import { FunnyBagView } from "./FunnyBagView";

const SMALL = 0.65;

/** An exchange, and whether a dot tells when it can be paid for. */
class FunnyExchangeItem extends FunnyBagItem {
  private readonly remindBox = checkBox("funny118", { name: "remindBox", scaleX: SMALL, scaleY: SMALL });

  protected override initView(): void {
    this.parts.headGroup.addChild(this.remindBox);
    this.remindBox.on("change", () => {
      if (!this.data) return;
      App.funny.muteExchange(this.data.id, !this.remindBox.selected);
      // Comes after the mute is stored, since entryOf reads it back to set the calls of the
      // action.
      this.parts.action.show(this.entryOf(this.data));
    });
  }

  protected override entryOf(tier: FunnyBagVo): ClaimEntry {
    return { ...super.entryOf(tier), calls: !App.funny.isExchangeMuted(tier.id) };
  }

  protected override dataChanged(tier: FunnyBagVo): void {
    super.dataChanged(tier);
    // Set for each tier the row is given, so that no tick is left over from the one before.
    this.remindBox.selected = !App.funny.isExchangeMuted(tier.id);
  }
}

/** The page of activities that exchange goods. */
export class FunnyExchangeView extends FunnyBagView {
  constructor() {
    super("FunnyExchangeView", FunnyExchangeItem);
  }
}
