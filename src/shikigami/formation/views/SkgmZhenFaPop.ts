/*
 * Joins the two formation pages in one pop-up with a tab for each. Each tab brings a function that
 * makes its page, and a check with the events that refresh its red dot. The pages share nothing
 * here; both draw on the formation state themselves.
 */
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { SubTabView } from "@/widgets/kit/SubTabView";
import { FormationTab } from "../protocol";
import { ZHENFA_EVENTS, zhenFaChecks } from "../redPoints";
import { SkgmZfFightView } from "./SkgmZfFightView";
import { SkgmZfUpgradeView } from "./SkgmZfUpgradeView";

/**
 * A fixed height for the tabs, whichever page they show; the pages' flexible parts share out what
 * is left.
 */
const BODY_HEIGHT = 730;

const zhenFaPopSkin = skin("SkgmZhenFaPop", () => {
  const tabs = new SubTabView("SkgmZhenFaTabs", [
    {
      key: FormationTab.Places,
      name: "btn1",
      label: "zhenfa_3",
      page: () => new SkgmZfFightView(),
      redDot: { check: zhenFaChecks.checkSkgmZfFightRp, events: ZHENFA_EVENTS },
    },
    {
      key: FormationTab.Steps,
      name: "btn2",
      label: "zhenfa_4",
      page: () => new SkgmZfUpgradeView(),
      redDot: { check: zhenFaChecks.checkSkgmZfUpgradeRp, events: ZHENFA_EVENTS },
    },
  ]).set({ height: BODY_HEIGHT });
  const frameGroup = popGroup("zhenfa_3", tabs);
  return { root: frameGroup, parts: { frameGroup, tabs } };
});

/** The formations: where the cards stand, and how they are raised. */
export class SkgmZhenFaPop extends BasePopFrame<PartsOf<typeof zhenFaPopSkin>> {
  constructor() {
    super("SkgmZhenFaPop", zhenFaPopSkin);
  }

  /**
   * The opener may name a tab by its `FormationTab` key; without one, the choice is left to
   * `SubTabView`.
   */
  override preData(tab?: number): void {
    this.parts.tabs.preData(tab);
  }
}
