/*
 * Makes one sub tab for each entry of RESOURCE_TABS, with its switch, page and dot, and leaves the
 * titles to CampTabView.
 */
import type { Tab } from "@/widgets/kit/Tab";
import { CampConstType, RESOURCE_TABS } from "../protocol";
import { campDot } from "../redPoints";
import { CampTabView } from "./CampTabView";
import { ResourceCampView } from "./ResourceCampView";

/**
 * Read by a tab's key, which is its index in RESOURCE_TABS, so both lists must keep the same
 * order.
 */
const TITLES = [CampConstType.EXP, CampConstType.GOLD, CampConstType.BATCH];

const tabs = RESOURCE_TABS.map(
  (camp, key): Tab => ({
    key,
    label: `camp_tab_${camp.name}`,
    name: `${camp.name}Tab`,
    switchId: camp.switchId,
    teaser: true,
    page: () => new ResourceCampView(camp, key),
    redDot: campDot(camp),
  }),
);

/** The three resource camps. */
export class CampaignView extends CampTabView {
  constructor() {
    super("CampaignView", tabs, TITLES);
  }
}
