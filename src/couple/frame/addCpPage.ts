import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { UIConst } from "@/core/ui/UIConst";
import { addHubTab } from "@/widgets/kit/hubTabs";
import type { Tab } from "@/widgets/kit/Tab";

interface CpTab extends Pick<Tab, "label" | "page" | "redDot" | "switchId" | "name" | "background"> {
  /** A `CpPage`. */
  key: number;
  /** Lets single players in as well. */
  admits?(): boolean;
}

/** Gives a feature its page in the couple's frame. It is locked for whoever is single, unless `admits` says otherwise. */
export function addCpPage({ admits, ...tab }: CpTab): void {
  addHubTab(UIConst.CPFRAME, {
    ...tab,
    order: tab.key,
    teaser: true,
    opens(withTip) {
      const isOpen = App.cp.cpInfo.isMarried || (admits?.() ?? false);
      if (!isOpen && withTip) showTip("CP55");
      return isOpen;
    },
  });
}
