import { Language } from "@/core/text/Language";
import type { FunnyVo } from "../../model/FunnyVo";
import { GuildTiersView } from "../../tiers/views/GuildTiersView";

/** The more members of a guild pay, the more each of them can claim. */
export class FamilyGroupPurchaseView extends GuildTiersView {
  constructor() {
    super("FamilyGroupPurchaseView");
  }

  protected override totalOf({ actData }: FunnyVo): string {
    return Language.getString("funny119", actData.p1);
  }
}
