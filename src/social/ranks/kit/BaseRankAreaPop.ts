import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { group, list, type PartsOf, scroller, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { spacing } from "@/widgets/theme";
import { rankModeOf } from "../rankModes";
import { ownLine } from "./OwnLine";
import { placeHeadings } from "./PlaceRow";
import { BaseRankPopItem } from "./placeRows";

const HEIGHT = 680;

const areaPopSkin = skin("BaseRankAreaPop", () => {
  const headings = group();
  const itemGroup = list({ renderer: BaseRankPopItem, gap: spacing.xs });
  const own = ownLine();
  const timeTxt = countdown("rank_ends_in", { endedKey: "yunyou03", textAlign: "center" });
  const places = scroller(itemGroup);
  const frameGroup = popGroup("rank84", { height: HEIGHT, gap: spacing.sm }, headings, places, own, timeTxt);
  return { root: frameGroup, parts: { frameGroup, headings, itemGroup, own, timeTxt } };
});

/** Who holds the places of one reward step. It shows whatever list it is opened with. */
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
    const { frameGroup, headings, timeTxt } = this.parts;
    const { rankType } = App.rank;
    const mode = rankModeOf(rankType);
    if (mode) frameGroup.title = Language.getString(mode.title);
    headings.addChild(placeHeadings(rankType).set({ left: 0, right: 0 }));
    timeTxt.set({ endSecond: mode?.endSecond?.(), visible: mode?.endSecond !== undefined });
    this.addGevent(GEvent.RANK_UPDATE_DATA, this.updateView);
    this.updateView();
  }

  protected updateView(): void {
    this.parts.itemGroup.items = this.places;
    this.parts.own.show(App.rank.rankType, App.rank.getRankData());
  }
}
