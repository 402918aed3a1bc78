import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { BaseSkgmFightView } from "./BaseSkgmFightView";

/** The bar of a page that shows only active slots. */
export abstract class ActiveFightView extends BaseSkgmFightView {
  protected override checkChange({ sonType }: UpgradeTemp): boolean {
    return App.shikigami.getGradeByType(sonType) > 0;
  }
}
