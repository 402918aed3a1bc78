/*
 * Fills the shared pack list with what `bandPacks` returns, under a banner for the same master
 * type. The list holds no choice of its own: `packs` asks again on every call.
 */
import type { GiftPackTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { CallingPackItem } from "@/shop/packs/CallingPackItem";
import { PackListView } from "@/shop/packs/PackListView";
import { BannerBaseView } from "@/widgets/progress/BannerBaseView";
import { BAND_PACKS } from "../../model/rules";
import { bandPacks } from "../packs";

/** Packs for the members, which become richer the more of them come each day. */
export class BattleTeamPackView extends PackListView {
  constructor() {
    super("BattleTeamPackView", {
      banner: () => new BannerBaseView().set({ alignSelf: "center", type: BAND_PACKS }),
      row: CallingPackItem,
    });
  }

  protected override initEvent(): void {
    // News of the band can move the sign-in step and so change which packs are offered.
    this.refreshOn([GEvent.MY_BT_INFO_UPDATE], this.updateView);
  }

  protected override packs(): readonly GiftPackTemp[] {
    return bandPacks();
  }
}
