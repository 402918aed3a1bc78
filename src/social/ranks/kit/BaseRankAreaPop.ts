import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { group, list, type PartsOf, scroller, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { linkButton, spacing } from "@/widgets/theme";
import { RankGHSJPop } from "../frame/RankGHSJPop";
import type { RankType } from "../RankType";
import { rankModeOf } from "../rankModes";
import { RANK_EVENTS, rankChecks } from "../redPoints";
import { gloriousDeeds } from "../rules";
import { ownLine } from "./OwnLine";
import { placeHeadings } from "./PlaceRow";
import { BaseRankPopItem } from "./placeRows";
import { showPeriodEnd } from "./showPeriodEnd";

const HEIGHT = 680;

const areaPopSkin = skin("BaseRankAreaPop", () => {
  const headings = group();
  const itemGroup = list({ renderer: BaseRankPopItem, gap: spacing.xs });
  const own = ownLine();
  const timeTxt = countdown(undefined, { textAlign: "center" });
  const deedsBtn = linkButton("lx5", { alignSelf: "center" });
  const places = scroller(itemGroup);
  const frameGroup = popGroup("rank84", { height: HEIGHT, gap: spacing.sm }, headings, places, own, timeTxt, deedsBtn);
  return { root: frameGroup, parts: { frameGroup, headings, itemGroup, own, timeTxt, deedsBtn } };
});

/** Who holds the places of one reward step, and the way to the list's deeds. It shows whatever list it is opened with. */
export class BaseRankAreaPop extends BasePopFrame<PartsOf<typeof areaPopSkin>> {
  private places: readonly { rank: number }[] = [];

  constructor(id = "BaseRankAreaPop") {
    super(id, areaPopSkin);
  }

  /** @param places As `getRankDatasByIndex` of the rank model gives them. */
  override preData(places: readonly { rank: number }[], type: string | number = App.rank.rankType): void {
    this.places = places;
    App.rank.rankType = type;
  }

  protected override initData(): void {
    const { frameGroup, headings, timeTxt, deedsBtn } = this.parts;
    const rankType = App.rank.rankType as RankType;
    const mode = rankModeOf(rankType);
    if (mode) frameGroup.title = Language.getString(mode.title);
    headings.addChild(placeHeadings(rankType).set({ left: 0, right: 0 }));
    showPeriodEnd(timeTxt, rankType);
    deedsBtn.visible = gloriousDeeds(rankType).length > 0;
    this.onTap(deedsBtn, () => App.ui.popup(null, RankGHSJPop, null, rankType));
    bindRedPoint(deedsBtn, () => rankChecks.checkGloriousRPByType(rankType), RANK_EVENTS);
    this.addGevent(GEvent.RANK_UPDATE_DATA, this.updateView);
    this.updateView();
  }

  protected updateView(): void {
    this.parts.itemGroup.items = this.places;
    this.parts.own.show(App.rank.rankType, App.rank.getRankData());
  }
}
