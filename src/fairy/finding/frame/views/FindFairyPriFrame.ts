import type { Tab, TabKey } from "@/widgets/kit/Tab";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { presentTabs } from "@/widgets/kit/tabRules";
import { fairyPages } from "../fairyPages";

/** The pages of one fairy. It opens with her son type and the index of a tab, and turns to another fairy likewise. */
export class FindFairyPriFrame extends TabFrame {
  private _subType = 0;

  constructor(id: string) {
    super(id, () => fairyPages(this._subType));
  }

  protected override turnTo(fairy?: TabKey, index: unknown = 0): void {
    if (typeof fairy !== "number") return;
    this._subType = fairy;
    this.pager.select(this.tabs[Number(index)]?.key);
  }

  /** So that the way back leads to this very tab. */
  protected override tabChanged(tab: Tab): void {
    this.openParams = [this._subType, this.tabs.indexOf(tab)];
  }

  private get tabs(): Tab[] {
    return presentTabs(fairyPages(this._subType));
  }
}
