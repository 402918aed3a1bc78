import { App } from "@/core/App";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import type { ClaimEntry } from "@/widgets/kit/ClaimRow";
import type { FunnyBagVo } from "../../model/FunnyBagVo";
import type { FunnyVo } from "../../model/FunnyVo";
import { FunnyBagItem } from "./FunnyBagItem";
import { FunnyBagView } from "./FunnyBagView";

/** Without a guild nothing counts, so the way leads to one first. */
class GuildTierItem extends FunnyBagItem {
  protected override entryOf(tier: FunnyBagVo): ClaimEntry {
    const entry = super.entryOf(tier);
    return App.family.isJoin ? entry : { ...entry, go: () => SwitchHelps.openFamily(), goKey: "family_join" };
  }
}

/** The page of activities in which the members of a guild count together. */
export class GuildTiersView extends FunnyBagView {
  constructor(id = "GuildTiersView") {
    super(id, GuildTierItem);
  }

  protected override headingOf(activity: FunnyVo): string {
    if (App.family.isJoin) return this.totalOf(activity);
    return activity.isProcessing ? Language.getString("family103") : "";
  }

  /** Hook: rich text about what the guild has reached. */
  protected totalOf(_activity: FunnyVo): string {
    return "";
  }
}
