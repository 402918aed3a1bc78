import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { SubTabView } from "@/widgets/kit/SubTabView";
import type { Tab } from "@/widgets/kit/Tab";
import { CampConstType, RESOURCE_TABS } from "../protocol";
import { CAMP_EVENTS, entryChecks } from "../redPoints";
import { ResourceCampView } from "./ResourceCampView";

const TITLES = [CampConstType.EXP, CampConstType.GOLD, CampConstType.BATCH];

const tabs = RESOURCE_TABS.map(
  (camp, key): Tab => ({
    key,
    label: `camp_tab_${camp.name}`,
    name: `${camp.name}Tab`,
    switchId: camp.switchId,
    teaser: true,
    page: () => new ResourceCampView(camp, key),
    redDot: { check: entryChecks[camp.name], events: CAMP_EVENTS },
  }),
);

/** The three resource camps. */
export class CampaignView extends SubTabView {
  constructor() {
    super("CampaignView", tabs);
    this.on("change", this.tellTitle, this);
  }

  pageShown(): void {
    this.tellTitle();
  }

  private tellTitle(): void {
    const kind = TITLES[Number(this.pager.current?.key ?? 0)];
    if (kind) DispatcherManager.dispatch(GEvent.TITLE_CHANGE, kind);
  }
}
