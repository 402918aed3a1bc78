import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { GuideView } from "@/core/guide/GuideView";
import { reportClosing } from "@/core/guide/viewReports";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { lazyPage } from "@/widgets/kit/Tab";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { CampConstType, CampTab } from "../protocol";
import { campsDot } from "../redPoints";
import { CampTabView } from "./CampTabView";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** A page of the campaign frame shows another camp, a `CampConstType`. */
    TITLE_CHANGE: [kind: number];
  }
}

/** The land behind each camp of a page that has several. */
const SCENERIES: Readonly<Record<number, string>> = {
  [CampConstType.EXP]: "camps",
  [CampConstType.GOLD]: "camps_gold",
  [CampConstType.BATCH]: "camps_batch",
  [CampConstType.SHIKIGAMI]: "challenges",
  [CampConstType.GOD]: "challenges_god",
  [CampConstType.GOD_NORMAL]: "challenges_qisha",
  [CampConstType.GOD_HARD]: "challenges_pojun",
  [CampConstType.RIDE]: "towers",
  [CampConstType.BLADE]: "towers_blade",
  [CampConstType.TAILSMAN]: "towers_talisman",
};

/** The camps, towers and dungeons that are entered from one screen. Its tabs come from the features. */
export class CampaignFrame extends TabFrame {
  constructor() {
    super(UIConst.CAMPAIGN, [
      {
        key: CampTab.Resources,
        label: "camp_resources",
        name: "resourcesBtn",
        background: sceneryName("camps"),
        page: lazyPage("CampaignView", () => import("./CampaignView")),
        redDot: campsDot,
      },
    ]);
  }

  protected override initEvent(): void {
    this.addGevent(GEvent.TITLE_CHANGE, this.__changeTitle);
    reportClosing(this, GuideView.Campaign);
  }

  protected override tabChanged(): void {
    // A page that was there before has told its title already, but the tab's own came after it.
    const page = this.pager.currentPage;
    if (page instanceof CampTabView && page.titleType) this.__changeTitle(page.titleType);
    App.guide.execute(GuideView.Campaign, 1, this.btnGroup, this.closeButton);
  }

  private __changeTitle(kind: number): void {
    this.title = Language.find(`camp_title_${kind}`) ?? this.title;
    const scenery = SCENERIES[kind];
    if (scenery) this.parts.frameGroup.changeSkin(sceneryName(scenery));
  }
}
