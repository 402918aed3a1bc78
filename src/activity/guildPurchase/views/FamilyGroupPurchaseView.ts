import { Language } from "@/core/text/Language";
import type { FunnyVo } from "../../model/FunnyVo";
import { FunnyBagView } from "../../tiers/views/FunnyBagView";

/** The more members of a guild pay, the more each of them can claim. */
export class FamilyGroupPurchaseView extends FunnyBagView {
  constructor() {
    super("FamilyGroupPurchaseView");
  }

  protected override headingOf({ actData }: FunnyVo): string {
    return Language.getString("funny119", actData.p1);
  }
}
