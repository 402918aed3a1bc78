import { App } from "@/core/App";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import type { ClaimEntry } from "@/widgets/kit/ClaimRow";
import type { FunnyBagVo } from "../../model/FunnyBagVo";
import type { FunnyVo } from "../../model/FunnyVo";
import { FunnyBagItem } from "../../tiers/views/FunnyBagItem";
import { FunnyBagView } from "../../tiers/views/FunnyBagView";

/** Without a guild a payment counts for nobody, so the way leads to one first. */
class FamilyGroupPurchaseItem extends FunnyBagItem {
  protected override entryOf(tier: FunnyBagVo): ClaimEntry {
    const entry = super.entryOf(tier);
    return App.family.isJoin ? entry : { ...entry, go: () => SwitchHelps.openFamily(), goKey: "family_join" };
  }
}

/** The more members of a guild pay, the more each of them can claim. */
export class FamilyGroupPurchaseView extends FunnyBagView {
  constructor() {
    super("FamilyGroupPurchaseView", FamilyGroupPurchaseItem);
  }

  protected override headingOf({ actData }: FunnyVo): string {
    return App.family.isJoin ? Language.getString("funny119", actData.p1) : Language.getString("family103");
  }
}
